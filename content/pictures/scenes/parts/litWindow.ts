import { Color } from "three";
import { placed } from "../../../gltf/placed.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { archCorners, archFrame } from "../../../castle/openings.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";

const UP: Point = [0, 1, 0];
const CANDLE = "#ffb45a";
/** Tint of the walls round it. */
const WALL = "#a09aa8";

/** A window with iron bars. Stands on (x, y, z), seen from where z is greater; `bright`: 0 is dark. */
export function litWindow(zone: Zone, [x, y, z]: Point, width: number, height: number, turn = 0, bright = 1): void {
  const { mesh } = zone;
  const place = placed([x, y, z], [0, turn + 180, 0]);
  const pane = (): unknown => mesh.within(place, () => mesh.sheet([width / 2, 0, 0.04], [-1, 0, 0], UP, width, height));
  mesh.within(place, (it) => {
    archFrame(it, { width, height, front: -0.16, back: 0.2 });
    archCorners(it, { width, height }, -0.02, -1, "ashlar", 0, WALL);
  });
  if (bright > 0) {
    mesh.wear("plaster", new Color(CANDLE).multiplyScalar(bright).getHex());
    zone.lit(pane);
  } else {
    mesh.wear("glass", "#20243c");
    pane();
  }
  mesh.wear("plain", "#1c1820").within(place, (it) => {
    const columns = Math.max(2, Math.round(width / 0.4));
    const rows = Math.max(2, Math.round(height / 0.6));
    for (let i = 1; i < columns; i += 1) it.box([-width / 2 + (i / columns) * width, height / 2, 0], [0.05, height, 0.05]);
    for (let i = 1; i < rows; i += 1) it.box([0, (i / rows) * height, 0], [width, 0.05, 0.05]);
  });
}
