/*
 * Builds a barred window in the local space of `place`: an arched frame first, then the glass,
 * then a grid of dark bars. `litWindow` settles the numbers of columns and rows, and the bars
 * share them with `addPanes`, so that the bars cover the seams between lit panes. A dark window
 * gets a single sheet of glass instead.
 */
import { Color } from "three";
import { placed } from "../../../gltf/placed.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { randomAt } from "../../../noise.ts";
import { archCorners, archFrame } from "../../../castle/openings.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { UP } from "../../../gltf/up.ts";

const CANDLE_COLOUR = "#ffb45a";
/** Tint of the surrounding wall. */
const WALL_TINT = "#a09aa8";

/** A barred window that stands on (x, y, z) and faces +z. `bright`: strength of its light; 0 is dark. */
export function litWindow(zone: Zone, [x, y, z]: Point, width: number, height: number, turn = 0, bright = 1): void {
  const { mesh } = zone;
  // The extra half turn makes local -z the outside. Hence the frame's negative `front` projects
  // from the wall, and the glass at z = 0.04 lies behind the bars at z = 0.
  const place = placed([x, y, z], [0, turn + 180, 0]);
  mesh.within(place, (it) => {
    archFrame(it, { width, height, front: -0.16, back: 0.2 });
    archCorners(it, { width, height }, -0.02, -1, "ashlar", 0, WALL_TINT);
  });
  // At least two, so that there is a bar each way. A window of 1.25 × 3.82 m gets 4 columns and 9
  // rows.
  const columns = Math.max(2, Math.round(width / 0.3));
  const rows = Math.max(2, Math.round(height / 0.42));
  if (bright > 0) zone.emissive(() => mesh.within(place, (it) => addPanes(it, width, height, columns, rows, bright)));
  else mesh.surface("glass", "#20243c").within(place, () => mesh.sheet([width / 2, 0, 0.04], [-1, 0, 0], UP, width, height));
  mesh.surface("plain", "#1c1820").within(place, (it) => {
    for (let i = 1; i < columns; i += 1) it.box([-width / 2 + (i / columns) * width, height / 2, 0], [0.035, height, 0.05]);
    for (let i = 1; i < rows; i += 1) it.box([0, (i / rows) * height, 0], [width, 0.035, 0.05]);
  });
}

/** Panes of old glass, each a little different, brightest near a candle below. */
function addPanes(mesh: Zone["mesh"], width: number, height: number, columns: number, rows: number, bright: number): void {
  const [wide, high] = [width / columns, height / rows];
  // The window's x in tenths of a metre, read from the matrix, so that windows side by side differ
  // in their pattern.
  const seed = Math.round(mesh.matrix.elements[12] * 10);
  for (let column = 0; column < columns; column += 1) {
    for (let row = 0; row < rows; row += 1) {
      const [aside, up] = [(column + 0.5) / columns - 0.5, (row + 0.5) / rows - 0.35];
      // Before the random factor, the glow peaks at 1.45 in the middle, 35% of the way up. The 0.2
      // keeps far panes from going black.
      const light = (1.25 * Math.exp(-(aside * aside * 5 + up * up * 4)) + 0.2) * (0.75 + 0.5 * randomAt(column, row, seed));
      mesh.surface("plain", new Color(CANDLE_COLOUR).multiplyScalar(bright * light).getHex());
      mesh.sheet([width / 2 - column * wide, row * high, 0.04], [-1, 0, 0], UP, wide, high);
    }
  }
}
