import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { fullMachine } from "../../src/framework/match/fullMachine.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import { hunterOf } from "../../src/systems/hunterOf.ts";
import type { Match } from "../../src/world/Match.ts";

/** Behaviour of computer characters that looks stupid to players. */
export const follies = {
  idleCatcher: "a catcher stands within reach of its prey for 10 s without striking",
  sameMachine: "a hider flees from one machine three times in a row while another one is free",
  intoArms: "a timid hider runs 2 m or more towards its hunter",
  worksOn: "a timid hider works for 8 s beside a catcher",
} as const;
export type Folly = keyof typeof follies;

/** Limits for a catcher that doesn't strike: distance to its prey in metres, and time in ms. */
const IDLE_CATCHER = { distance: 3.5, time: 10_000 };
/** Number of times that a hider may flee from one machine. */
const MACHINE_FLIGHTS = 3;
/** Metres that a hider may run towards its hunter. */
const APPROACH_LIMIT = 2;
/** Distance in metres from which a hider sees its hunter well enough to avoid it. */
const APPROACH_SIGHT = 8;
/** Limits for a hider that works beside a catcher: distance in metres, and time in ms. */
const CALM_WORKER = { distance: 2, time: 8000 };
/** Orders for which a hider may run towards its hunter. */
const EXCUSES = ["BeControlByTarget", "TreatTarget"] as const;

interface WatchedCharacter {
  /** Start of a folly that counts only after some time, in ms; Infinity once it has been counted. */
  follyStart: number | undefined;
  position: Vector3;
  /** Metres that a hider has run towards its hunter. */
  approach: number;
  /** Machine at which a hider works, or to which it goes. */
  machine: MachineObject | undefined;
  /** Machine from which a hider fled last. */
  fledFrom: MachineObject | undefined;
  /** Number of times that a hider has fled from it in a row. */
  flights: number;
  isFleeing: boolean;
}

/** Counts the follies of computer characters in a match. */
export class FollyWatch {
  readonly counts: Record<Folly, number> = { idleCatcher: 0, sameMachine: 0, intoArms: 0, worksOn: 0 };
  private readonly watched = new Map<GameEntity, WatchedCharacter>();

  constructor(private readonly match: Match) {}

  /** Called before each tick. */
  look(): void {
    const { monsterCampEntities, hiderEntities } = this.match;
    for (const catcher of monsterCampEntities) if (!catcher.isMainRole) this.lookAtCatcher(catcher);
    for (const hider of hiderEntities) if (!hider.isMainRole && hider.model) this.lookAtHider(hider);
  }

  private of(entity: GameEntity): WatchedCharacter {
    const known = this.watched.get(entity);
    const fresh = {
      follyStart: undefined,
      position: entity.transform.position,
      approach: 0,
      machine: undefined,
      fledFrom: undefined,
      flights: 0,
      isFleeing: false,
    };
    if (!known) this.watched.set(entity, fresh);
    return known ?? fresh;
  }

  private count(folly: Folly): void {
    this.counts[folly]++;
  }

  /** Counts a folly once, as soon as it has lasted for `limit` ms. */
  private countAfter(limit: number, folly: Folly, seen: WatchedCharacter, isOn: boolean): void {
    if (!isOn) seen.follyStart = undefined;
    else if (matchTimer.now - (seen.follyStart ??= matchTimer.now) >= limit) {
      this.count(folly);
      seen.follyStart = Infinity;
    }
  }

  private lookAtCatcher(catcher: GameEntity): void {
    this.countAfter(IDLE_CATCHER.time, "idleCatcher", this.of(catcher), this.couldStrike(catcher));
  }

  private couldStrike(catcher: GameEntity): boolean {
    const { isPause, stateSystem, attrSystem, hatredSystem, skillSystem, mind, transform } = catcher;
    const prey = hatredSystem.target;
    if (
      isPause ||
      !prey?.stateSystem.canBeAttack() ||
      prey.transform.position.distanceTo(transform.position) > IDLE_CATCHER.distance
    )
      return false;
    const isHeld = stateSystem.beTraction || skillSystem.beAttkSkills.length > 0 || !attrSystem.canUseSkills;
    return !isHeld && !mind.database.getDataByName("SelSkill") && hasFreeView(eyesOf(catcher), prey);
  }

  private lookAtHider(hider: GameEntity): void {
    const seen = this.of(hider);
    const { stateSystem, memorySystem, attrSystem } = hider;
    const isFleeing = stateSystem.isUp && !stateSystem.isHide && memorySystem.beHatredOriginMonster !== undefined;
    if (isFleeing && !seen.isFleeing && seen.machine) this.countFlight(seen, seen.machine);
    seen.isFleeing = isFleeing;
    seen.machine = hider.mind.database.getDataByName("TargetMahine") ?? undefined;
    this.measureApproach(hider, seen);
    const worksOn =
      stateSystem.isControlMachine &&
      attrSystem.canEscape &&
      !memorySystem.isDaring &&
      (seen.follyStart !== undefined || this.hasCatcherBeside(hider));
    this.countAfter(CALM_WORKER.time, "worksOn", seen, worksOn);
  }

  private countFlight(seen: WatchedCharacter, machine: MachineObject): void {
    seen.flights = seen.fledFrom === machine ? seen.flights + 1 : 1;
    seen.fledFrom = machine;
    const { machines, machineMStates, hiderEntities } = this.match;
    const claimed = new Set(hiderEntities.map(({ bttree }) => bttree?.database.getDataByName("TargetMahine")));
    const isFree = (other: MachineObject) =>
      other.ismachine &&
      other.state === MachineState.StandBy &&
      !machineMStates[other._index].isUsed() &&
      !claimed.has(other);
    if (seen.flights < MACHINE_FLIGHTS || !machines.some((other) => other !== machine && isFree(other))) return;
    seen.flights = 0;
    this.count("sameMachine");
  }

  /** Adds up the metres towards the hunter, unless the hider has a reason to go there. */
  private measureApproach(hider: GameEntity, seen: WatchedCharacter): void {
    const place = hider.transform.position;
    const step = place.clone().sub(seen.position);
    seen.position = place;
    const { isUp, isHide, isMove } = hider.stateSystem;
    const { machines, monsterCampEntities } = this.match;
    const isToLeave = machines.every(({ ismachine, waterPro }) => !ismachine || waterPro >= fullMachine);
    const isFree =
      hider.attrSystem.canEscape &&
      isUp &&
      !isHide &&
      isMove &&
      !isToLeave &&
      !EXCUSES.some((slot) => hider.mind.database.getDataByName(slot));
    const hunter = isFree
      ? (hunterOf(hider) ?? monsterCampEntities.find(({ isMainRole, isPause }) => isMainRole && !isPause))
      : undefined;
    const way = hunter?.transform.position.sub(place);
    if (!hunter || !way || way.length() > APPROACH_SIGHT || !hasFreeView(eyesOf(hider), hunter))
      return void (seen.approach = 0);
    const before = seen.approach;
    seen.approach = Math.max(0, before + step.dot(way.normalize()));
    if (before < APPROACH_LIMIT && seen.approach >= APPROACH_LIMIT) this.count("intoArms");
  }

  private hasCatcherBeside(hider: GameEntity): boolean {
    const place = hider.transform.position;
    const isBeside = (catcher: GameEntity) =>
      !catcher.isPause && catcher.transform.position.distanceTo(place) < CALM_WORKER.distance;
    return this.match.monsterCampEntities.some((catcher) => isBeside(catcher) && hasFreeView(eyesOf(hider), catcher));
  }
}
