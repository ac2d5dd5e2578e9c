import { lists } from "../../core/common/lists.ts";
import { MachineState } from "../match/MachineState.ts";

/** Whether a target can be chosen. */
export const SlotState = { CanSelect: 0, SomeOneControl: 1 } as const;
export type SlotState = (typeof SlotState)[keyof typeof SlotState];

/** Last seen state of a machine. */
export type MemoryState = MachineState;

function add(list: number[], index: number): number {
  const place = list.indexOf(index);
  return place < 0 ? list.push(index) - 1 : place;
}

function remove(list: number[], index: number): void {
  lists.removeWhere(list, (present) => present === index);
}

/**
 * State of a hide point, machine or character as a target: the real one, or as a character remembers it. Characters are
 * stored by their index.
 */
export class TargetSlotState<Target = unknown> {
  /** Index in the match's list of such targets. */
  _index = -1;
  state: SlotState = SlotState.CanSelect;
  memoryState: MemoryState = MachineState.StandBy;
  /** Characters on the way to it. */
  aimedByEntities: number[] = [];
  /** Characters at it. */
  usedByEntities: number[] = [];

  constructor(public entity: Target) {}

  /** Returns the character's index in `aimedByEntities`. */
  addAimedBy(index: number): number {
    return add(this.aimedByEntities, index);
  }

  removeAimedBy(index: number): void {
    remove(this.aimedByEntities, index);
  }

  addUsedBy(index: number): void {
    add(this.usedByEntities, index);
  }

  removeUsedBy(index: number): void {
    remove(this.usedByEntities, index);
  }

  /** Removes a character from both lists. */
  release(index: number): void {
    this.removeAimedBy(index);
    this.removeUsedBy(index);
  }

  isUsed(): boolean {
    return this.usedByEntities.length > 0;
  }

  isUsedBy(index: number): boolean {
    return this.usedByEntities.includes(index);
  }

  /** Whether another character uses it. */
  isTakenFrom(index: number): boolean {
    return this.isUsed() && !this.isUsedBy(index);
  }

  /** A copy for a character's memory, without `usedByEntities`. */
  clone(): TargetSlotState<Target> {
    const copy = new TargetSlotState(this.entity);
    copy._index = this._index;
    copy.state = this.state;
    copy.aimedByEntities = [...this.aimedByEntities];
    return copy;
  }

  /** @agreed */
  copyStateTo(other: TargetSlotState): void {
    other.state = this.state;
  }
}
