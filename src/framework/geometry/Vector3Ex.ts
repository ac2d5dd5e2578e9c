import { pool } from "../../engine/base/pool.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/** A pooled vector. */
export class Vector3Ex extends Vector3 {
  static readonly ClassName = "Vector3Ex";

  // Shared constants: don't change them.
  static readonly UP = new Vector3Ex(0, 1, 0);
  static readonly DOWN = new Vector3Ex(0, -1, 0);
  /** @agreed */
  static readonly BACK = new Vector3Ex(0, 0, -1);
  /** @agreed */
  static readonly UNIT_POS_X = new Vector3Ex(1, 0, 0);
  /** @agreed */
  static readonly UNIT_NEG_X = new Vector3Ex(-1, 0, 0);
  /** @agreed */
  static readonly UNIT_POS_Z = new Vector3Ex(0, 0, 1);
  /** Scratch vector: any function may overwrite it. */
  static readonly tempV3 = new Vector3Ex();

  /** A zero vector from the pool. */
  static create(): Vector3Ex {
    return pool.take(Vector3Ex.ClassName, () => new Vector3Ex());
  }

  toDefault(): this {
    return this.set(0, 0, 0);
  }

  /** Returns the vector to the pool. Don't use it afterwards. */
  recover(): void {
    pool.give(Vector3Ex.ClassName, this.toDefault());
  }
}
