import type { ScenesInfo } from "../../core/tables/scenesInfo.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

type DoorRow = ScenesInfo["5_EscapeDoor"]["Door"];

/** The grail's portal, where hiders open the gate. */
export class PortalEntity {
  readonly checkPos: Vector3;
  /** Squared distance from which it can be used, in square metres. */
  readonly radiusSqua: number;

  constructor(
    readonly sp: Node3D,
    readonly enterPointCfg: DoorRow,
  ) {
    this.checkPos = sp.transform.position;
    this.radiusSqua = enterPointCfg.Range.radius ** 2;
  }
}
