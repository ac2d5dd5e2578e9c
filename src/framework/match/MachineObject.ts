import type { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { MaterialKind } from "../entity/modelMaterialSets.ts";
import type { Vector3Ex } from "../geometry/Vector3Ex.ts";
import type { MachineState } from "./MachineState.ts";

/** A crystal machine, as seen by who works at it. */
export interface MachineObject {
  readonly sp: Node3D;
  readonly _index: number;
  /** False for a place that only looks like a machine from afar. */
  readonly ismachine: boolean;
  readonly checkPos: Vector3Ex;
  /** Squared metres from which it can be reached. */
  readonly radiusSqua: number;
  state: MachineState;
  /** How full it is: `fullMachine` at most. */
  readonly waterPro: number;
  readonly totalWrongTimes: number;
  /** Presses in a row that hit, and that missed, by the `_globalIndex` of who pressed. */
  readonly perfectTimesArray: readonly number[];
  readonly wrongTimesarray: readonly number[];
  /** Who works at it, or did last. */
  byControlEntity: GameEntity | undefined;
  isControlled: boolean;
  /** A judged press by `byControlEntity`. */
  perfect(): void;
  wrong(): void;
  /** Gives a part of the model another look. */
  changeMat(kind: MaterialKind, mesh: MeshNode3D): void;
}
