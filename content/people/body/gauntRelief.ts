import { MathUtils } from "three";
import { FACE_WIDTH } from "./head.ts";
import type { Relief } from "./shadeRelief.ts";

/** Features of a gaunt face, mostly factors whose usual value is 1. */
export interface Skull {
  brow?: number;
  cheeks?: number;
  /** Depth of the cheeks. */
  hollow?: number;
  nose?: number;
  /** Curve of the nose's bridge. */
  hook?: number;
  chin?: number;
  /** How far eyeballs bulge below closed lids. */
  shut?: number;
  /** Depth of the wrinkles. */
  wrinkles?: number;
  /** Height of the mouth. */
  mouth?: number;
}

const hill = (distance: number, wide: number): number => Math.exp(-((distance / wide) ** 2));
const mound = (x: number, y: number, cx: number, cy: number, wide: number, tall: number): number => hill(x - cx, wide) * hill(y - cy, tall);
/** A ledge with a soft slope above and a steep one below. */
const ledge = (y: number, at: number, above: number, below: number): number => hill(y - at, y > at ? above : below);

type Stroke = readonly [ax: number, ay: number, bx: number, by: number];

/** Falloff round a line between two points: 1 on the line. */
function crease(x: number, y: number, [ax, ay, bx, by]: Stroke, wide: number): number {
  const [dx, dy] = [bx - ax, by - ay];
  const share = MathUtils.clamp(((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy), 0, 1);
  return hill(Math.hypot(x - ax - dx * share, y - ay - dy * share), wide) * (0.35 + 0.65 * Math.sin(Math.PI * (0.1 + 0.8 * share)));
}

/** Wrinkles in one half of the face: beside the mouth, below the eye, across the brow and the cheek. */
const FURROWS: readonly (readonly [depth: number, wide: number, stroke: Stroke])[] = [
  [0.016, 0.03, [0.2, -0.3, 0.42, -0.66]],
  [0.01, 0.022, [0.42, -0.66, 0.36, -0.84]],
  [0.009, 0.02, [0.2, -0.17, 0.52, -0.24]],
  [0.006, 0.016, [0.26, -0.23, 0.5, -0.31]],
  [0.01, 0.02, [0.075, 0.08, 0.06, 0.36]],
  [0.006, 0.018, [0.17, 0.2, 0.13, 0.4]],
  [0.007, 0.02, [0, 0.44, 0.6, 0.4]],
  [0.006, 0.02, [0, 0.56, 0.5, 0.53]],
  [0.005, 0.02, [0, 0.68, 0.36, 0.66]],
  [0.007, 0.016, [0.66, -0.02, 0.84, 0.06]],
  [0.007, 0.016, [0.66, -0.07, 0.85, -0.08]],
  [0.006, 0.016, [0.64, -0.12, 0.82, -0.2]],
  [0.007, 0.018, [0.5, -0.46, 0.54, -0.74]],
  [0.006, 0.018, [0.62, -0.36, 0.66, -0.62]],
];

/**
 * Depth of a gaunt face's front as a share of the head's height: heavy brows, deep sockets, cheekbones and hollow
 * cheeks. `side` runs from 0 and `y` from −1 to 1.
 */
export function gauntRelief({ brow = 1, cheeks = 1, hollow = 1, nose = 1, hook = 1, chin = 1, shut = 0, mouth = -0.6 }: Skull): (side: number, y: number) => number {
  const along = (y: number): number => MathUtils.clamp((0.1 - y) / 0.42, 0, 1);
  const back = (y: number): number => (y > -0.32 ? along(y) ** 0.8 * (0.85 + 0.15 * along(y)) + 0.22 * hook * hill(y + 0.06, 0.1) : hill(y + 0.32, 0.07));
  return (side, y) =>
    0.05 * brow * ledge(y, 0.1 + 0.2 * side, 0.2, 0.06) * hill(side - 0.34, 0.36) -
    0.085 * mound(side, y, 0.41, -0.06, 0.2, 0.13) +
    0.05 * shut * mound(side, y, 0.41, -0.07, 0.15, 0.1) +
    0.105 * nose * back(y) * hill(side, 0.075 + 0.05 * along(y)) +
    0.03 * nose * mound(side, y, 0.15, -0.3, 0.065, 0.06) +
    0.045 * cheeks * ledge(y, -0.3 + 0.28 * side, 0.13, 0.08) * hill(side - 0.62, 0.26) -
    0.075 * hollow * mound(side, y, 0.6, -0.52, 0.2, 0.17) -
    0.035 * hollow * mound(side, y, 0.86, 0.3, 0.2, 0.22) +
    0.03 * mound(side, y, 0, mouth, 0.3, 0.13) +
    0.05 * chin * mound(side, y, 0, -0.88, 0.2, 0.12) +
    0.02 * chin * mound(side, y, 0.5, -0.84, 0.2, 0.1);
}

/**
 * The relief for the picture of the face, with wrinkles that are too fine for the mesh. `wide`: half width of the head
 * as a share of its height.
 */
export function gauntSkin(skull: Skull, wide: number): Relief {
  const bones = gauntRelief(skull);
  const { wrinkles = 1 } = skull;
  return (px, py) => {
    const [side, y] = [Math.abs(px - 0.5) * FACE_WIDTH, 1 - 2 * py];
    const lines = FURROWS.reduce((sum, [depth, width, stroke]) => sum - depth * crease(side, y, stroke, width), 0);
    return (bones(side, y) + lines * wrinkles) / (wide * FACE_WIDTH);
  };
}
