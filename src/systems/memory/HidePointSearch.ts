import { chance } from "../../core/common/chance.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { SlotState } from "../../framework/records/TargetSlotState.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";
import { isLastPrey } from "../isLastPrey.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { awayFrom } from "./awayFrom.ts";
import { clearanceBetween } from "./clearance.ts";
import { nearHunters } from "./nearHunters.ts";
import { roughWay } from "./roughWay.ts";

/** Squared metres from which it sees who is at a hide point, and from which somebody is about to slip in. */
const SEES_POINT = 3;
const AT_POINT = 0.6;
/** Metres from a hunter who sees it within which it doesn't slip into a hide point, and from one who lurks beside the door. */
const AT_HEELS = 5;
const BESIDE = 3.5;
/** The same for the player's catcher. */
const IN_SIGHT = 20;
const CLOSE = 10;
/** Metres that it runs on from the player's catcher at the least. */
const FAR = 12;

/** ms for which it doesn't go back to where it hid, nor to its neighbours within so many metres. */
const BURNT = 8000;
const NEXT_DOOR = 7;
/** ms for which it runs on from the player's catcher before it hides again. */
const RESTLESS = 8_000;
/** ms for which it doesn't run again to where the player's catcher was at its heels: else both go round in the same rooms. */
const WORN = 45_000;
/** So many places are thought of before a hunt, and none farther away than this in metres, if another one is nearer. */
const REFUGES = 3;
const IN_REACH = 25;
/** Ticks between two looks at the way ahead, and for which it keeps to where it has turned. */
const LOOK = 20;
const RESOLVE = 180;

const fromPoint = ({ transform }: GameEntity, { checkPos }: HidePointObject): number => transform.position.distanceToSquared(checkPos);

/** Finds a computer hider a place to hide in, and sees on the way whether it is still free. */
export class HidePointSearch {
  private nextLook = 0;
  /** Where it hid last, and until when. */
  private left: { point: HidePointObject; time: number } | undefined;
  /** When it had to run on from there. */
  private readonly passed = new Map<HidePointObject, number>();

  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { value: HidePointObject | undefined },
  ) {}

  /** Away from the hunter; at random for who isn't hunted. Undefined when there is none left to choose. */
  choose(): HidePointObject | undefined {
    const { beHatredOriginMonster } = this.memory;
    const taken = this.memory.judgeHidePoint(this.target.value) ? undefined : this.target.value;
    const chosen = beHatredOriginMonster ? this.findWayOut(taken).place : chance.randomInArray(this.allBut(taken));
    if (chosen) this.aimAt(chosen);
    return chosen;
  }

  /** One of the nearest that nobody else has chosen, and that its hunter can't see from where that one stands: hunts begin in different ways. */
  chooseNear(): void {
    const { entity, hidePointMState, beHatredOriginMonster: hunter } = this.memory;
    const metres = ({ checkPos }: HidePointObject) => roughWay(entity.transform.position, checkPos);
    const isFree = ({ checkPos, _index }: HidePointObject) =>
      !hidePointMState[_index].aimedByEntities.length && hunter!.transform.position.distanceTo(checkPos) > IN_SIGHT;
    const nearest = this.allBut(undefined).filter(isFree).sort((a, b) => metres(a) - metres(b)).slice(0, REFUGES);
    const near = nearest.filter((point, i) => i === 0 || metres(point) < IN_REACH);
    this.target.value = near.length ? chance.randomInArray(near) : undefined;
    if (this.target.value) this.aimAt(this.target.value);
  }

  private aimAt({ _index }: HidePointObject): void {
    const { entity, hidePointMState, selfHidePointMState } = this.memory;
    for (const state of [hidePointMState[_index], selfHidePointMState[_index]]) state.addAimedBy(entity._index);
    selfHidePointMState[_index].state = SlotState.CanSelect;
  }

  /** The way there may lead past its hunter by now. */
  forget(): void {
    const point = this.target.value;
    const { entity, hidePointMState, selfHidePointMState } = this.memory;
    if (!point || entity.stateSystem.isHide) return;
    for (const state of [hidePointMState[point._index], selfHidePointMState[point._index]]) state.removeAimedBy(entity._index);
    this.target.value = undefined;
  }

  checkTargetHidePoint(): void {
    this.noteWhereItHides();
    const point = this.target.value;
    const remembered = point && this.memory.selfHidePointMState[point._index];
    if (!remembered) return;
    const isLost = this.isTakenByOther(point) || this.isSeenAt(point) || this.isCutOff(point);
    remembered.state = isLost ? SlotState.SomeOneControl : SlotState.CanSelect;
  }

  private noteWhereItHides(): void {
    const { entity, hidePointMState } = this.memory;
    if (!entity.stateSystem.isHide) return;
    const point = hidePointMState.find((state) => state.isUsedBy(entity._index))?.entity;
    if (point) this.left = { point, time: matchTimer.now };
  }

  /** Nobody slips back into where it came out a moment ago, or in next door: who lurks there would wait in vain for ever. */
  private allBut(taken: HidePointObject | undefined): HidePointObject[] {
    const left = this.left && matchTimer.now - this.left.time < BURNT ? this.left.point.checkPos : undefined;
    const isBurnt = ({ checkPos }: HidePointObject) => left !== undefined && left.distanceTo(checkPos) < NEXT_DOOR;
    const place = this.memory.entity.transform.position;
    const least = this.isWatched ? FAR : 0;
    const isNear = ({ checkPos }: HidePointObject) => place.distanceTo(checkPos) < least;
    return this.memory.hidePointMState.map((state) => state.entity).filter((point) => point !== taken && !isBurnt(point) && !isNear(point));
  }

  /** By the player's catcher, before whom nobody hides: it would only have to wait at the door. */
  private get isWatched(): boolean {
    const { entity, beHatredOriginMonster } = this.memory;
    // Its creature may be after it, with the player beside it.
    const hunter = beHatredOriginMonster && entity.match.gameMgr.monsterCampEntities.find(({ isMainRole }) => isMainRole);
    if (!hunter) return false;
    const isRestless = this.left !== undefined && matchTimer.now - this.left.time < RESTLESS;
    const distance = hunter.transform.position.distanceTo(entity.transform.position);
    return isRestless || isLastPrey(entity) || distance < CLOSE || (distance < IN_SIGHT && hasFreeView(eyesOf(hunter), entity));
  }

  /** Another place to hide, if possible one to which it doesn't have to run past its hunter. */
  private findWayOut(taken: HidePointObject | undefined) {
    const { entity } = this.memory;
    const points = this.allBut(taken);
    const fresh = points.filter((point) => matchTimer.now - (this.passed.get(point) ?? -Infinity) > WORN);
    const wayFrom = (places: HidePointObject[]) => awayFrom(nearHunters(entity), entity.transform.position, places);
    const way = wayFrom(fresh);
    return way.isSafe || fresh.length === points.length ? way : wayFrom(points);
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
    if (!hunter || hidePointMState[_index].isUsedBy(entity._index) || place.distanceToSquared(checkPos) >= SEES_POINT) return false;
    const distance = hunter.transform.position.distanceTo(place);
    const isSeen = this.isWatched || distance < BESIDE || (distance < AT_HEELS && hasFreeView(eyesOf(hunter), entity));
    const runsOn = isSeen && (this.findWayOut(point).isSafe || isLastPrey(entity));
    if (runsOn && hunter.isMainRole) this.passed.set(point, matchTimer.now);
    return runsOn;
  }

  /** Of two who want the same hide point the nearer one gets it. */
  private isTakenByOther(point: HidePointObject): boolean {
    const { entity, hidePointMState, playerEntities } = this.memory;
    const own = fromPoint(entity, point);
    if (own >= SEES_POINT) return false;
    const state = hidePointMState[point._index];
    if (state.isUsed()) return !state.isUsedBy(entity._index);
    const rivals = state.aimedByEntities.filter((index) => index !== entity._index).map((index) => playerEntities[index]);
    return rivals.some((rival) => fromPoint(rival, point) < Math.min(AT_POINT, own));
  }
}
