import type { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { MaterialKind } from "../entity/modelMaterialSets.ts";
import type { Vector3Ex } from "../geometry/Vector3Ex.ts";
import type { MachineState } from "./MachineState.ts";

/** A crystal machine. */
export interface MachineObject {
  readonly sp: Node3D;
  readonly _index: number;
  /** False for a decoy. */
  readonly ismachine: boolean;
  readonly checkPos: Vector3Ex;
  /** Squared distance from which it can be used, in square metres. */
  readonly radiusSqua: number;
  state: MachineState;
  /** Its fill, up to `fullMachine`. */
  readonly waterPro: number;
  readonly totalWrongTimes: number;
  /** Successful presses in a row, by the `_globalIndex` of the character. */
  readonly perfectTimesArray: readonly number[];
  /** Failed presses in a row, likewise. */
  readonly wrongTimesarray: readonly number[];
  /** The last character that used it. */
  byControlEntity: GameEntity | undefined;
  isControlled: boolean;
  /** These two count a press by `byControlEntity`. */
  perfect(): void;
  wrong(): void;
  /** Changes the material of a part of the model. */
  changeMat(kind: MaterialKind, mesh: MeshNode3D): void;
}
