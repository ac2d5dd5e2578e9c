import { pool } from "../../engine/base/pool.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";

/** A pooled position with a rotation in degrees. */
export class PooledPosition {
  readonly pos = new Vector3Ex();
  readonly rotation = new Vector3Ex();

  static create(): PooledPosition {
    const position = pool.take("PooledPosition", () => new PooledPosition());
    position.pos.toDefault();
    position.rotation.toDefault();
    return position;
  }

  recover(): void {
    pool.give("PooledPosition", this);
  }
}
