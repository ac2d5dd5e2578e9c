import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "./Body.ts";
import { skullPoint } from "./head.ts";
import { loft } from "./loft.ts";
import type { Swatch } from "./Skin.ts";

export interface Cap {
  paint: Swatch;
  /** Angle above the ears at which it ends at the forehead, in degrees. */
  front: number;
  /** Angle above the ears at which it ends at the temples, in degrees. */
  side: number;
  /** Angle above the ears at which it ends at the nape, in degrees. */
  back: number;
  /** Thickness as a share of the head's size. */
  thick?: number;
  /** Depth of the fringe's points, in degrees. */
  jags?: number;
  /** Number of the fringe's points on each side. */
  points?: number;
  /** Angle of the parting from the middle, in degrees. */
  parting?: number;
  /** Share by which every other column projects, for strands. */
  clumps?: number;
  columns?: number;
  bones?: readonly string[];
}

/** Adds hair, a hood or a helmet that fits the skull closely. */
export function addCap(body: Body, cap: Cap): void {
  const { thick = 0.1, jags = 0, points = 7, parting = 0, clumps = 0, columns = 24 } = cap;
  const edge = (around: number): number => {
    const turn = Math.abs(around - parting * Math.max(0, 1 - Math.abs(around) / 90));
    const [from, to, share] = turn < 90 ? [cap.front, cap.side, turn / 90] : [cap.side, cap.back, (turn - 90) / 90];
    const smooth = share * share * (3 - 2 * share);
    // Without points at the nape, which the camera sees from close by.
    return from + (to - from) * smooth + jags * Math.min(1, Math.max(0, (120 - turn) / 30)) * Math.abs(Math.sin((around / 180) * points * Math.PI));
  };
  body.add({
    columns,
    rows: 9,
    paint: cap.paint,
    bones: cap.bones ?? ["Bip001 Head"],
    at: (u, v) => {
      const around = (u - 0.5) * 360;
      const along = Math.min(1, v / 0.9);
      const out = v > 0.9 ? -0.05 : thick * (0.75 + 0.4 * Math.sin(along * Math.PI * 0.75));
      const clump = clumps * Math.cos(u * columns * Math.PI) * Math.min(1, along * 2);
      return skullPoint(body, around, 90 - along * (90 - edge(around)), out + clump, 0.12);
    },
  });
}

export interface Lock {
  paint: Swatch;
  /** Points from the root to the tip. */
  through: readonly Point[];
  wide: readonly number[];
  /** Thickness as a share of the width. */
  flat?: number;
  bones: readonly string[];
  columns?: number;
  rows?: number;
  front?: Point;
  /** Blunt instead of pointed. */
  blunt?: boolean;
}

/** Adds a tapering strand: a lock, plait, horn, ribbon, tail or claw. */
export function addLock(body: Body, lock: Lock): void {
  const { paint, through, wide, flat = 0.6, bones, columns = 6, rows = through.length * 2, front, blunt = false } = lock;
  const rings = through.map((at, i) => ({ at, wide: wide[i] ?? 0, deep: (wide[i] ?? 0) * flat }));
  const last = rings[rings.length - 1];
  if (blunt && last)
    rings.push({
      at: last.at.map((value, i) => value + (value - (through[through.length - 2]?.[i] ?? value)) * 0.06) as unknown as Point,
      wide: 0,
      deep: 0,
    });
  const first = rings[0];
  if (first) rings.unshift({ at: first.at, wide: 0, deep: 0 });
  body.add(loft({ columns, rows, paint, bones, rings, ...(front ? { front } : {}), flat: true }));
}

/** Adds an ellipsoid for buns, pompoms, eyes or beads. */
export function addBall(
  body: Body,
  paint: Swatch,
  at: Point,
  size: Point | number,
  bones: readonly string[],
  columns = 10,
  rows = 7,
): void {
  const [x, y, z] = typeof size === "number" ? [size, size, size] : size;
  body.add({
    columns,
    rows,
    paint,
    bones,
    flat: true,
    at: (u, v) => {
      const [a, b] = [(u - 0.5) * Math.PI * 2, v * Math.PI];
      return new Vector3(Math.sin(a) * Math.sin(b) * x, Math.cos(b) * y, Math.cos(a) * Math.sin(b) * z).add(new Vector3(...at));
    },
  });
}
