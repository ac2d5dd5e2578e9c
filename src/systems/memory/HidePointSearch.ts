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

/** Squared metres from which it sees who is at a hide point, and from which somebody is about to slip in. */
const SEES_POINT = 3;
const AT_POINT = 0.6;
/** Metres from a hunter who sees it within which it doesn't slip into a hide point, and from one who lurks beside the door. */
const AT_HEELS = 5;
const BESIDE = 3.5;

/** Time for which a hider doesn't go back to where it hid, in ms. */
const BURNT = 8000;
/** Ticks between two looks at the way ahead, and for which it keeps to where it has turned. */
const LOOK = 20;
const RESOLVE = 60;

const fromPoint = ({ transform }: GameEntity, { checkPos }: HidePointObject): number =>
  transform.position.distanceToSquared(checkPos);

/** Finds a computer hider a place to hide in, and sees on the way whether it is still free. */
export class HidePointSearch {
  private nextLook = 0;
  /** Where the hider hid last, and when it was last there. */
  private left: { point: HidePointObject; time: number } | undefined;

  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { value: HidePointObject | undefined },
  ) {}

  /** Away from the hunter; at random for who isn't hunted. Undefined when there is none left to choose. */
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

  /** The way there may lead past its hunter by now. */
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

  /** A hider that slipped back into where it came out a moment ago would make a hunter wait in vain until dawn. */
  private allBut(taken: HidePointObject | undefined): HidePointObject[] {
    const left = this.left && matchTimer.now - this.left.time < BURNT ? this.left.point : undefined;
    return this.memory.hidePointMState
      .map((state) => state.entity)
      .filter((point) => point !== taken && point !== left);
  }

  /** Another place to hide, if possible one to which it doesn't have to run past its hunter. */
  private findWayOut(taken: HidePointObject | undefined) {
    const { entity } = this.memory;
    return awayFrom(nearHunters(entity), entity.transform.position, this.allBut(taken));
  }

  /** A hunter has come between it and the hide point, and there is another one. */
  private isCutOff(point: HidePointObject): boolean {
    const { entity, beHatredOriginMonster } = this.memory;
    if (!beHatredOriginMonster || entity.stateSystem.isHide || matchTimer.frame < this.nextLook) return false;
    const isMet = clearanceBetween(entity.transform.position, point.checkPos, nearHunters(entity)) < 0;
    const isCutOff = isMet && this.findWayOut(point).isSafe;
    this.nextLook = matchTimer.frame + (isCutOff ? RESOLVE : LOOK);
    return isCutOff;
  }

  /** Its hunter is so close behind that it would see where it hides: better run on, if there is anywhere to run. */
  private isSeenAt(point: HidePointObject): boolean {
    const { checkPos, _index } = point;
    const { entity, beHatredOriginMonster: hunter, hidePointMState } = this.memory;
    const place = entity.transform.position;
    if (!hunter || hidePointMState[_index].isUsedBy(entity._index) || place.distanceToSquared(checkPos) >= SEES_POINT)
      return false;
    const distance = hunter.transform.position.distanceTo(place);
    const isSeen = distance < BESIDE || (distance < AT_HEELS && hasFreeView(eyesOf(hunter), entity));
    return isSeen && this.findWayOut(point).isSafe;
  }

  /** Of two who want the same hide point the nearer one gets it. */
  private isTakenByOther(point: HidePointObject): boolean {
    const { entity, hidePointMState, playerEntities } = this.memory;
    const own = fromPoint(entity, point);
    if (own >= SEES_POINT) return false;
    const state = hidePointMState[point._index];
    if (state.isUsed()) return !state.isUsedBy(entity._index);
    const rivals = state.aimedByEntities
      .filter((index) => index !== entity._index)
      .map((index) => playerEntities[index]);
    return rivals.some((rival) => fromPoint(rival, point) < Math.min(AT_POINT, own));
  }
}
