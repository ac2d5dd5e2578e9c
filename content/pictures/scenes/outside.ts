/*
 * Draws the outer parts of a castle into the mesh of the zone it is given. Each drawing function
 * first picks a surface and tint with `wear`, which holds for the shapes drawn after it, so moving
 * a shape above its `wear` call changes its look. Turned or tilted parts are drawn in local
 * coordinates inside `within`. Towers add their own windows through `litWindow`, while the other
 * parts are independent of each other. Uneven ground comes from passing `land` a height function,
 * for which `bumps` supplies the noise.
 */
import { placed } from "../../castle/CastleMesh.ts";
import { archway } from "../../castle/openings.ts";
import { dice, grain } from "../../castle/surfaces/noise.ts";
import type { SurfaceName } from "../../castle/surfaces/surfaces.ts";
import type { Zone } from "../../castle/Zone.ts";
import type { Point } from "../../gltf/MeshBuilder.ts";

/** Parts of the castle as it is seen from outside. */

const STONE = "#a09aa8";
const SLATE = "#4a4660";
const CANDLE = "#ffb45a";
const UP: Point = [0, 1, 0];

/** A window with iron bars. Stands on (x, y, z), seen from where z is greater; `bright`: 0 is dark. */
export function litWindow(zone: Zone, [x, y, z]: Point, width: number, height: number, turn = 0, bright = 1): void {
  const { mesh } = zone;
  // The extra half turn makes local -z point at the viewer. The pane at local 0.04 therefore lies
  // just behind the bars at 0, and it runs along local -x so that it faces outwards.
  const place = placed([x, y, z], [0, turn + 180, 0]);
  const pane = (): unknown => mesh.within(place, () => mesh.sheet([width / 2, 0, 0.04], [-1, 0, 0], UP, width, height));
  mesh.within(place, (it) => archway(it, width, height, -0.16, 0.2, false));
  if (bright > 0) {
    mesh.wear("plaster", CANDLE);
    zone.lit(pane);
  } else {
    mesh.wear("glass", "#20243c");
    pane();
  }
  mesh.wear("plain", "#1c1820").within(place, (it) => {
    // At least two columns and two rows, so even a tiny window gets one bar each way. A width of 1
    // gives round(2.5) = 3 columns, hence bars at -0.17 and 0.17.
    const columns = Math.max(2, Math.round(width / 0.4));
    const rows = Math.max(2, Math.round(height / 0.6));
    for (let i = 1; i < columns; i += 1) it.box([-width / 2 + (i / columns) * width, height / 2, 0], [0.05, height, 0.05]);
    for (let i = 1; i < rows; i += 1) it.box([0, (i / rows) * height, 0], [width, 0.05, 0.05]);
  });
}

/** Teeth along the top of a wall that runs along x. */
export function battlement(zone: Zone, x0: number, x1: number, y: number, z: number, thick = 0.8): void {
  // The spacing is stretched to fit a whole number of teeth: 10 m gives round(5.88) = 6 teeth,
  // 1.67 m apart and 0.97 m wide. A run under 0.85 m gets none, only the ledge below.
  const count = Math.round((x1 - x0) / 1.7);
  const step = (x1 - x0) / count;
  zone.mesh.wear("ashlar", STONE);
  for (let i = 0; i < count; i += 1) zone.mesh.box([x0 + (i + 0.5) * step, y + 0.55, z], [step * 0.58, 1.1, thick], "-y");
  // The ledge is flush with the teeth at the back and juts out 0.3 m towards +z.
  zone.mesh.box([(x0 + x1) / 2, y - 0.15, z + 0.15], [x1 - x0, 0.3, thick + 0.3]);
}

export interface Tower {
  at: readonly [number, number];
  /**
   * Distance from the axis to the middle of a flat side; the corners lie slightly further out.
   */
  radius: number;
  /** Heights of its foot, of its wall and of its roof; without a roof it has teeth. */
  foot?: number;
  height: number;
  roof?: number;
  sides?: number;
  surface?: SurfaceName;
  /**
   * Heights of the windows' lower edges, counted from `foot`.
   */
  windows?: readonly number[];
}

/** A round tower, with small windows at some heights on the side from which one looks. */
export function tower(zone: Zone, { at: [x, z], radius, foot = 0, height, roof, sides = 18, surface = "ashlar", windows = [] }: Tower): void {
  const { mesh } = zone;
  // Side length of a polygon drawn around the circle: radius 2.6 with 18 sides gives 2 * 2.6 *
  // tan(10°) = 0.92.
  const wide = 2 * radius * Math.tan(Math.PI / sides);
  const ring = (from: number, tall: number, reach: number, wear: SurfaceName, tint: string): void => {
    mesh.wear(wear, tint);
    const side = 2 * reach * Math.tan(Math.PI / sides);
    for (let i = 0; i < sides; i += 1) {
      // The offset i * side continues the texture from one side to the next instead of restarting
      // it at each corner.
      mesh.within(placed([x, from, z], [0, (i / sides) * 360, 0]), () => mesh.sheet([-side / 2, 0, reach], [1, 0, 0], UP, side, tall, [i * side, from]));
    }
  };
  ring(foot, height, radius, surface, STONE);
  ring(foot + height - 0.9, 0.9, radius + 0.35, surface, STONE);
  // Slants outwards from the wall to the wider band above, closing the gap under its 0.35 m
  // overhang.
  mesh.wear("ashlar", "#6a6474").within(placed([x, foot + height - 0.9, z]), (it) => it.lathe([[radius, -0.5], [radius + 0.35, 0]], sides));
  if (roof) {
    const edge = radius + 0.75;
    mesh.wear("brick", SLATE);
    for (let i = 0; i < sides; i += 1) {
      const [a, b] = [(i / sides) * Math.PI * 2, ((i + 1) / sides) * Math.PI * 2];
      // `share` runs from 1 at the eaves to 0 at the tip. The power 1.15 makes the roof sag
      // inwards a little: halfway in, it has reached 0.45 of its height, not 0.5.
      const at = (angle: number, share: number): Point => [x + Math.sin(angle) * edge * share, foot + height + roof * (1 - share) ** 1.15 - 0.1, z + Math.cos(angle) * edge * share];
      for (let step = 0; step < 5; step += 1) {
        const [low, high] = [1 - step / 5, 1 - (step + 1) / 5];
        // The last step ends at share 0, where both upper corners would coincide, so it is a
        // triangle.
        if (high > 0) mesh.face(at(a, low), at(b, low), at(b, high), at(a, high));
        else mesh.face(at(a, low), at(b, low), at(a, 0));
      }
    }
    mesh.wear("plain", "#6a5a3a").tube([[x, foot + height + roof - 0.3, z], [x, foot + height + roof + 1.4, z]], [0.06, 0.02], 5);
  } else {
    mesh.wear("ashlar", STONE);
    // A tooth stands on every other side, so `sides` should be even; with an odd number the first
    // and last teeth would be neighbours.
    for (let i = 0; i < sides; i += 2) mesh.within(placed([x, foot + height, z], [0, (i / sides) * 360, 0]), (it) => it.box([0, 0.5, radius + 0.1], [wide * 1.05, 1, 0.5], "-y"));
    mesh.within(placed([x, foot + height - 0.1, z]), (it) => it.lathe([[radius + 0.2, 0], [0, 0.01]], sides));
  }
  windows.forEach((y, i) => {
    // With `dice` between 0 and 1, windows swing up to 25 degrees either way from +z. The same
    // angle moves and turns the window, so it stays flat against the wall.
    const turn = (dice(Math.round(x * 7), i, 3) - 0.5) * 50;
    const angle = (turn * Math.PI) / 180;
    litWindow(zone, [x + Math.sin(angle) * (radius + 0.1), foot + y, z + Math.cos(angle) * (radius + 0.1)], radius * 0.28, radius * 0.62, turn, dice(i, Math.round(x), 5) > 0.3 ? 1 : 0);
  });
}

/** A gabled house whose long side runs along x. */
export function house(zone: Zone, [x0, z0, x1, z1]: readonly [number, number, number, number], foot: number, height: number, roof: number, surface: SurfaceName = "ashlar"): void {
  const { mesh } = zone;
  const middle = (z0 + z1) / 2;
  mesh.wear(surface, STONE).box([(x0 + x1) / 2, foot + height / 2, middle], [x1 - x0, height, z1 - z0], "-y+y");
  for (const [x, side] of [[x0, -1], [x1, 1]] as const) {
    // The corners swap with the end of the house so that both gables face outwards.
    const [a, b]: [Point, Point] = [[x, foot + height, side > 0 ? z1 : z0], [x, foot + height, side > 0 ? z0 : z1]];
    mesh.face(a, b, [x, foot + height + roof, middle]);
  }
  const slope = Math.hypot(roof, (z1 - z0) / 2 + 0.5);
  const up = (side: number): Point => [0, roof / slope, (-side * ((z1 - z0) / 2)) / slope];
  mesh.wear("brick", SLATE);
  mesh.sheet([x0 - 0.4, foot + height - 0.2, z1 + 0.4], [1, 0, 0], up(1), x1 - x0 + 0.8, slope);
  mesh.sheet([x1 + 0.4, foot + height - 0.2, z0 - 0.4], [-1, 0, 0], up(-1), x1 - x0 + 0.8, slope);
}

/** Uneven ground. `height` gives metres for a place. */
export function land(zone: Zone, [x0, z0, x1, z1]: readonly [number, number, number, number], step: number, height: (x: number, z: number) => number, tint = "#8a8494"): void {
  const { mesh } = zone;
  mesh.wear("earth", tint);
  const at = (x: number, z: number): Point => [x, height(x, z), z];
  for (let x = x0; x < x1; x += step) {
    // Neighbouring cells share corners only if `height` gives the same result for the same place.
    for (let z = z0; z < z1; z += step) mesh.face(at(x, z + step), at(x + step, z + step), at(x + step, z), at(x, z));
  }
}

/**
 * Adding 100 keeps the remainder positive for negative places: x = -30 with size 150 gives 99.8,
 * hence 0.8. The pattern repeats every `size` metres.
 */
export const bumps = (x: number, z: number, size: number, tall: number): number => (grain((x / size + 100) % 1, (z / size + 100) % 1, 5, 12, 4) - 0.5) * tall;

/** A stone or a cross over a grave. */
export function grave(zone: Zone, [x, y, z]: Point, kind: number): void {
  zone.mesh.wear("rubble", "#a8a2b4").within(placed([x, y - 0.1, z], [dice(Math.round(x * 9), kind) * 12 - 6, dice(kind, Math.round(z * 9)) * 40 - 20, dice(kind, Math.round(x)) * 16 - 8]), (it) => {
    if (kind % 3 === 0) it.box([0, 0.7, 0], [0.2, 1.4, 0.16], "-y").box([0, 0.95, 0], [0.8, 0.2, 0.16]);
    else {
      it.box([0, 0.4, 0], [0.8, 0.8, 0.2], "-y");
      // A cylinder laid on its side at the top edge of the slab; its upper half shows as a round
      // head that ends at 1.2 m.
      it.within(placed([0, 0.8, 0], [90, 0, 0]), (top) => top.within(placed([0, -0.1, 0]), (round) => round.cylinder(0.4, 0.2, 14)));
    }
  });
}
