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
import { HeardShapes } from "./hatred/HeardShapes.ts";
import { MachineHatred } from "./hatred/MachineHatred.ts";
import { VisionHatred } from "./hatred/VisionHatred.ts";

/** Row of `enmityTrigger` for hatred of the player who hides. */
const HIDDEN = 901;
/** ms for which somebody has to be hated more than whom it hunts: else it would turn to and fro between two who run. */
const DOUBT = 1000;
/** Rows of `monster` from here on are creatures and puppets. */
const CREATURES = 3000;

/** There is nothing to hunt, or nothing to be seen and heard of it. */
function isGone({ stateSystem, attrSystem }: GameEntity): boolean {
  const { isOut, isAbsorb, isTransparent } = stateSystem;
  return isOut || isAbsorb || isTransparent || attrSystem.healthPoint <= 0 || attrSystem.hasBuff(BuffId.Masked);
}

/** It got away: it neither fell nor left, and isn't the player, who has been frightened in its hide point already. */
function canBeSought({ stateSystem, attrSystem, isMainRole }: GameEntity): boolean {
  const { isOut, isAbsorb, isHide } = stateSystem;
  return !isOut && !isAbsorb && attrSystem.healthPoint > 0 && !(isMainRole && isHide);
}

/** Whom a catcher notices, and whom it hunts. Lists are in the order of `targets`. */
export class HatredSystem extends EntitySystem {
  targets: readonly GameEntity[] = [];
  /** The one it hates most. */
  target: GameEntity | undefined;
  /** Where it lost the last one, until it has looked there. */
  lostTrack: Vector3 | undefined;
  totalHatreds: number[] = [];
  /** Metres */
  disToTargets: number[] = [];
  heightDiffAbs: number[] = [];

  /** By ear, by eye, for work at a machine, and for what it is. */
  audiHatreds!: DistanceHatred;
  visionHatreds!: VisionHatred;
  machineHatreds!: MachineHatred;
  AttributeHateds!: AttributeHatred;

  private sources: readonly HatredSource[] = [];
  private placesOfTargets: Vector3[] = [];
  /** Of these it knows nothing any more. */
  private isForgotten: boolean[] = [];
  /** ms since when the hiding player is being forgotten */
  private hiddenSince: (number | undefined)[] = [];
  /** ms since when somebody else is hated more than its target */
  private surpassedSince = 0;
  private readonly heardShapes = new HeardShapes(this.entity);
  private facing = new Vector3();
  private place = new Vector3();

  constructor(entity: GameEntity) {
    super(entity);
    this.setTagets([]);
  }

  /** Begins afresh. */
  setTagets(targets: readonly GameEntity[]): void {
    this.targets = targets;
    this.target = this.lostTrack = undefined;
    this.totalHatreds = targets.map(() => 0);
    this.disToTargets = targets.map(() => Number.MAX_VALUE);
    this.heightDiffAbs = targets.map(() => 0);
    this.placesOfTargets = targets.map(() => new Vector3());
    this.isForgotten = targets.map(() => false);
    this.hiddenSince = targets.map(() => undefined);
    this.audiHatreds = new DistanceHatred(this);
    this.visionHatreds = new VisionHatred(this);
    this.machineHatreds = new MachineHatred(this);
    this.AttributeHateds = new AttributeHatred(this);
    this.sources = [this.audiHatreds, this.visionHatreds, this.machineHatreds, this.AttributeHateds];
  }

  override _update(): void {
    // Who has left the match in this very tick hunts nobody any more.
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

  /** Degrees between where it looks and where the target stands. */
  angleTo(i: number): number {
    return VectorMath.getFacingAngle(this.facing, this.place, this.placesOfTargets[i]);
  }

  clearAllHatred(): void {
    for (let i = 0; i < this.targets.length; i++) {
      this.clearHatredValueByIndex(i);
      this.tellPlayer(i, false, false);
    }
  }

  private updateTarget(i: number): void {
    const target = this.targets[i];
    const place = target.transform.readPosition(this.placesOfTargets[i]);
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
    // What is left of a hidden player's hatred fades by each source's own rule again.
    if (this.hiddenSince[i] !== undefined) this.markHatredDampingValue(i);
    this.hiddenSince[i] = undefined;
    this.isForgotten[i] = false;
    const { audiHatreds, visionHatreds, entity } = this;
    audiHatreds.updateItem(i);
    visionHatreds.updateItem(i);
    this.AttributeHateds.updateItem(i, visionHatreds.isperceive);
    this.machineHatreds.updateItem(i, audiHatreds.isperceive || visionHatreds.isperceive);
    if (!entity.isMainRole) return;
    this.heardShapes.show(
      i,
      this.targets[i],
      audiHatreds.isNear,
      audiHatreds.isperceive && !visionHatreds.hasFreeView(i),
    );
  }

  private markHatredDampingValue(i: number): void {
    for (const source of this.sources) source.markDampingValue(i);
  }

  /** The player's hiding is believed only after a while. */
  private forgetHidden(i: number): void {
    if (this.hiddenSince[i] === undefined) {
      this.hiddenSince[i] = matchTimer.now;
      this.markHatredDampingValue(i);
    }
    const passed = matchTimer.now - this.hiddenSince[i];
    const share = Math.max(0, 1 - passed / ConfigMgr.instance.getEnmityTriggerCfg()[HIDDEN].attenuationTime);
    for (const source of this.sources) source.damping(share, i);
  }

  private clearHatredValueByIndex(i: number): void {
    if (this.isForgotten[i]) return;
    const { entity } = this;
    this.isForgotten[i] = true;
    this.hiddenSince[i] = undefined;
    for (const source of this.sources) source.clearAllValues(i);
    entity.visionSystem?.removeOrder(entity, this.targets[i]);
    if (entity.isMainRole) this.heardShapes.show(i, this.targets[i], false, false);
  }

  private updateTotalHatredByIndex(i: number): void {
    let total = 0;
    for (const { hatredValues } of this.sources) total += hatredValues[i];
    const hasChanged = total !== this.totalHatreds[i];
    this.totalHatreds[i] = total;
    if (hasChanged && this.targets[i].isMainRole) this.showTotal(i, total);
  }

  /** For developers, and the bar beside the catcher's head. */
  private showTotal(i: number, total: number): void {
    const [hearing, sight, machine, attribute] = this.sources.map(({ hatredValues }) => hatredValues[i]);
    const { id } = this.entity.roleData.cfg;
    const senses = [this.audiHatreds, this.visionHatreds].filter(({ isflaw }) => !isflaw);
    const most = senses.reduce((sum, { row }) => sum + row.enmityMax, 0);
    const hud = this.entity.match.gameViewMgr;
    hud[id < CREATURES ? "showHatred" : "showHatred2"](id, total, hearing, sight, attribute, machine, most);
  }

  /** Whom it hates most: the first of several, and nobody who isn't hated at all. It keeps to whom it hunts for a while. */
  private chooseTarget(): GameEntity | undefined {
    const most = Math.max(0, ...this.totalHatreds);
    const present = this.target && this.totalHatreds[this.targets.indexOf(this.target)];
    if (!present || present === most) this.surpassedSince = matchTimer.now;
    if (present && matchTimer.now - this.surpassedSince < DOUBT) return this.target;
    return most > 0 ? this.targets[this.totalHatreds.indexOf(most)] : undefined;
  }

  private tellPlayer(i: number, isHeard: boolean, isSeen: boolean): void {
    const { isMainRole, stateSystem } = this.targets[i];
    if (!isMainRole) return;
    stateSystem.beheard[this.entity.id] = isHeard;
    stateSystem.beseen[this.entity.id] = isSeen;
  }
}
