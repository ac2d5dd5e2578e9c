import type { PropRow } from "../../core/tables/prop.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { BuffRecord } from "../records/BuffRecord.ts";

/** A prop in the castle or in a character's hands. */
export interface PropObject {
  /** Its model in the world. */
  readonly sp: Node3D | undefined;
  _index: number;
  readonly cfg: PropRow;
  /** Record of the skill that uses it. */
  skillData: BuffRecord | undefined;
  /** False while a character carries it. */
  canPick(): boolean;
  bindOwener(entity: GameEntity): void;
  unBindOwener(): void;
  showSp(visible: boolean): void;
  /** Makes it float above a place on the floor. */
  showFloatAni(position: Vector3): void;
  recover(): void;
}
