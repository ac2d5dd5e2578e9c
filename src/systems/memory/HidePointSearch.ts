import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { chance } from "../../core/common/chance.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { SlotState } from "../../framework/records/TargetSlotState.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { awayFrom } from "./awayFrom.ts";
import { clearanceBetween } from "./clearance.ts";
import { nearHunters } from "./nearHunters.ts";

/** Squared distance from which a hider sees whether a hide point is in use, in square metres. */
const VIEW_DISTANCE_SQUARED = 3;
/** Squared distance at which another hider is about to enter, in square metres. */
const ENTRY_DISTANCE_SQUARED = 0.6;
/** Distance to a hunter that sees the hider, within which it doesn't enter, in metres. */
const WATCHED_DISTANCE = 5;
/** Distance to any hunter within which it doesn't enter, in metres. */
const NEAR_DISTANCE = 3.5;

/** Interval between two checks of the way, in ticks. */
const CHECK_INTERVAL = 20;
/** Interval after a change of the goal, in ticks. */
const CHECK_INTERVAL_AFTER_CHANGE = 60;

const squaredDistance = ({ transform }: GameEntity, { checkPos }: HidePointObject): number =>
  transform.position.distanceToSquared(checkPos);

/** Chooses a computer hider's hide point, and gives it up if it is taken or unsafe. */
export class HidePointSearch {
  private nextCheck = 0;
  /** The last hide point, and when the hider was there. */
  private left: { point: HidePointObject; time: number } | undefined;

  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { value: HidePointObject | undefined },
  ) {}

  /** A hide point away from the hunter, or a random one without a hunter. Undefined if there is none. */
  choose(): HidePointObject | undefined {
    const { entity, hidePointMState, selfHidePointMState, beHatredOriginMonster } = this.memory;
    const taken = this.memory.judgeHidePoint(this.target.value) ? undefined : this.target.value;
    const chosen = beHatredOriginMonster ? this.findWayOut(taken).place : chance.randomInArray(this.allBut(taken));
    if (!chosen) return undefined;
    for (const state of [hidePointMState[chosen._index], selfHidePointMState[chosen._index]])
      state.addAimedBy(entity._index);
    selfHidePointMState[chosen._index].state = SlotState.CanSelect;
    return chosen;
  }

  /** Gives up the present hide point, since the way may lead past the hunter now. */
  forget(): void {
    const point = this.target.value;
    const { entity, hidePointMState, selfHidePointMState } = this.memory;
    if (!point || entity.stateSystem.isHide) return;
    for (const state of [hidePointMState[point._index], selfHidePointMState[point._index]])
      state.removeAimedBy(entity._index);
    this.target.value = undefined;
  }

  checkTargetHidePoint(): void {
    this.noteHiding();
    const point = this.target.value;
    const remembered = point && this.memory.selfHidePointMState[point._index];
    if (!remembered) return;
    const isLost = this.isTakenByOther(point) || this.isSeenAt(point) || this.isCutOff(point);
    remembered.state = isLost ? SlotState.SomeOneControl : SlotState.CanSelect;
  }

  private noteHiding(): void {
    const { entity, hidePointMState } = this.memory;
    if (!entity.stateSystem.isHide) return;
    const point = hidePointMState.find((state) => state.isUsedBy(entity._index))?.entity;
    if (point) this.left = { point, time: matchTimer.now };
  }

  /** All hide points except the taken one, and the one that the hider left a moment ago. */
  private allBut(taken: HidePointObject | undefined): HidePointObject[] {
    const { hidePointAvoidanceTime } = ConfigMgr.instance.getGlobalCfg();
    const left =
      this.left && matchTimer.now - this.left.time < hidePointAvoidanceTime.value ? this.left.point : undefined;
    return this.memory.hidePointMState
      .map((state) => state.entity)
      .filter((point) => point !== taken && point !== left);
  }

  /** Another hide point, if possible with a way that avoids the hunters. */
  private findWayOut(taken: HidePointObject | undefined) {
    const { entity } = this.memory;
    return awayFrom(nearHunters(entity), entity.transform.position, this.allBut(taken));
  }

  /** Whether a hunter is on the way to the hide point, and there is a safer one. */
  private isCutOff(point: HidePointObject): boolean {
    const { entity, beHatredOriginMonster } = this.memory;
    if (!beHatredOriginMonster || entity.stateSystem.isHide || matchTimer.frame < this.nextCheck) return false;
    const isMet = clearanceBetween(entity.transform.position, point.checkPos, nearHunters(entity)) < 0;
    const isCutOff = isMet && this.findWayOut(point).isSafe;
    this.nextCheck = matchTimer.frame + (isCutOff ? CHECK_INTERVAL_AFTER_CHANGE : CHECK_INTERVAL);
    return isCutOff;
  }

  /** Whether its hunter would see it enter, and there is a safer hide point. */
  private isSeenAt(point: HidePointObject): boolean {
    const { checkPos, _index } = point;
    const { entity, beHatredOriginMonster: hunter, hidePointMState } = this.memory;
    const place = entity.transform.position;
    if (
      !hunter ||
      hidePointMState[_index].isUsedBy(entity._index) ||
      place.distanceToSquared(checkPos) >= VIEW_DISTANCE_SQUARED
    )
      return false;
    const distance = hunter.transform.position.distanceTo(place);
    const isSeen = distance < NEAR_DISTANCE || (distance < WATCHED_DISTANCE && hasFreeView(eyesOf(hunter), entity));
    return isSeen && this.findWayOut(point).isSafe;
  }

  /** Whether another hider is in the hide point, or about to enter it. */
  private isTakenByOther(point: HidePointObject): boolean {
    const { entity, hidePointMState, playerEntities } = this.memory;
    const own = squaredDistance(entity, point);
    if (own >= VIEW_DISTANCE_SQUARED) return false;
    const state = hidePointMState[point._index];
    if (state.isUsed()) return !state.isUsedBy(entity._index);
    const rivals = state.aimedByEntities
      .filter((index) => index !== entity._index)
      .map((index) => playerEntities[index]);
    return rivals.some((rival) => squaredDistance(rival, point) < Math.min(ENTRY_DISTANCE_SQUARED, own));
  }
}
