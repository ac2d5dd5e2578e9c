import { Zone } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import { addFigure } from "../parts/addFigure.ts";
import { bumps } from "../parts/bumps.ts";
import { buttress } from "../parts/buttress.ts";
import { grave } from "../parts/grave.ts";
import { ivy } from "../parts/ivy.ts";
import { land } from "../parts/land.ts";
import { litWindow } from "../parts/litWindow.ts";
import { portal } from "../parts/portal.ts";
import { skyOf } from "../parts/skyOf.ts";
import { tower } from "../parts/tower.ts";

/** Pixels for each metre of the front, in a picture of 1800 × 750. */
const PIXELS_PER_METRE = 45;

/** Distance and height of the camera, which faces the front, in metres. */
const CAMERA_PLACE = { away: 27, height: 7.62 };
const STONE = "#a0a2ae";
const MERLON_STONE = "#a09aa8";
const TRIM = "#c6c4ce";
const WINDOW_COUNT = 7;

/** Position on the castle's front for a pixel of the picture: x in metres. */
const across = (x: number): number => (x - 900) / PIXELS_PER_METRE;

/** Height in metres for a pixel of the picture. */
const high = (y: number): number => CAMERA_PLACE.height + (375 - y) / PIXELS_PER_METRE;

/** The castle's front with its gate and a row of windows, whose lights the lobby animates. */
export async function lobby(): Promise<Stage> {
  const zone = new Zone("front");
  const { mesh } = zone;
  // Larger stones, since small ones look like noise from afar.
  mesh.step = 4;
  const gate = { x: across(836.5), width: 207 / PIXELS_PER_METRE, height: high(497) };
  const [left, right, top] = [-12.5, 12.5, 12.2];

  // The wall, with an opening for the gate.
  const [gateLeft, gateRight] = [gate.x - gate.width / 2, gate.x + gate.width / 2];
  mesh.surface("ashlar", STONE);
  mesh.sheet([left, -1, 0], [1, 0, 0], [0, 1, 0], gateLeft - left, top + 1, [left, -1]);
  mesh.sheet([gateRight, -1, 0], [1, 0, 0], [0, 1, 0], right - gateRight, top + 1, [gateRight, -1]);
  mesh.sheet([gateLeft, gate.height, 0], [1, 0, 0], [0, 1, 0], gate.width, top - gate.height, [gateLeft, gate.height]);
  portal(zone, gate, 3, STONE);
  addWindows(zone, gate.x);
  mesh.surface("ashlar", TRIM).box([0, high(433), 0.18], [25, 0.26, 0.5]);
  // Brackets below the parapet.
  for (let x = left + 0.4; x < right; x += 0.8) mesh.surface("ashlar", TRIM).box([x, top - 0.5, 0.25], [0.34, 0.5, 0.6]);
  battlement(zone, left, right, top, 0.15);

  // Dark, since the lobby's buttons cover it on long screens.
  tower(zone, { at: [-15.4, -0.5], radius: 3.2, height: 17 });
  tower(zone, { at: [15.4, -0.5], radius: 3.2, height: 15.4, roof: 7, windows: [5, 10] });
  tower(zone, { at: [-21.5, -6], radius: 2.6, height: 12, roof: 6.5, windows: [8] });
  tower(zone, { at: [22, -5], radius: 3, height: 17, windows: [7, 12] });
  tower(zone, { at: [4.4, -10], radius: 2.4, height: 16, roof: 6, windows: [14] });
  tower(zone, { at: [-6.8, -12], radius: 3, height: 15.4, windows: [14] });
  // Statues on the wall, as silhouettes.
  for (const x of [-9.4, -5.2, 6.6, 10]) zone.furnish("statue", [x, top + 0.9, 0.1], 180);
  // Between them the hunter, leaning over the wall before the moon.
  await addFigure(zone, "r_2001", { clip: "stand", time: 0.5, at: [-0.93, top - 1.5, -1.1], turn: 14, scale: 2.1 });
  ivy(zone, [-10.4, 0, 0], 4, 8.5, 3);
  ivy(zone, [11, 0, 0], 3.6, 9.5, 9);
  for (const side of [-1, 1]) zone.furnish("banner", [gate.x + side * 4.9, 1.7, 0.1], 180);

  land(zone, [-34, 0, 34, 26], 1, (x, z) =>
    Math.abs(x - gate.x) < 2.6 ? 0 : Math.max(-0.1, bumps(x, z, 30, 1.6)) + Math.max(0, Math.abs(x) - 14) * 0.08,
  );
  mesh.surface("slabs", "#a8a2b0").sheet([gate.x - 2.5, 0.03, 26], [1, 0, 0], [0, 0, -1], 5, 26);
  for (const side of [-1, 1]) {
    zone.furnish("brazier", [gate.x + side * 4.3, 0, 2], 0);
    zone.lamp([gate.x + side * 3.6, 2.2, 2.2], "#ff8a30", 0.9, 9);
  }
  // A lantern over the gate.
  zone.lamp([gate.x, gate.height + 1.2, 1.7], "#ffa552", 0.5, 6);
  for (const [x, z, turn] of [[-13, 8, 0], [12.5, 7, 40], [17, 11, 90], [-18, 12, 200]]) zone.furnish("deadTree", [x, 0, z], turn);
  const graves = [[-9, 5], [-10.8, 7], [-7.6, 8.5], [7.4, 6], [9.2, 8.4], [10.6, 5], [5.6, 9.5], [-12.2, 4]];
  graves.forEach(([x, z], i) => grave(zone, [x, 0, z], i));

  return {
    zones: [zone],
    camera: {
      at: [0, CAMERA_PLACE.height, CAMERA_PLACE.away],
      towards: [0, CAMERA_PLACE.height, 0],
      fieldOfView: (Math.atan(375 / PIXELS_PER_METRE / CAMERA_PLACE.away) * 360) / Math.PI,
    },
    sky: skyOf({
      zenith: [0.01, 0.012, 0.045],
      horizon: [0.05, 0.04, 0.14],
      clouds: [0.03, 0.026, 0.09],
      cover: 1,
      stars: true,
      disc: { at: [-0.02, 0.235, -1], size: 4.6, light: [0.9, 0.88, 1.2], halo: 1.1 },
    }),
    // From the left and low, so that ledges cast shadows.
    sun: { from: [-0.62, 0.62, 0.42], light: [0.5, 0.74, 1.42], soft: 0.04 },
    ambient: [0.005, 0.007, 0.02],
    air: { density: 0.003, height: 2.4 },
  };
}

/** Seven dim windows, which the lobby lights up, and the buttresses between them. */
function addWindows(zone: Zone, gate: number): void {
  const { mesh } = zone;
  const [from, to, sill] = [across(477), across(477 + 846), high(404)];
  const apart = (to - from) / WINDOW_COUNT;
  for (let i = 0; i < WINDOW_COUNT; i += 1) {
    const x = from + (i + 0.5) * apart;
    litWindow(zone, [x, sill, 0.06], 1.25, (404 - 232) / PIXELS_PER_METRE, 0, 0.2);
    mesh.surface("ashlar", TRIM).box([x, sill - 0.1, 0.24], [1.9, 0.2, 0.6]);
    zone.lamp([x, sill + 1.4, 0.7], "#ff9a45", 0.22, 3);
  }
  for (let i = 0; i <= WINDOW_COUNT; i += 1) {
    const x = from + i * apart;
    buttress(zone, x, Math.abs(x - gate) < 4 ? high(433) : 0, 11.2);
  }
}

/** Merlons along the top of a wall that runs along x. */
function battlement(zone: Zone, x0: number, x1: number, y: number, z: number, thick = 0.8): void {
  const count = Math.round((x1 - x0) / 1.7);
  const step = (x1 - x0) / count;
  zone.mesh.surface("ashlar", MERLON_STONE);
  for (let i = 0; i < count; i += 1) zone.mesh.box([x0 + (i + 0.5) * step, y + 0.55, z], [step * 0.58, 1.1, thick], "-y");
  zone.mesh.box([(x0 + x1) / 2, y - 0.15, z + 0.15], [x1 - x0, 0.3, thick + 0.3]);
}
