import type { EntitySystem } from "../../systems/EntitySystem.ts";
import type { BuffRecord } from "../records/BuffRecord.ts";

/** What `GameEntity` itself asks of a character's attributes. */
export interface AttrValues extends EntitySystem {
  /** Factor on the character's speed. */
  speedPer: number;
  hasBuff(id: number): boolean;
  removeBuffById(id: number): void;
}

/** What it asks of the character's state. */
export interface StateFlags extends EntitySystem {
  isMove: boolean;
  isSneak: boolean;
  /** Is down, and crawls. */
  isFall: boolean;
  /** Is dragged, by so many metres a tick. */
  beTraction: boolean;
  pullSpeed: number;
  /** Lets go of whatever the character holds. */
  cleanUp(): void;
}

/** What it asks of the character's skills. */
export interface HitTarget extends EntitySystem {
  beAttack(record: BuffRecord): void;
}
