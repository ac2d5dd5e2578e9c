import { ConfigMgr } from "../core/ConfigMgr.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { AttributeHatred } from "./hatred/AttributeHatred.ts";
import { DistanceHatred } from "./hatred/DistanceHatred.ts";
import type { HatredSource } from "./hatred/HatredSource.ts";
import { MachineHatred } from "./hatred/MachineHatred.ts";
import { VisionHatred } from "./hatred/VisionHatred.ts";

/** Row of `enmityTrigger` for a player who has hidden. */
const HIDDEN_PLAYER_ROW = 901;
/** First id in `monster` that belongs to a creature or puppet. */
const FIRST_CREATURE_ID = 3000;

/** Whether a hider can't be perceived at all. */
function isGone({ stateSystem, attrSystem }: GameEntity): boolean {
  const { isOut, isAbsorb, isTransparent } = stateSystem;
  return isOut || isAbsorb || isTransparent || attrSystem.healthPoint <= 0 || attrSystem.hasBuff(BuffId.Masked);
}

/** Whether a lost hider is worth a search. The player's hide points are exempt. */
function canBeSought({ stateSystem, attrSystem, isMainRole }: GameEntity): boolean {
  const { isOut, isAbsorb, isHide } = stateSystem;
  return !isOut && !isAbsorb && attrSystem.healthPoint > 0 && !(isMainRole && isHide);
}

/** Decides which hiders a catcher perceives, and which it hunts. All lists are in the order of `targets`. */
export class HatredSystem extends EntitySystem {
  targets: readonly GameEntity[] = [];
  /** The hider that it hunts. */
  target: GameEntity | undefined;
  /** Position where it lost its prey, until it has searched there. */
  lostTrack: Vector3 | undefined;
  totalHatreds: number[] = [];
  /** Distances to the targets, in metres. */
  disToTargets: number[] = [];
  /** Differences in height, in metres. */
  heightDiffAbs: number[] = [];

  /** Hatred of hiders that it hears. */
  audiHatreds!: DistanceHatred;
  /** Hatred of hiders that it sees. */
  visionHatreds!: VisionHatred;
  /** Hatred of hiders that work at a machine. */
  machineHatreds!: MachineHatred;
  /** Hatred of hurt, weak or slow hiders. */
  AttributeHateds!: AttributeHatred;

  private sources: readonly HatredSource[] = [];
  private targetPositions: Vector3[] = [];
  /** Targets whose hatred has been cleared. */
  private isForgotten: boolean[] = [];
  /** ms of the match's clock since when the hidden player is being forgotten. */
  private hiddenSince: (number | undefined)[] = [];
  /** ms of the match's clock since when another hider is hated more than the target. */
  private surpassedSince = 0;
  private facing = new Vector3();
  private place = new Vector3();

  constructor(entity: GameEntity) {
    super(entity);
    this.setTagets([]);
  }

  /** Sets the targets, and forgets everything about the last ones. */
  setTagets(targets: readonly GameEntity[]): void {
    this.targets = targets;
    this.target = this.lostTrack = undefined;
    this.totalHatreds = targets.map(() => 0);
    this.disToTargets = targets.map(() => Number.MAX_VALUE);
    this.heightDiffAbs = targets.map(() => 0);
    this.targetPositions = targets.map(() => new Vector3());
    this.isForgotten = targets.map(() => false);
    this.hiddenSince = targets.map(() => undefined);
    this.audiHatreds = new DistanceHatred(this);
    this.visionHatreds = new VisionHatred(this);
    this.machineHatreds = new MachineHatred(this);
    this.AttributeHateds = new AttributeHatred(this);
    this.sources = [this.audiHatreds, this.visionHatreds, this.machineHatreds, this.AttributeHateds];
  }

  override _update(): void {
    // It may have left the match in this tick.
    if (this.entity.isPause) return;
    const { transform } = this.entity;
    transform.readPosition(this.place);
    this.facing = transform.forward;
    for (let i = 0; i < this.targets.length; i++) this.updateTarget(i);
    const last = this.target;
    this.target = this.chooseTarget();
    if (this.target) this.lostTrack = undefined;
    else if (last && canBeSought(last)) this.lostTrack = last.transform.position;
  }

  /** Angle between the catcher's view and the target, in degrees. */
  angleTo(i: number): number {
    return VectorMath.getFacingAngle(this.facing, this.place, this.targetPositions[i]);
  }

  clearAllHatred(): void {
    for (let i = 0; i < this.targets.length; i++) {
      this.clearHatredValueByIndex(i);
      this.tellPlayer(i, false, false);
    }
  }

  private updateTarget(i: number): void {
    const target = this.targets[i];
    const place = target.transform.readPosition(this.targetPositions[i]);
    this.disToTargets[i] = place.distanceTo(this.place);
    this.heightDiffAbs[i] = Math.abs(place.y - this.place.y);
    const { isHide } = target.stateSystem;
    const isLost = isGone(target) || (isHide && !target.isMainRole);
    if (isLost) this.clearHatredValueByIndex(i);
    else if (isHide) this.forgetHidden(i);
    else this.perceive(i);
    this.updateTotalHatredByIndex(i);
    const isPerceived = !isLost && !isHide;
    this.tellPlayer(i, isPerceived && this.audiHatreds.isperceive, isPerceived && this.visionHatreds.isperceive);
  }

  private perceive(i: number): void {
    // The rest of the hatred fades by each source's own time again.
    if (this.hiddenSince[i] !== undefined) this.markHatredDampingValue(i);
    this.hiddenSince[i] = undefined;
    this.isForgotten[i] = false;
    const { audiHatreds, visionHatreds, entity } = this;
    audiHatreds.updateItem(i);
    visionHatreds.updateItem(i);
    this.AttributeHateds.updateItem(i, visionHatreds.isperceive);
    this.machineHatreds.updateItem(i, audiHatreds.isperceive || visionHatreds.isperceive);
    if (!entity.isMainRole) return;
    this.showHeard(i, audiHatreds.isNear, audiHatreds.isperceive && !visionHatreds.hasFreeView(i));
  }

  /** Shows the player's catcher a hider that it hears: an arrow if it is near, and an outline if it is behind a wall. */
  private showHeard(i: number, isNear: boolean, isBehindWall: boolean): void {
    this.entity.match.gameViewMgr.updateIndicationPos(i, this.entity, this.targets[i], isNear);
    this.targets[i].showThroughWalls(this, isBehindWall);
  }

  private markHatredDampingValue(i: number): void {
    for (const source of this.sources) source.markDampingValue(i);
  }

  /** The catcher forgets the hidden player gradually. */
  private forgetHidden(i: number): void {
    if (this.hiddenSince[i] === undefined) {
      this.hiddenSince[i] = matchTimer.now;
      this.markHatredDampingValue(i);
    }
    const passed = matchTimer.now - this.hiddenSince[i];
    const share = Math.max(0, 1 - passed / ConfigMgr.instance.getEnmityTriggerCfg()[HIDDEN_PLAYER_ROW].attenuationTime);
    for (const source of this.sources) source.damping(share, i);
  }

  private clearHatredValueByIndex(i: number): void {
    if (this.isForgotten[i]) return;
    const { entity } = this;
    this.isForgotten[i] = true;
    this.hiddenSince[i] = undefined;
    for (const source of this.sources) source.clearAllValues(i);
    entity.visionSystem?.removeOrder(entity, this.targets[i]);
    if (entity.isMainRole) this.showHeard(i, false, false);
  }

  private updateTotalHatredByIndex(i: number): void {
    let total = 0;
    for (const { hatredValues } of this.sources) total += hatredValues[i];
    const hasChanged = total !== this.totalHatreds[i];
    this.totalHatreds[i] = total;
    if (hasChanged && this.targets[i].isMainRole) this.showTotal(i, total);
  }

  /** Shows the player how much a catcher hates it, and developers the parts. */
  private showTotal(i: number, total: number): void {
    const [hearing, sight, machine, attribute] = this.sources.map(({ hatredValues }) => hatredValues[i]);
    const { id } = this.entity.roleData.cfg;
    const senses = [this.audiHatreds, this.visionHatreds].filter(({ isflaw }) => !isflaw);
    const most = senses.reduce((sum, { row }) => sum + row.enmityMax, 0);
    const hud = this.entity.match.gameViewMgr;
    hud[id < FIRST_CREATURE_ID ? "showHatred" : "showHatred2"](id, total, hearing, sight, attribute, machine, most);
  }

  /** The hider with the most hatred. The catcher turns to another one only after a delay. */
  private chooseTarget(): GameEntity | undefined {
    const most = Math.max(0, ...this.totalHatreds);
    const present = this.target && this.totalHatreds[this.targets.indexOf(this.target)];
    if (!present || present === most) this.surpassedSince = matchTimer.now;
    const { catcherTargetSwitchDelay } = ConfigMgr.instance.getGlobalCfg();
    if (present && matchTimer.now - this.surpassedSince < catcherTargetSwitchDelay.value) return this.target;
    return most > 0 ? this.targets[this.totalHatreds.indexOf(most)] : undefined;
  }

  private tellPlayer(i: number, isHeard: boolean, isSeen: boolean): void {
    const { isMainRole, stateSystem } = this.targets[i];
    if (!isMainRole) return;
    stateSystem.beheard[this.entity.id] = isHeard;
    stateSystem.beseen[this.entity.id] = isSeen;
  }
}
