import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "./Body.ts";
import { headSize } from "./head.ts";
import { loft } from "./loft.ts";
import type { Swatch } from "./Skin.ts";

/** Inner radius of a brim as a share of the head's height. */
const BRIM_START = 0.46;
/** How much a brim bends up at the sides, and down in front and behind. */
const BRIM_BEND = 0.32;

export interface Hat {
  paint: Swatch;
  /**
   * Profile from the top to the brim: height above the middle of the head and radius, as shares of the head's height.
   */
  profile: readonly (readonly [up: number, wide: number])[];
  /** Depth of the brim's waves, as a share of the radius. */
  waves?: number;
  /** Number of the brim's waves. */
  folds?: number;
  /** Offset of the top, as shares. */
  lean?: readonly [side: number, ahead: number];
  bones?: readonly string[];
  columns?: number;
}

/** Adds a surface of revolution round the head: a hat, helmet, veil or ruff. */
export function addHat(body: Body, hat: Hat): void {
  const { height, middle } = headSize(body);
  const { waves = 0, folds = 5, lean = [0, 0], bones = ["Bip001 Head"], columns = 20 } = hat;
  const [top] = hat.profile;
  const last = hat.profile[hat.profile.length - 1];
  if (!top || !last) return;
  const rings = hat.profile.map(([up, wide]) => {
    const share = (up - last[0]) / (top[0] - last[0] || 1);
    const at: Point = [lean[0] * height * share ** 2, middle.y + up * height, middle.z + lean[1] * height * share ** 2];
    return { at, wide: wide * height, deep: wide * height * 1.06 };
  });
  const sheet = loft({
    columns,
    rows: rings.length - 1,
    paint: hat.paint,
    bones,
    rings,
    straight: true,
    shape: (u, v) => 1 + waves * v ** 3 * Math.cos(u * Math.PI * 2 * folds),
  });
  body.add({
    ...sheet,
    at: (u, v) => {
      const point = sheet.at(u, v);
      // The bend keeps a level brim from looking like a line through the head from afar.
      const brim = Math.max(0, Math.hypot(point.x, point.z - middle.z) / height - BRIM_START);
      point.y += BRIM_BEND * height * brim * Math.cos(u * Math.PI * 4 + Math.PI);
      return point;
    },
  });
}

/** Adds a ring with a round section: a fur trim, collar, belt or chain of beads. */
export function addRoll(
  body: Body,
  paint: Swatch,
  centre: Point,
  radii: readonly [wide: number, deep: number],
  thick: number,
  bones: readonly string[],
  more: { tilt?: number; tall?: number; columns?: number; bumps?: number } = {},
): void {
  const { tilt = 0, tall = 1, columns = 20, bumps = 0 } = more;
  body.add({
    columns,
    rows: 5,
    paint,
    bones,
    flat: true,
    at: (u, v) => {
      const [round, tube] = [(u - 0.5) * Math.PI * 2, v * Math.PI * 2];
      const fat = thick * (1 + bumps * Math.sin(round * 9 + Math.sin(tube)));
      const out = Math.cos(tube) * fat;
      return new Vector3(
        Math.sin(round) * (radii[0] + out),
        Math.sin(tube) * fat * tall - Math.cos(round) * tilt,
        Math.cos(round) * (radii[1] + out),
      ).add(new Vector3(...centre));
    },
  });
}
