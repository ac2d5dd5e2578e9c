import type { ScenesInfo } from "../../core/tables/scenesInfo.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

type DoorRow = ScenesInfo["5_EscapeDoor"]["Door"];

/** The place of the grail, which hiders touch to open the gate. */
export class PortalEntity {
  readonly checkPos: Vector3;
  /** Squared metres within which somebody can touch it. */
  readonly radiusSqua: number;

  constructor(
    readonly sp: Node3D,
    readonly enterPointCfg: DoorRow,
  ) {
    this.checkPos = sp.transform.position;
    this.radiusSqua = enterPointCfg.Range.radius ** 2;
  }
}
