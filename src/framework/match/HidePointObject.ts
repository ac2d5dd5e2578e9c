import type { ActionHideRow } from "../../core/tables/actionHide.ts";
import type { HidePointRow } from "../../core/tables/scenesInfo.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3Ex } from "../geometry/Vector3Ex.ts";

/** A hide point. */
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
  /** These two resolve when the character can disappear, or appear again. */
  playInAni(): Promise<void>;
  playOutAni(): Promise<void>;
  /** Shows or hides the mark on the hide point. */
  showMarker(visible: boolean): void;
}
