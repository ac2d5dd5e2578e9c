import type { PropObject } from "../framework/match/PropObject.ts";
import type { BuffRecord } from "../framework/records/BuffRecord.ts";
import { EntitySystem } from "./EntitySystem.ts";

/** What a character carries, in three slots counted from 0. */
export class PropSystem extends EntitySystem {
  totalMaxPropNum = 3;
  /** Id of the prop in each slot; -1: free. */
  suitProps: number[] = [];
  suitPropEntities: (PropObject | null)[] = [];
  emptyNum = 0;

  initSuitProps(): void {
    this.suitProps = Array.from({ length: this.totalMaxPropNum }, () => -1);
    this.suitPropEntities = this.suitProps.map(() => null);
    this.emptyNum = this.totalMaxPropNum;
  }

  hasEmpityPos(): boolean {
    return this.emptyNum > 0;
  }

  /** Returns the slot; -1 when all are full. */
  addPropEntity(_prop: PropObject): number {
    return -1;
  }

  addPropEntityByIndex(_prop: PropObject, _slot: number): void {}

  /** The prop goes back to its pool. */
  removePropByIndex(_slot: number): void {}

  /** Out of its slot, for who wants to drop it. */
  takeFirstProp(): PropObject | null {
    return null;
  }

  /** Uses up the prop whose record this is a copy of. */
  removePropEntityBySkillData(_record: BuffRecord): PropObject | null {
    return null;
  }
}
