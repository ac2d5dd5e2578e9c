import type { BuffRow } from "../../core/tables/buff.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../entity/GameEntity.ts";

/** A buff, as seen by characters and skill records. */
export interface Buff {
  cfg: BuffRow;
  originEntity: GameEntity | undefined;
  targetEntity: GameEntity | undefined;
  /** Slot in the row of icons, from 1; -1 without an icon. */
  iconIndex: number;
  /** Elapsed share of its duration, from 0 to 1; -1 without an end. */
  buffPer: number;
  readonly isFinished: boolean;
  /** The doll that stands in for its carrier. */
  doll?: Node3D | undefined;
  enter(): void;
  exit(): void;
  update(): void;
  clone(): Buff;
}
