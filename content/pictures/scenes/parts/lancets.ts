/*
 * Adds windows that seem to let in moonlight: each gets a stone frame, a glowing pane and a lamp
 * of its own.
 */
import type { Zone } from "../../../castle/Zone.ts";
import { archCorners, archFrame } from "../../../castle/openings.ts";
import { placed } from "../../../gltf/placed.ts";

const MOON_COLOUR = "#93acf0";

export interface Lancet {
  x: number;
  foot: number;
  width: number;
  height: number;
}

/** Tall windows in a wall that faces +z, with moonlight behind the glass. `power`: 1 is a candlestick. */
export function lancets(zone: Zone, windows: readonly Lancet[], z: number, power: number): void {
  const { mesh } = zone;
  for (const { x, foot, width, height } of windows) {
    // After the half turn, local -z points into the room, so the negative depths of frame and sill
    // stick out of the wall.
    const place = placed([x, foot, z], [0, 180, 0]);
    mesh.within(place, (it) => {
      archFrame(it, { width, height, front: -0.22, back: 0.02, projection: 0.2 });
      archCorners(it, { width, height }, -0.04, -1, "ashlar");
      it.surface("plaster", "#a8a0a4").box([0, -0.1, -0.16], [width + 0.7, 0.2, 0.4]);
    });
    zone.emissive(() => mesh.within(place, (it) => it.surface("glass", "#848cb4").sheet([width / 2, 0, -0.02], [-1, 0, 0], [0, 1, 0], width, height)));
    // Placed in the zone's own coordinates, half a metre before the glass, shining into the room
    // and slightly down.
    zone.lamp([x, foot + height / 2, z + 0.5], MOON_COLOUR, power, 12, [0, -0.3, 1]);
  }
}
