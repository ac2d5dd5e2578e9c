import { lists } from "../../core/common/lists.ts";
import { MachineState } from "../match/MachineState.ts";

/** Whether something can be chosen, as far as is known. */
export const SlotState = { CanSelect: 0, SomeOneControl: 1 } as const;
export type SlotState = (typeof SlotState)[keyof typeof SlotState];

/** What a machine was last seen doing. */
export type MemoryState = MachineState;

function add(list: number[], index: number): number {
  const place = list.indexOf(index);
  return place < 0 ? list.push(index) - 1 : place;
}

function remove(list: number[], index: number): void {
  lists.removeWhere(list, (present) => present === index);
}

/**
 * A hide point, machine or character as somebody's target: how it stands, or how a character remembers it.
 * Characters are named by their index.
 */
export class TargetSlotState<Target = unknown> {
  /** Place in the match's list of such targets. */
  _index = -1;
  state: SlotState = SlotState.CanSelect;
  memoryState: MemoryState = MachineState.StandBy;
  /** Who is on the way to it, and who is at it. */
  aimedByEntities: number[] = [];
  usedByEntities: number[] = [];

  constructor(public entity: Target) {}

  /** Returns its place among those who aim at this. */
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

  /** Whoever it is neither comes to it any more nor is at it. */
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

  /** Whether somebody else than this character is at it. */
  isTakenFrom(index: number): boolean {
    return this.isUsed() && !this.isUsedBy(index);
  }

  /** For a character's own memory: who is at it isn't known there. */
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
