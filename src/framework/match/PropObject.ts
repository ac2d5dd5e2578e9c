import type { PropRow } from "../../core/tables/prop.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { BuffRecord } from "../records/BuffRecord.ts";

/** Something to pick up, carry and use. */
export interface PropObject {
  /** Its model in the world. */
  readonly sp: Node3D | undefined;
  _index: number;
  readonly cfg: PropRow;
  /** What using it releases. */
  skillData: BuffRecord | undefined;
  /** Nobody carries it. */
  canPick(): boolean;
  bindOwener(entity: GameEntity): void;
  unBindOwener(): void;
  showSp(visible: boolean): void;
  /** Lets it float above a place on the floor. */
  showFloatAni(position: Vector3): void;
  recover(): void;
}
