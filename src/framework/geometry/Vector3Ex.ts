import { pool } from "../../engine/base/pool.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/** A vector that comes from a pool and goes back to it. */
export class Vector3Ex extends Vector3 {
  static readonly ClassName = "Vector3Ex";

  /** Shared: never change them. */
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
  /** Anybody may overwrite it. */
  static readonly tempV3 = new Vector3Ex();

  /** At zero. */
  static create(): Vector3Ex {
    return pool.take(Vector3Ex.ClassName, () => new Vector3Ex());
  }

  toDefault(): this {
    return this.set(0, 0, 0);
  }

  /** Nobody may use it afterwards. */
  recover(): void {
    pool.give(Vector3Ex.ClassName, this.toDefault());
  }
}
