import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MemoryState } from "../../framework/records/TargetSlotState.ts";

/** What a full machine holds. */
const FULL = 1000;

/** A machine that hiders fill to open the gate. */
export class CrystalMachine implements MachineObject {
  state: MemoryState = MemoryState.StandBy;
  waterPro = 0;
  totalWrongTimes = 0;
  readonly perfectTimesArray: number[] = [];
  readonly wrongTimesarray: number[] = [];
  byControlEntity: GameEntity | undefined;
  isControlled = false;
  readonly ismachine = true;
  readonly radiusSqua = 4;
  readonly checkPos = new Vector3Ex();

  constructor(
    readonly sp: Node3D,
    readonly _index: number,
  ) {
    this.checkPos.copy(sp.transform.position);
  }

  perfect(): void {
    this.waterPro = Math.min(FULL, this.waterPro + 200);
    if (this.waterPro === FULL) this.state = MemoryState.triggered;
  }

  wrong(): void {
    this.totalWrongTimes++;
  }

  changeMat(): void {}
}
