import { chance } from "../../core/common/chance.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { SlotState } from "../../framework/records/TargetSlotState.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { awayFrom } from "./awayFrom.ts";

/** Squared metres from which it sees who is at a hide point, and from which somebody is about to slip in. */
const SEES_POINT = 3;
const AT_POINT = 0.6;
/** Metres from a hunter who sees it within which it doesn't slip into a hide point, and from one who lurks beside the door. */
const AT_HEELS = 5;
const BESIDE = 3.5;

const fromPoint = ({ transform }: GameEntity, { checkPos }: HidePointObject): number => transform.position.distanceToSquared(checkPos);

/** Finds a computer hider a place to hide in, and sees on the way whether it is still free. */
export class HidePointSearch {
  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { readonly value: HidePointObject | undefined },
  ) {}

  /** On the side away from the hunter; at random for who isn't hunted. Undefined when there is none left to choose. */
  choose(): HidePointObject | undefined {
    const { entity, hidePointMState, selfHidePointMState, beHatredOriginMonster } = this.memory;
    const taken = this.memory.judgeHidePoint(this.target.value) ? undefined : this.target.value;
    const points = hidePointMState.map((state) => state.entity).filter((point) => point !== taken);
    const hunter = beHatredOriginMonster?.transform.position;
    const chosen = hunter ? awayFrom(hunter, entity.transform.position, points) : chance.randomInArray(points);
    if (!chosen) return undefined;
    for (const state of [hidePointMState[chosen._index], selfHidePointMState[chosen._index]]) state.addAimedBy(entity._index);
    selfHidePointMState[chosen._index].state = SlotState.CanSelect;
    return chosen;
  }

  checkTargetHidePoint(): void {
    const point = this.target.value;
    const remembered = point && this.memory.selfHidePointMState[point._index];
    if (remembered) remembered.state = this.isTakenByOther(point) || this.isSeenAt(point) ? SlotState.SomeOneControl : SlotState.CanSelect;
  }

  /** Its hunter is so close behind that it would see where it hides: better run on. */
  private isSeenAt({ checkPos, _index }: HidePointObject): boolean {
    const { entity, beHatredOriginMonster: hunter, hidePointMState } = this.memory;
    const place = entity.transform.position;
    if (!hunter || hidePointMState[_index].isUsedBy(entity._index) || place.distanceToSquared(checkPos) >= SEES_POINT) return false;
    const distance = hunter.transform.position.distanceTo(place);
    return distance < BESIDE || (distance < AT_HEELS && hasFreeView(eyesOf(hunter), entity));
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
