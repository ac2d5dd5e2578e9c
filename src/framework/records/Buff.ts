import type { BuffRow } from "../../core/tables/buff.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../entity/GameEntity.ts";

/** What a character, and a record that carries buffs to one, know of a buff. */
export interface Buff {
  cfg: BuffRow;
  originEntity: GameEntity | undefined;
  targetEntity: GameEntity | undefined;
  /** Place in the row of icons, from 1; -1 without an icon. */
  iconIndex: number;
  /** Share of its time that has passed, 0 to 1; -1 without an end. */
  buffPer: number;
  readonly isFinished: boolean;
  /** What stands in the castle in place of its bearer. */
  doll?: Node3D | undefined;
  enter(): void;
  exit(): void;
  update(): void;
  clone(): Buff;
}
