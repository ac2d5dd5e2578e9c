import { Zone } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import { battlement } from "../parts/battlement.ts";
import { bumps } from "../parts/bumps.ts";
import { grave } from "../parts/grave.ts";
import { ivy } from "../parts/ivy.ts";
import { land } from "../parts/land.ts";
import { litWindow } from "../parts/litWindow.ts";
import { skyOf } from "../parts/skyOf.ts";
import { tower } from "../parts/tower.ts";

/** Pixels of a picture of 1800 × 750 to a metre of the front. The eye looks at it squarely from `EYE` metres away. */
const SCALE = 45;

const EYE = { away: 27, height: 7.62 };

/** Where a place in the picture lies on the castle's front. */
const across = (x: number): number => (x - 900) / SCALE;

const high = (y: number): number => EYE.height + (375 - y) / SCALE;

/** The castle's front with its gate and a row of windows, where the lobby lets light flicker. */
export async function lobby(): Promise<Stage> {
  const zone = new Zone("front");
  const { mesh } = zone;
  const gate = { x: across(836.5), width: 207 / SCALE, top: high(497), foot: high(718) };
  const [left, right, top] = [-12.5, 12.5, 12.4];

  // The wall, with the gate's opening cut into it.
  mesh.wear("ashlar", "#a09aa8");
  mesh.sheet([left, -1, 0], [1, 0, 0], [0, 1, 0], gate.x - gate.width / 2 - left, top + 1, [left, -1]);
  mesh.sheet([gate.x + gate.width / 2, -1, 0], [1, 0, 0], [0, 1, 0], right - gate.x - gate.width / 2, top + 1, [
    gate.x + gate.width / 2,
    -1,
  ]);
  mesh.sheet([gate.x - gate.width / 2, gate.top, 0], [1, 0, 0], [0, 1, 0], gate.width, top - gate.top, [gate.x - gate.width / 2, gate.top]);
  battlement(zone, left, right, top, -0.3);
  litGate(zone, gate);

  const WINDOWS = 7;
  const [from, to] = [across(477), across(477 + 846)];
  for (let i = 0; i < WINDOWS; i += 1) {
    const x = from + ((i + 0.5) / WINDOWS) * (to - from);
    // The lobby lets their light flare up.
    litWindow(zone, [x, high(404), 0.06], 1.25, (404 - 232) / SCALE, 0, 0.3);
    mesh.wear("ashlar", "#b4aebc").box([x, high(404) - 0.12, 0.2], [1.9, 0.24, 0.5]);
    if (i > 0) {
      const buttress = from + (i / WINDOWS) * (to - from);
      if (Math.abs(buttress - gate.x) > gate.width / 2 + 0.5)
        mesh.wear("ashlar", "#958fa0").box([buttress, 5.4, 0.4], [0.7, 10.8, 0.9], "-y").box([buttress, 11.1, 0.25], [0.5, 0.8, 0.6], "-y");
      else mesh.wear("ashlar", "#958fa0").box([buttress, 8.8, 0.3], [0.55, 5.2, 0.6]);
    }
  }
  mesh.wear("ashlar", "#b4aebc").box([0, high(430), 0.15], [25, 0.3, 0.4]);

  tower(zone, { at: [-15, -0.5], radius: 3.2, height: 17, windows: [6, 11] });
  tower(zone, { at: [15.2, -0.5], radius: 3.2, height: 15.4, roof: 7, windows: [5, 10] });
  tower(zone, { at: [-21.5, -6], radius: 2.6, height: 12, roof: 6.5, windows: [8] });
  tower(zone, { at: [22, -5], radius: 3, height: 17, windows: [7, 12] });
  tower(zone, { at: [3.4, -10], radius: 2.4, height: 16, roof: 6, windows: [14] });
  tower(zone, { at: [-6.4, -12], radius: 3, height: 15.4, windows: [14] });
  // Watchers on the wall, dark before the sky.
  for (const x of [-9.4, -5.2, 5.6, 9.7]) zone.furnish("statue", [x, top + 0.9, -0.1], 180);
  ivy(zone, [-9.6, 0, 0], 5, 8.5, 3);
  ivy(zone, [8.4, 0, 0], 4.2, 6, 5);
  ivy(zone, [12.4, 0, 1.2], 3, 9.5, 9);
  for (const side of [-1, 1]) zone.furnish("banner", [gate.x + side * 4.4, 1.5, 0.1], 180);

  land(zone, [-34, 0, 34, 26], 1, (x, z) =>
    Math.abs(x - gate.x) < 2.6 ? 0 : Math.max(-0.1, bumps(x, z, 30, 1.6)) + Math.max(0, Math.abs(x) - 14) * 0.08,
  );
  mesh.wear("slabs", "#a8a2b0").sheet([gate.x - 2.5, 0.03, 26], [1, 0, 0], [0, 0, -1], 5, 26);
  for (const side of [-1, 1]) {
    zone.furnish("brazier", [gate.x + side * 3.5, 0, 1.8], 0);
    zone.furnish("statue", [gate.x + side * 4.2, 0, 6.5], 180);
  }
  for (const [x, z, turn] of [
    [-13, 8, 0],
    [12.5, 7, 40],
    [17, 11, 90],
    [-18, 12, 200],
    [8, 3, 10],
  ])
    zone.furnish("deadTree", [x, 0, z], turn);
  [
    [-9, 5],
    [-10.8, 7],
    [-7.6, 8.5],
    [6.4, 6],
    [8.6, 8.4],
    [10.4, 5],
    [4.8, 9.5],
    [-12.2, 4],
  ].forEach(([x, z], i) => grave(zone, [x, 0, z], i));

  const moon = [-0.84, 0.56, 0.3] as const;
  return {
    zones: [zone],
    camera: {
      at: [0, EYE.height, EYE.away],
      towards: [0, EYE.height, 0],
      fieldOfView: (Math.atan(375 / SCALE / EYE.away) * 360) / Math.PI,
    },
    sky: skyOf({
      zenith: [0.012, 0.01, 0.04],
      horizon: [0.035, 0.025, 0.1],
      clouds: [0.025, 0.02, 0.07],
      cover: 0.6,
      stars: true,
      disc: { at: [-0.02, 0.235, -1], size: 3.4, light: [0.9, 0.88, 1.2], halo: 0.9 },
    }),
    sun: { from: moon, light: [0.58, 0.68, 1.25], soft: 0.05 },
    ambient: [0.012, 0.011, 0.028],
    air: { density: 0.008, height: 2.6 },
  };
}

/** An open gate with candlelight behind it. */
function litGate(zone: Zone, { x, width, top, foot }: { x: number; width: number; top: number; foot: number }): void {
  const { mesh } = zone;
  const deep = 7;
  mesh.wear("rubble", "#8a8494");
  mesh.sheet([x - width / 2, foot, 0], [0, 0, -1], [0, 1, 0], deep, top - foot);
  mesh.sheet([x + width / 2, foot, -deep], [0, 0, 1], [0, 1, 0], deep, top - foot);
  mesh.sheet([x - width / 2, top, 0], [1, 0, 0], [0, 0, -1], width, deep);
  mesh.wear("slabs", "#a8a2b0").sheet([x - width / 2, foot, 0], [1, 0, 0], [0, 0, -1], width, deep);
  mesh.wear("panelling", "#b09a8a").sheet([x - width / 2, foot, -deep], [1, 0, 0], [0, 1, 0], width, top - foot);
  // A raised grating, and the arch's frame.
  mesh.wear("plain", "#2a2632");
  for (let i = 0; i <= 6; i += 1)
    mesh.tube(
      [
        [x - width / 2 + (i / 6) * width, top, -0.5],
        [x - width / 2 + (i / 6) * width, top - 1, -0.5],
        [x - width / 2 + (i / 6) * width, top - 1.25, -0.5],
      ],
      [0.06, 0.06, 0.005],
      5,
    );
  mesh.box([x, top - 0.5, -0.5], [width, 0.09, 0.09]);
  mesh.wear("ashlar", "#bcb6c4");
  for (const side of [-1, 1]) mesh.box([x + side * (width / 2 + 0.28), (foot + top) / 2, 0.14], [0.56, top - foot, 0.5], "-y");
  mesh.box([x, top + 0.3, 0.14], [width + 1.2, 0.6, 0.5]).box([x, top + 0.7, 0.3], [width + 1.6, 0.2, 0.8]);
  zone.furnish("candelabra", [x - 1.4, foot, -4.6], 0);
  zone.furnish("candelabra", [x + 1.4, foot, -4.6], 0);
  zone.lamp([x, foot + 2.4, -3], "#ffa552", 1.1, 12);
}
