import { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";

/** A place where a machine could stand. Computer hiders only notice that it is a fake when they are near. */
export class DecoyMachine implements MachineObject {
  state: MachineState = MachineState.triggered;
  readonly waterPro = 666;
  readonly totalWrongTimes = 0;
  readonly perfectTimesArray = [];
  readonly wrongTimesarray = [];
  readonly ismachine = false;
  readonly radiusSqua = 4;
  readonly sp: Node3D;
  readonly checkPos = new Vector3Ex();
  byControlEntity: GameEntity | undefined;
  isControlled = false;

  constructor(
    position: readonly [number, number, number],
    readonly _index: number,
  ) {
    this.sp = new Node3D(`假的${_index}`);
    this.sp.transform.position = this.checkPos.set(...position);
  }

  perfect(): void {}
  wrong(): void {}
  changeMat(): void {}
}
