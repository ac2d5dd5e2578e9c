/*
 * Builds a tower as a prism with many flat sides, from the foot up: the wall, a wider parapet,
 * then a roof or merlons, and last the windows. `tower` hands the wall's upper end to `addRoof` or
 * `addMerlons` as a `Top`, so that both use the same centre and number of sides as the wall.
 * Chance values come from the tower's x and the window's index, so no random state is kept between
 * calls.
 */
import { placed } from "../../../gltf/placed.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { randomAt } from "../../../noise.ts";
import type { SurfaceName } from "../../../castle/surfaces/surfaces.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { UP } from "../../../gltf/up.ts";
import { litWindow } from "./litWindow.ts";

const STONE = "#a09aa8";
const SLATE = "#4a4660";

export interface Tower {
  at: readonly [number, number];
  radius: number;
  /** Height of its foot, in metres. */
  foot?: number;
  /** Height of its wall, in metres. */
  height: number;
  /** Height of its roof, in metres. A tower without one has merlons. */
  roof?: number;
  sides?: number;
  surface?: SurfaceName;
  /**
   * Heights of the windows' sills above the foot, in metres.
   */
  windows?: readonly number[];
}

/** The upper end of the wall: its centre, radius and number of sides. */
interface Top {
  at: Point;
  radius: number;
  sides: number;
}

/** A pointed slate roof with a spike. */
function addRoof(mesh: Zone["mesh"], { at: [x, y, z], radius, sides }: Top, tall: number): void {
  const edge = radius + 0.75;
  // A point on the roof: `share` is 1 at the eaves and 0 at the tip. The exponent makes the slope
  // slightly hollow: on a roof 7 m tall, share 0.8 lies about 1.1 m up instead of 1.4, before the
  // drop of 0.1 that lets the eaves overlap the wall.
  const on = (side: number, share: number): Point => {
    const angle = (side / sides) * Math.PI * 2;
    return [x + Math.sin(angle) * edge * share, y + tall * (1 - share) ** 1.15 - 0.1, z + Math.cos(angle) * edge * share];
  };
  mesh.surface("brick", SLATE);
  for (let i = 0; i < sides; i += 1) {
    for (let step = 0; step < 5; step += 1) {
      const [low, high] = [1 - step / 5, 1 - (step + 1) / 5];
      // In the last step `high` is 0 and the upper corners coincide, so a triangle takes the place
      // of the quad.
      if (high > 0) mesh.face(on(i, low), on(i + 1, low), on(i + 1, high), on(i, high));
      else mesh.face(on(i, low), on(i + 1, low), on(i, 0));
    }
  }
  mesh.surface("plain", "#6a5a3a").tube([[x, y + tall - 0.3, z], [x, y + tall + 1.4, z]], [0.06, 0.02], 5);
}

function addMerlons(mesh: Zone["mesh"], { at: [x, y, z], radius, sides }: Top): void {
  const wide = 2 * radius * Math.tan(Math.PI / sides);
  mesh.surface("ashlar", STONE);
  // Every second side has a merlon. An even number of sides keeps the gaps regular; with an odd
  // one, the first and last merlons would be neighbours.
  for (let i = 0; i < sides; i += 2) {
    mesh.within(placed([x, y, z], [0, (i / sides) * 360, 0]), (it) => it.box([0, 0.5, radius + 0.1], [wide * 1.05, 1, 0.5], "-y"));
  }
  mesh.within(placed([x, y - 0.1, z]), (it) => it.lathe([[radius + 0.2, 0], [0, 0.01]], sides));
}

/** A round tower with small windows that face the camera. */
export function tower(
  zone: Zone,
  { at: [x, z], radius, foot = 0, height, roof, sides = 18, surface = "ashlar", windows = [] }: Tower,
): void {
  const { mesh } = zone;
  const ring = (from: number, tall: number, reach: number): void => {
    // Width of a flat side whose middle is `reach` from the axis, so that neighbours meet at the
    // corners. With 18 sides and a reach of 3.2 m it is about 1.13 m.
    const side = 2 * reach * Math.tan(Math.PI / sides);
    mesh.surface(surface, STONE);
    for (let i = 0; i < sides; i += 1) {
      mesh.within(placed([x, from, z], [0, (i / sides) * 360, 0]), () =>
        mesh.sheet([-side / 2, 0, reach], [1, 0, 0], UP, side, tall, [i * side, from]),
      );
    }
  };
  ring(foot, height, radius);
  ring(foot + height - 0.9, 0.9, radius + 0.35);
  // A sloping ledge that closes the gap of 0.35 m between the wall and the wider parapet from
  // below.
  mesh.surface("ashlar", "#6a6474").within(placed([x, foot + height - 0.9, z]), (it) => it.lathe([[radius, -0.5], [radius + 0.35, 0]], sides));
  const top: Top = { at: [x, foot + height, z], radius, sides };
  // A roof of height 0 counts as none and gives merlons.
  if (roof) addRoof(mesh, top, roof);
  else addMerlons(mesh, top);
  windows.forEach((y, i) => {
    const turn = (randomAt(Math.round(x * 7), i, 3) - 0.5) * 50;
    const angle = (turn * Math.PI) / 180;
    // The extra 0.1 m clears the corners of the prism, which stick out about 0.05 m beyond a
    // radius of 3.2 m with 18 sides.
    const place: Point = [x + Math.sin(angle) * (radius + 0.1), foot + y, z + Math.cos(angle) * (radius + 0.1)];
    litWindow(zone, place, radius * 0.28, radius * 0.62, turn, randomAt(i, Math.round(x), 5) > 0.3 ? 1 : 0);
  });
}
