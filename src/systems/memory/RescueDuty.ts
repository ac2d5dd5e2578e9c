import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { bolt } from "../bolt.ts";
import { hunterOf } from "../hunterOf.ts";
import { isPlayerDown } from "../isPlayerDown.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { noticedHunter } from "../noticedHunter.ts";
import { isGuarded } from "./isGuarded.ts";

/** Metres from which somebody sees that another one helps. */
const SIGHT = 40;
/** Metres from which a hunter keeps it from a player who lies there. */
const NEAR = 12;
/** Share of the lost soul from which on help comes too late; before the player's catcher, who looks for the next one then. */
const TOO_LATE = 0.9;
const LAST_CHANCE = 0.85;
/** Metres from which those who feel well come past the player's catcher, and share of their health. */
const BOLD = { distance: 22, health: 0.5 };
/** The same once one of them is lost: a hunter has his first puppet early, and must fight for the others. */
const DESPERATE = { distance: 28, health: 0.3 };
/** And when nobody else is left to come. */
const ALONE = { distance: Infinity, health: 0.3 };
/** ms for which the brave think of themselves when they were struck. */
const DAUNTED = 8000;
/** By what share they run faster at first: they come while there is still hope. */
const HASTE = 0.5;
/** Metres from which they lead a catcher away that comes for them. */
const DARING = 5;
/** So many times nearer than who is on the way somebody has to be to take over. */
const LEAD = 2;
/** Metres from a team-mate at which nobody turns back any more. */
const BESIDE = 3;

const isDown = ({ stateSystem, roleData }: GameEntity): boolean => stateSystem.isDown && roleData.HP <= 0;

/** Sends a computer hider to a team-mate who lies on the floor, and back to work when it isn't needed any more. */
export class RescueDuty {
  constructor(
    private readonly memory: MemorySystem,
    private readonly patient: { value: GameEntity | undefined },
  ) {}

  /**
   * Changes nothing for who hides. Who is hunted, or still runs, doesn't begin, and who is on its way gives up when it
   * meets its hunter.
   */
  checkRescueTarget(): void {
    const { entity } = this.memory;
    if (!entity.stateSystem.isUp || entity.stateSystem.isHide) return;
    const patient = this.patient.value;
    if (this.isDeterredBy(hunterOf(entity))) {
      if (patient && (this.isWayBlocked(patient) || this.isTooLate(patient))) this.leave(patient);
      return;
    }
    if (patient && this.isNeedless(patient)) this.leave(patient);
    const isStillScared = this.isDeterredBy(this.memory.beHatredOriginMonster) && (!this.isBold || this.isDaunted);
    if (this.patient.value || isStillScared) return;
    this.begin(this.memory.roleMState.find(({ entity: hider }) => this.canRescue(hider))?.entity);
  }

  /** While a player lies there, it heeds only a hunter who is near. */
  private isDeterredBy(hunter: GameEntity | undefined): boolean {
    const { match, transform } = this.memory.entity;
    return hunter !== undefined && (!isPlayerDown(match.gameMgr) || isInReach(hunter.transform.position, transform.position, NEAR));
  }

  /** The brave and who is nearly there go on until they are struck, or the hunter leaves its prey for them; who helps already goes on. */
  private isWayBlocked({ _index, transform }: GameEntity): boolean {
    const { entity, roleMState } = this.memory;
    const isFar = transform.position.distanceTo(entity.transform.position) > BESIDE;
    const isTimid = entity.attrSystem.canEscape && !this.isBold && isFar;
    const hunter = roleMState[_index].isUsedBy(entity._index) ? undefined : noticedHunter(entity);
    if (!hunter) return false;
    const { position } = hunter.transform;
    const isMet = isFar && position.distanceTo(entity.transform.position) < Math.min(DARING, position.distanceTo(transform.position));
    return isTimid || this.isDaunted || isMet;
  }

  private get isDaunted(): boolean {
    return matchTimer.now - this.memory.entity.stateSystem.struckAt < DAUNTED;
  }

  private isNeedless(patient: GameEntity): boolean {
    if (!isDown(patient) || this.isTooLate(patient)) return true;
    const { entity } = this.memory;
    if (this.hasNearerHelper(patient)) return true;
    return this.isHelped(patient) && patient.transform.position.distanceTo(entity.transform.position) <= SIGHT;
  }

  private isTooLate({ stateSystem: { isAbsorb, toPuppetProgress }, _index }: GameEntity): boolean {
    const { entity, roleMState } = this.memory;
    const isAtIt = roleMState[_index].isUsedBy(entity._index);
    return isAbsorb && !isAtIt && toPuppetProgress > (entity.match.gameMgr.isPattern(PatternType.CatcherIII) ? LAST_CHANCE : TOO_LATE);
  }

  private isHelped({ _index }: GameEntity): boolean {
    const state = this.memory.roleMState[_index];
    return state.isUsed() && !state.isUsedBy(this.memory.entity._index);
  }

  /** One is enough, or two before a hunter: others are on the way, and not farther from there than `lead` times this one's distance. */
  private hasNearerHelper(patient: GameEntity, lead = 1): boolean {
    const { entity, playerEntities } = this.memory;
    const distance = ({ transform }: GameEntity) => transform.position.distanceToSquared(patient.transform.position);
    const isComing = (hider: GameEntity) =>
      hider !== entity && hider.stateSystem.isUp && hider.bttree?.database.getDataByName("TreatTarget") === patient;
    return playerEntities.filter((hider) => isComing(hider) && distance(hider) < distance(entity) * lead ** 2).length >= (this.isBold ? 2 : 1);
  }

  /** For a player comes who is nearest of those who have time: he lies there and taps. */
  private isLeftToNearer(patient: GameEntity): boolean {
    const { entity, playerEntities } = this.memory;
    const distance = ({ transform }: GameEntity) => transform.position.distanceToSquared(patient.transform.position);
    const hasTime = (hider: GameEntity) =>
      hider.stateSystem.isUp && !hider.stateSystem.isHide && !hider.memorySystem?.beHatredOriginMonster && !hider.bttree?.database.getDataByName("TreatTarget");
    return patient.isMainRole && playerEntities.some((hider) => hider !== entity && distance(hider) < distance(entity) && hasTime(hider) && !hunterOf(hider));
  }

  /** Who hunts shall have to defend its prey. */
  private get isBold(): boolean {
    const { match, roleData } = this.memory.entity;
    return match.gameMgr.isPattern(PatternType.CatcherIII) && roleData.HP > roleData.MaxHP * this.courage.health;
  }

  private get courage(): typeof BOLD {
    const { playerEntities, entity } = this.memory;
    if (!playerEntities.some(({ stateSystem }) => stateSystem.isDead)) return BOLD;
    return playerEntities.some((hider) => hider !== entity && hider.stateSystem.isUp) ? DESPERATE : ALONE;
  }

  /** Nobody runs to a team-mate beside whom a catcher waits, unless it is bold and near. */
  private canRescue(hider: GameEntity): boolean {
    const { entity } = this.memory;
    if (hider === entity || !isDown(hider) || this.isTooLate(hider) || this.memory.roleMState[hider._index].isUsed() || this.hasNearerHelper(hider, LEAD)) return false;
    if (this.isBold && hider.transform.position.distanceTo(entity.transform.position) < this.courage.distance) return true;
    return !isGuarded(hider) && !this.isLeftToNearer(hider);
  }

  private begin(patient: GameEntity | undefined): void {
    if (!patient) return;
    const { roleMState, entity } = this.memory;
    roleMState[patient._index].addAimedBy(entity._index);
    entity.mind.reset();
    this.patient.value = patient;
    if (this.isBold) bolt(entity, HASTE);
  }

  /** In a hurry, before a hunter who has lost interest in its prisoner. */
  private leave(patient: GameEntity): void {
    if (this.isBold) bolt(this.memory.entity);
    this.giveUp(patient);
  }

  private giveUp({ _index }: GameEntity): void {
    const { roleMState, entity } = this.memory;
    roleMState[_index].release(entity._index);
    this.patient.value = undefined;
    entity.mind.reset();
  }
}
