/*
 * Adds the large stone and glass parts of the hall to a zone: ribs, balcony edges, the gate's
 * frame, windows, the carpet and the arches round the grail. Each function stands alone and writes
 * into the zone's mesh; glass goes through emissive, and windows also add lamps. The mesh carries
 * its surface and step from one call to the next, so functions that lower the step to 1 set it to
 * 2 before they end. Callers must therefore expect 2 afterwards.
 */
import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import { archCorners, archFrame } from "./openings.ts";
import type { Area, Plan } from "./Plan.ts";
import { GATE, GATE_WALL } from "./porch.ts";
import type { RIBS } from "./ribs.ts";
import { isWallFree, addPier, wallArch, wallPier } from "./wallBays.ts";
import type { Zone } from "./Zone.ts";

const STONE_TINT = "#b0a6a4";
/** Colours of the stained glass from the middle outwards, in turn. */
const GLASS_COLOURS = ["#ffd890", "#b04a78", "#5a78d8", "#f0a050", "#6a4ab8", "#88b0f0"];
/** Thickness of the galleries in metres. */
const SLAB_THICKNESS = 0.42;

/** Adds pointed ribs below a high roof, from wall to wall, and arches on the walls between them. */
export function buildRibs(zone: Zone, plan: Plan, [x0, south, x1, north]: Area, { places, spring, top }: (typeof RIBS)[keyof typeof RIBS]): void {
  const { mesh } = zone;
  const [middle, half] = [(x0 + x1) / 2, (x1 - x0) / 2 - 0.3];
  // Below the balconies there are other arches.
  const storey = spring > plan.storeys[1] + 1 ? 1 : 0;
  // Piers and wall arches stand on this floor. Their heights are measured from it, hence the
  // subtraction of foot further down.
  const foot = plan.storeys[storey];
  for (const z of places) {
    for (const side of [-1, 1] as const) {
      // Each half of a rib climbs from the wall (share 0) to the middle (share 1), where both meet
      // in a point. Halfway, it is still 73% of the way out (1 - 0.5 ** 1.9) but has gained 71% of
      // its height.
      const points = Array.from({ length: 9 }, (_, step): Point => {
        const share = step / 8;
        return [middle + side * half * (1 - share ** 1.9), spring + (top - spring) * Math.sin((share * Math.PI) / 2), z];
      });
      mesh.surface("plaster", STONE_TINT).tube(points, 0.24, 6);
      const place: Point = [middle + side * half, foot, z];
      const normal: Point = [-side, 0, 0];
      const isFree = isWallFree(plan, storey, place, normal);
      zone.projecting(normal, () => addPier(zone, plan, storey, place, () => mesh.within(placed(place, [0, side * 90, 0]), (it) => wallPier(it, spring + 0.1 - foot, isFree))));
    }
  }
  // The two ends join the ribs as stops, so three ribs give five stops and four arches on each
  // wall. The places must run from south to north.
  const stops = [south + 0.3, ...places, north - 0.3];
  for (const side of [-1, 1] as const) {
    const at = (i: number): Point => [middle + side * half, foot, stops[i] ?? north];
    for (let i = 1; i < stops.length; i += 1) wallArch(mesh, at(i - 1), at(i), { spring: spring + 0.1 - foot, tip: spring + (top - spring) * 0.45 - foot, turn: side * 90 });
  }
}

/** Adds the edges and undersides of the balconies. */
export function buildBalconies(zone: Zone, plan: Plan): void {
  const { mesh } = zone;
  const y = plan.storeys[1];
  mesh.step = 1;
  for (const {
    area: [x0, z0, x1, z1],
  } of plan.balconies) {
    mesh.surface("planks", "#a89890").sheet([x0, y - SLAB_THICKNESS, z0], [1, 0, 0], [0, 0, 1], x1 - x0, z1 - z0, [x0, z0]);
    mesh.surface("ashlar", STONE_TINT);
    // Each sheet starts at the corner from which its direction makes it face away from the
    // balcony; swapping start or direction would turn it inwards.
    mesh.sheet([x1, y - SLAB_THICKNESS, z0], [-1, 0, 0], UP, x1 - x0, SLAB_THICKNESS).sheet([x0, y - SLAB_THICKNESS, z1], [1, 0, 0], UP, x1 - x0, SLAB_THICKNESS);
    mesh.sheet([x0, y - SLAB_THICKNESS, z0], [0, 0, 1], UP, z1 - z0, SLAB_THICKNESS).sheet([x1, y - SLAB_THICKNESS, z1], [0, 0, -1], UP, z1 - z0, SLAB_THICKNESS);
  }
  mesh.step = 2;
}

/** Adds the stone frame of the great gate. Its leaves and the night behind them are in `content/effects/gate.ts`. */
export function buildGate({ mesh }: Zone): void {
  // Turned by 180 degrees, the frame's front at -0.22 comes to lie at +z of the wall.
  mesh.within(placed([0, 0, GATE_WALL[1]], [0, 180, 0]), (it) => {
    archFrame(it, { ...GATE, front: -0.22, back: 0.02, projection: 0.2 });
    archCorners(it, GATE, -0.2, -1, "ashlar");
  });
}

/** Adds the round window at the far end, with the moon behind it. */
export function buildRose(zone: Zone, [x, y, z]: Point, radius: number): void {
  const { mesh } = zone;
  const place = placed([x, y, z]);
  zone.emissive(() =>
    mesh.within(place, (it) => {
      const petals = 12;
      for (let ring = 0; ring < 3; ring += 1) {
        for (let i = 0; i < petals; i += 1) {
          const at = (turn: number, share: number): Point => [
            Math.sin((turn / petals) * Math.PI * 2) * radius * share,
            Math.cos((turn / petals) * Math.PI * 2) * radius * share,
            -0.02,
          ];
          const [inner, outer] = [ring / 3, (ring + 1) / 3];
          // Odd sums take the first three colours, even ones the last three, so panes that share
          // an edge differ. This closes without a seam because the number of petals is even.
          it.surface("glass", GLASS_COLOURS[(i + ring) % 2 ? ring : ring + 3]);
          // The small addition keeps the inner corners of the first ring apart, which would
          // otherwise fall together in the centre.
          it.face(at(i, inner + 0.001), at(i, outer), at(i + 1, outer), at(i + 1, inner + 0.001));
        }
      }
    }),
  );
  mesh.within(place, (it) => {
    it.surface("plaster", STONE_TINT);
    const circle = (size: number, thick: number): void => {
      // 24 steps of 15 degrees need 25 points: the last repeats the first and closes the ring.
      const points = Array.from({ length: 25 }, (_, i): Point => [
        Math.sin((i / 12) * Math.PI) * size,
        Math.cos((i / 12) * Math.PI) * size,
        -0.05,
      ]);
      it.tube(points, thick, 5);
    };
    circle(radius, 0.2);
    circle(radius * 0.67, 0.07);
    circle(radius * 0.33, 0.09);
    // The bars lie on the borders between the 12 petals and start at the inner ring, which leaves
    // the innermost panes without bars.
    for (let i = 0; i < 12; i += 1) {
      const [sin, cos] = [Math.sin((i / 6) * Math.PI), Math.cos((i / 6) * Math.PI)];
      it.tube(
        [
          [sin * radius * 0.33, cos * radius * 0.33, -0.05],
          [sin * radius, cos * radius, -0.05],
        ],
        [0.05, 0.05],
        4,
      );
    }
  });
  zone.lamp([x, y, z - 1.2], "#a8b8ff", 9, 32, [0, -0.35, -1]);
}

/** Adds small windows below the roof, above the neighbouring rooms, whose moonlight falls across the hall. */
export function buildClerestory(zone: Zone, [west, south, east]: Area): void {
  const [foot, width, height] = [11.3, 1.1, 1.9];
  for (const [i, at] of [8.8, 14, 21, 29].entries()) {
    const z = south + at;
    for (const side of [-1, 1] as const) {
      const wall = side < 0 ? west + 0.32 : east - 0.32;
      zone.emissive(() => zone.mesh.surface("glass").sheet([wall, foot, z - (side * width) / 2], [0, 0, side], UP, width, height));
    }
    // From left and right in turn.
    const side = i % 2 ? -1 : 1;
    // Both walls have a window, but only one of each pair sends a beam: for i = 0 it comes from x
    // = 8.2 and lands across the middle at -2.6.
    const spot: Point = [-side * 2.6, 1.4, z + 1.2];
    zone.airLights.push({ from: [side * 8.2, foot + 1, z], to: spot, radius: 0.8, colour: "#202d52" });
    zone.lamp([spot[0], 4, spot[2]], "#93acf0", 6, 6.5, [0, -1, 0]);
  }
}

/** Adds a strip of carpet along the hall. */
export function buildRunner(zone: Zone, from: number, to: number): void {
  const { mesh } = zone;
  mesh.step = 1;
  // Lifted by 12 mm so that the carpet does not coincide with a floor at 0. It starts at the far
  // end and runs back, which makes it face up.
  mesh.surface("carpet", "#c0b0b0").sheet([-1.1, 0.012, to], [1, 0, 0], [0, 0, -1], 2.2, to - from, [0.9, 0]);
  mesh.step = 2;
}

/** Adds arches between the pillars round the grail, with a cornice. Each arch thins out with its pillars. */
export function buildCanopy(zone: Zone, corners: readonly (readonly [number, number])[]): void {
  const { mesh } = zone;
  const [spring, top] = [3, 4.52];
  for (const [cx, cz] of corners) {
    for (const [ox, oz] of corners) {
      // Skips a corner paired with itself and diagonal pairs, which share both coordinates or
      // neither. The comparison of sums then keeps one of the two orders, so four corners of a
      // rectangle give four arches instead of eight.
      if ((cx === ox) === (cz === oz) || cx + cz > ox + oz) continue;
      // One of the two differences is 0 here, so their sum is the distance between the pillars.
      const [x, z, length] = [(cx + ox) / 2, (cz + oz) / 2, Math.abs(cx - ox) + Math.abs(cz - oz)];
      const frame = { width: length - 0.4, height: 1.05, front: -0.14, back: 0.14, bothSides: true, hasFeet: false, projection: 0.28 };
      zone.addPiece(() =>
        mesh.within(placed([x, 0, z], [0, cx === ox ? 90 : 0, 0]), (it) => {
          it.within(placed([0, spring, 0]), () => archFrame(it, frame));
          it.surface("plaster", STONE_TINT).box([0, top - 0.08, 0], [length - 0.42, 0.16, 0.3]);
        }),
      );
    }
  }
}
