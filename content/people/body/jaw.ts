import { MathUtils, type Vector3 } from "three";
import type { Body, Sheet } from "./Body.ts";
import { bump, headSize } from "./head.ts";

const { lerp, smoothstep } = MathUtils;

type Follows = NonNullable<Sheet["follows"]>;

/** A mouth that is cut into a head. Heights run from 1, the crown, to −1, widths from 0 to 1, the head's side. */
export interface Mouth {
  at: number;
  /** Half of it. */
  wide: number;
  /** How much higher its corners are. */
  grin?: number;
}

/** How high the mouth's line runs there. */
export const mouthLine = ({ at, wide, grin = 0 }: Mouth, aside: number): number => at + grin * Math.min(1, aside / wide) ** 2;

/** A jaw takes nothing along that lies behind the ears. */
function aheadOn(body: Body): (point: Vector3) => number {
  const { middle, deep } = headSize(body);
  return (point) => smoothstep((point.z - middle.z) / deep, -0.3, 0.3);
}

const split = (share: number): ReturnType<Follows> => [
  ["Bip001 Head", 1 - share],
  ["Bip001 Jaw", share],
];

/** A painted mouth gapes: all below its middle goes down, and it grows. */
export function stretched(body: Body, mouth: number): Follows {
  const { middle, height } = headSize(body);
  const ahead = aheadOn(body);
  return (point) => split(ahead(point) * smoothstep(mouth - (point.y - middle.y) / (height * 0.5), -0.12, 0.2) * 0.7);
}

/** What moves in a hider's face: from the middle to the side, up, half width and height, and how much. */
const MIMICS = [
  // The corners of the mouth, the cheeks over them, and the outer ends of the brows.
  [0.36, -0.6, 0.15, 0.1, 0.95],
  [0.5, -0.4, 0.18, 0.1, 0.25],
  [0.62, 0.19, 0.22, 0.12, 0.6],
] as const;

/** People smile when their jaw's bone lifts, and look afraid when it sinks: their mouths stay as they are painted. */
export function mimics(body: Body): Follows {
  const { middle, height, wide } = headSize(body);
  const ahead = aheadOn(body);
  return (point) => {
    const [aside, up] = [Math.abs(point.x) / wide, (point.y - middle.y) / (height * 0.5)];
    return split(ahead(point) * Math.max(...MIMICS.map(([x, y, half, tall, share]) => share * bump(aside, up, x, y, half, tall))));
  };
}

/** Lips part between the corners of the mouth; beyond them the cheeks stretch. `isLower`: of the half below the cut. */
export function parted(body: Body, mouth: Mouth, isLower: boolean): Follows {
  const { middle, height, wide: half } = headSize(body);
  const { wide } = mouth;
  const ahead = aheadOn(body);
  return (point) => {
    const aside = Math.abs(point.x) / half;
    const below = mouthLine(mouth, aside) - (point.y - middle.y) / (height * 0.5);
    const cheek = 0.5 * (1 - smoothstep(aside, wide, wide + 0.45)) * smoothstep(below, -0.3, 0.02);
    const corner = smoothstep(aside, wide * 0.66, wide * 0.98);
    if (!isLower) return split(ahead(point) * corner * cheek);
    const chin = 1 - 0.6 * smoothstep(aside, wide, Math.max(1, wide + 0.2));
    return split(ahead(point) * lerp(chin, lerp(cheek, chin, smoothstep(below, 0, 0.3)), corner));
  };
}
