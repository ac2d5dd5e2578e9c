import type { ActionHideRow } from "../../core/tables/actionHide.ts";
import type { HidePointRow } from "../../core/tables/scenesInfo.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3Ex } from "../geometry/Vector3Ex.ts";

/** A place to hide, as seen by who hides in it. */
export interface HidePointObject {
  /** Where a hidden character stands. */
  readonly sp: Node3D;
  readonly _index: number;
  readonly cfg: ActionHideRow;
  readonly enterPointCfg: HidePointRow;
  readonly checkPos: Vector3Ex;
  readonly radiusSqua: number;
  /** The view from inside. */
  readonly camera: Camera3D;
  /** They answer when the character may vanish, or be seen again. */
  playInAni(): Promise<void>;
  playOutAni(): Promise<void>;
  /** The mark that shows where one can hide. */
  showMarker(visible: boolean): void;
}
