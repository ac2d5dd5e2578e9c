import { MathUtils, type Vector3 } from "three";
import type { Body, Sheet } from "./Body.ts";
import { gaussian, headSize } from "./head.ts";

const { lerp, smoothstep } = MathUtils;

type Weights = NonNullable<Sheet["weights"]>;

/**
 * The line of a mouth that opens. Heights run from 1 at the crown to −1, widths from 0 to 1 at the side of the head.
 */
export interface Mouth {
  at: number;
  /** Half width. */
  wide: number;
  /** Height of the corners above the middle. */
  grin?: number;
}

/** Height of the mouth's line at a distance from the middle. */
export const mouthLine = ({ at, wide, grin = 0 }: Mouth, aside: number): number => at + grin * Math.min(1, aside / wide) ** 2;

/** Returns weights that exclude the part of the head behind the ears. */
function frontWeight(body: Body): (point: Vector3) => number {
  const { middle, deep } = headSize(body);
  return (point) => smoothstep((point.z - middle.z) / deep, -0.3, 0.3);
}

const jawWeights = (share: number): ReturnType<Weights> => [
  ["Bip001 Head", 1 - share],
  ["Bip001 Jaw", share],
];

/** Skin weights for a painted mouth: the area below its middle moves down with the jaw, and the mouth stretches. */
export function paintedMouthWeights(body: Body, mouth: number): Weights {
  const { middle, height } = headSize(body);
  const ahead = frontWeight(body);
  return (point) => jawWeights(ahead(point) * smoothstep(mouth - (point.y - middle.y) / (height * 0.5), -0.12, 0.2) * 0.7);
}

/** Areas of a hider's face that move: x, y, half width, half height and weight. */
const MOVING_AREAS = [
  // Corners of the mouth, cheeks, and outer ends of the brows.
  [0.36, -0.6, 0.15, 0.1, 0.95],
  [0.5, -0.4, 0.18, 0.1, 0.25],
  [0.62, 0.19, 0.22, 0.12, 0.6],
] as const;

/**
 * Skin weights for a hider's face. It smiles when the jaw bone rises, and looks afraid when it sinks; the mouth stays
 * painted.
 */
export function faceWeights(body: Body): Weights {
  const { middle, height, wide } = headSize(body);
  const ahead = frontWeight(body);
  return (point) => {
    const [aside, up] = [Math.abs(point.x) / wide, (point.y - middle.y) / (height * 0.5)];
    return jawWeights(ahead(point) * Math.max(...MOVING_AREAS.map(([x, y, half, tall, share]) => share * gaussian(aside, up, x, y, half, tall))));
  };
}

/**
 * Skin weights for a mouth that opens: the lips part between its corners, and the cheeks stretch. `isLower`: for the
 * half below the mouth.
 */
export function openMouthWeights(body: Body, mouth: Mouth, isLower: boolean): Weights {
  const { middle, height, wide: half } = headSize(body);
  const { wide } = mouth;
  const ahead = frontWeight(body);
  return (point) => {
    const aside = Math.abs(point.x) / half;
    const below = mouthLine(mouth, aside) - (point.y - middle.y) / (height * 0.5);
    const cheek = 0.5 * (1 - smoothstep(aside, wide, wide + 0.45)) * smoothstep(below, -0.3, 0.02);
    const corner = smoothstep(aside, wide * 0.66, wide * 0.98);
    if (!isLower) return jawWeights(ahead(point) * corner * cheek);
    const chin = 1 - 0.6 * smoothstep(aside, wide, Math.max(1, wide + 0.2));
    return jawWeights(ahead(point) * lerp(chin, lerp(cheek, chin, smoothstep(below, 0, 0.3)), corner));
  };
}
