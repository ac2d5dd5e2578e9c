import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Limb } from "../rig/Rig.ts";
import type { Body } from "./Body.ts";
import { addLock } from "./hair.ts";
import { PALM_SHARE } from "./knuckles.ts";
import { loft, type Ring } from "./loft.ts";
import type { Swatch } from "./Skin.ts";

export const SIDES = [
  ["L", 1],
  ["R", -1],
] as const;
export type Side = "L" | "R";

const mix = (a: Vector3, b: Vector3, share: number): Point => a.clone().lerp(b, share).toArray();

/** Positions of a limb's cross-sections, denser round the joint at 0.5. */
const SECTION_PLACES = [0, 0.15, 0.3, 0.42, 0.5, 0.58, 0.7, 0.85, 1];

/** Factors on a leg's radius at each of the cross-sections, for calf and ankle. */
const LEG_SHAPE = [1, 1.02, 1, 0.97, 0.96, 1.02, 1.1, 0.94, 0.94];

/**
 * A muscle or bone that projects: its position along the limb, and how far it projects to the front as a share of the
 * radius.
 */
type Swell = readonly [at: number, ahead: number];

/** Cross-sections of a limb. `widths`: radii at 0, 0.25, 0.5, 0.75 and 1. */
function limbRings({ upper, lower, end }: Limb, widths: readonly number[], to: number, swells: readonly Swell[], form: readonly number[] = []): Ring[] {
  return SECTION_PLACES.filter((stop) => stop <= to + 0.01).map((stop, i) => {
    const place = Math.min(3, Math.floor(stop * 4));
    const [a = 0.04, b = 0.04] = widths.slice(place, place + 2);
    const wide = (a + (b - a) * (stop * 4 - place)) * (form[i] ?? 1);
    const [x, y, z] = stop <= 0.5 ? mix(upper.at, lower.at, stop * 2) : mix(lower.at, end.at, stop * 2 - 1);
    const ahead = swells.reduce((sum, [at, out]) => sum + out * Math.exp(-(((stop - at) / 0.09) ** 2)), 0);
    return { at: [x, y, z + ahead * wide], wide: wide * (1 - Math.abs(ahead) * 0.12), deep: wide * (1 + Math.abs(ahead) * 0.4) };
  });
}

/** Closes the end of a limb or sleeve on its inside. */
function endCap(rings: readonly Ring[], towards: Vector3): Ring[] {
  const last = rings[rings.length - 1];
  if (!last) return [];
  return [0.4, 0.1].map((share, i) => ({ at: mix(new Vector3(...last.at), towards, 0.02 + i * 0.04), wide: last.wide * share }));
}

/**
 * Adds an arm or a sleeve. `widths`: radii at the shoulder, the upper arm, the elbow, the forearm and the wrist; `to`:
 * where a sleeve ends (0.5 is the elbow); `from`: where a bare arm begins inside it.
 */
export function addArm(body: Body, side: Side, paint: Swatch, widths: readonly number[], to = 1, from = 0): void {
  const arm = body.rig.arm(side);
  const { upper, lower, end } = arm;
  const clavicle = `Bip001 ${side} Clavicle`;
  const swells = [
    [0.26, 0.14],
    [0.5, -0.2],
    [0.66, 0.12],
  ] as const;
  const rings = limbRings(arm, widths, to, swells).slice(SECTION_PLACES.findLastIndex((stop) => stop <= from));
  // The shoulder ends inside the trunk.
  const inner = body.rig.bone(clavicle).at;
  const [wide = 0.04] = widths;
  const over = [
    [0.75, 0.05, 0],
    [0.52, 0.12, 0.6],
    [0.34, 0.14, 0.86],
    [0.16, 0.08, 0.98],
  ] as const;
  const shoulder = over.map(([share, lift, grow]): Ring => {
    const [x, y, z] = mix(upper.at, inner, share);
    return { at: [x, y + wide * lift, z], wide: wide * grow };
  });
  const all = [...(from > 0 ? [] : shoulder), ...rings, ...endCap(rings, upper.at)];
  body.add(
    loft({
      columns: 10,
      rows: all.length - 1,
      paint,
      rings: all,
      bones: [clavicle, upper.name, lower.name, ...(to > 0.9 ? [end.name] : [])],
    }),
  );
}

/**
 * Adds a leg. `widths`: radii at the hip, the thigh, the knee, the calf and the ankle. With 0.085 or more at the hip, a
 * hider's legs touch, as trousers need it.
 */
export function addLeg(body: Body, side: Side, paint: Swatch, widths: readonly number[]): void {
  const leg = body.rig.leg(side);
  const { upper, lower, end } = leg;
  const bones = ["Bip001 Pelvis", upper.name, lower.name, end.name];
  const muscles = [
    [0.22, 0.12],
    [0.5, 0.14],
    [0.68, -0.34],
  ] as const;
  const rings = limbRings(leg, widths, 1, muscles, LEG_SHAPE);
  const [top] = rings;
  if (!top) return;
  // The hip ends inside the trunk.
  const [x, y, z] = top.at;
  const over = [
    [0.55, 1.05, 0],
    [0.62, 0.95, 0.45],
    [0.82, 0.5, 0.86],
  ] as const;
  const hip = over.map(([inwards, up, grow]): Ring => ({ at: [x * inwards, y + top.wide * up, z], wide: top.wide * grow }));
  const all = [...hip, ...rings, ...endCap(rings, upper.at)];
  body.add(loft({ columns: 10, rows: all.length - 1, lead: hip.length, paint, rings: all, bones }));
}

const halfway = (a: Point, b: Point): Point => mix(new Vector3(...a), new Vector3(...b), 0.5);

export interface Hand {
  paint: Swatch;
  /** Half width of the palm. */
  size: number;
  /** Length of the fingers in relation to the palm. */
  fingers?: number;
  /** Swatch of the claws, if it has any. */
  claws?: Swatch;
  /** With thick joints and spread fingers. */
  bony?: boolean;
  /** With fingers that are always closed round something. */
  isClosed?: boolean;
}

export function addHand(body: Body, side: Side, hand: Hand): void {
  const { size, paint, fingers = 1, claws, bony = false, isClosed = false } = hand;
  const apart = bony ? 1.3 : 1.12;
  const { at, tip, name } = body.rig.arm(side).end;
  const along = tip.clone().sub(at).normalize();
  const inner = new Vector3(side === "L" ? -1 : 1, 0, 0);
  const palm = inner.clone().addScaledVector(along, -inner.dot(along)).normalize();
  const forward = new Vector3(0, 0, 1);
  const point = (down: number, ahead: number, inwards: number): Point =>
    at
      .clone()
      .addScaledVector(along, down * size)
      .addScaledVector(forward, ahead * size)
      .addScaledVector(palm, inwards * size)
      .toArray();
  const bones = [name];
  body.add(
    loft({
      columns: 8,
      rows: 6,
      paint,
      bones,
      flat: true,
      ...(bony && { uvAt: (u, v) => [u, v * PALM_SHARE] }),
      rings: [
        { at: point(-0.3, 0, 0), wide: size * 0.5, deep: size * 0.6 },
        { at: point(0.5, 0, 0), wide: size * 0.5, deep: size * 0.85 },
        { at: point(1.6, 0, 0.05), wide: size * 0.42, deep: size * 0.98 },
        { at: point(2.1, 0, 0.12), wide: 0, deep: 0 },
      ],
    }),
  );
  const bending = [name, `Bip001 ${side} Finger0`, `Bip001 ${side} Finger1`];
  const finger = (base: Point, middle: Point, end: Point, wide: number, bones: readonly string[]): void => {
    addLock(body, {
      paint,
      bones,
      ...(bony
        ? {
            through: [base, halfway(base, middle), middle, halfway(middle, end), end],
            wide: [1.1, 0.8, 1.02, 0.74, claws ? 0.7 : 0.6].map((share) => share * wide),
            rows: 8,
          }
        : { through: [base, middle, end], wide: [wide, wide * 0.92, wide * (claws ? 0.7 : 0.6)], rows: 4 }),
      flat: 1,
      columns: 5,
      blunt: true,
    });
    if (!claws) return;
    const direction = new Vector3(...end).sub(new Vector3(...middle));
    const nail = new Vector3(...end)
      .addScaledVector(direction, 0.8)
      .addScaledVector(palm, size * 0.35)
      .toArray();
    addLock(body, {
      paint: claws,
      bones,
      through: [end, mix(new Vector3(...end), new Vector3(...nail), 0.5), nail],
      wide: [wide * 0.72, wide * 0.5, 0],
      flat: 1,
      columns: 4,
      rows: 3,
    });
  };
  for (const [i, length] of [0.92, 1.08, 1, 0.78].entries()) {
    const ahead = 0.72 - i * 0.48;
    const reach = 1.7 + length * fingers * 0.75;
    if (isClosed) {
      finger(point(1.6, ahead, 0.05), point(1.8 + length * 0.7, ahead, 1.2), point(1.5 - length * 0.3, ahead, 1.5), size * 0.25, bones);
      continue;
    }
    finger(
      point(1.6, ahead, 0.05),
      point(reach, ahead * apart, 0.16),
      point(reach + length * fingers * 0.7, ahead * (apart - 0.02), 0.4),
      size * 0.25,
      bending,
    );
  }
  const thumb = point(0.5, 0.6, 0.1);
  if (isClosed) finger(thumb, point(1.1, 1.3, 0.9), point(2, 1.15, 1.5), size * 0.27, bones);
  else finger(thumb, point(1.05, 1.25, 0.35), point(1.05 + 0.65 * fingers, 1.4, 0.62), size * 0.27, bones);
}

/**
 * Returns points in the right hand, by metres from the wrist towards the fingers and metres ahead of the body's middle.
 */
export function rightHand(body: Body): (down: number, ahead: number) => Point {
  const { at, tip } = body.rig.bone("Bip001 R Hand");
  const along = tip.clone().sub(at).normalize();
  return (down, ahead) => [at.x + along.x * down, at.y + along.y * down, ahead];
}

export interface Foot {
  paint: Swatch;
  /** Swatch of a sole that projects below the shoe. */
  sole?: Swatch;
  /** Half width. */
  size: number;
  /** Length in relation to the skeleton's foot. */
  long?: number;
  /** Height of the shaft above the ankle. */
  shaft?: number;
  shaftWidth?: number;
  /** Height of the heel in metres. */
  heel?: number;
  /** Curl of the toe, for jesters' shoes. */
  curl?: number;
}

export function addFoot(body: Body, side: Side, foot: Foot): void {
  const { size, paint, sole, long = 1, shaft = 0.03, shaftWidth = size * 0.9, heel = 0, curl = 0 } = foot;
  const { end, lower } = body.rig.leg(side);
  const toes = body.rig.bone(`Bip001 ${side} Toe0`);
  const [x, y, z] = end.at.toArray();
  const reach = (toes.tip.z - z) * long;
  const bones = [lower.name, end.name, toes.name];
  const ring = (height: number, ahead: number, wide: number, high: number): Ring => ({ at: [x, height, z + ahead], wide, deep: high });
  const lying = { columns: 9, bones, front: [0, 1, 0] } as const;
  // From the heel to the tip along z, with a flat sole.
  body.add(
    loft({
      ...lying,
      rows: 10,
      paint,
      square: 2.4,
      rings: [
        ring(y * 0.46, -size * 1.12, 0, 0),
        ring(y * 0.52 + heel * 0.2, -size * 0.86, size * 0.64, y * 0.48),
        ring(y * 0.62 + heel * 0.3, -size * 0.1, size * 0.76, y * 0.6),
        ring(y * 0.5, reach * 0.4, size * 0.84, y * 0.48),
        ring(y * 0.36 + curl * 0.15, reach * 0.7, size * 0.98, y * 0.34),
        ring(y * 0.32 + curl * 0.4, reach * 0.89, size * 0.78, y * 0.29),
        ring(y * 0.3 + curl, reach, 0, 0),
      ],
    }),
  );
  if (sole) {
    const flat = (ahead: number, wide: number): Ring => ring(0.007, ahead, wide, wide > 0 ? 0.0075 : 0);
    body.add(
      loft({
        ...lying,
        rows: 5,
        paint: sole,
        flat: true,
        square: 5,
        rings: [flat(-size * 1.16, 0), flat(-size * 0.95, size * 0.62), flat(reach * 0.3, size * 0.72), flat(reach * 0.7, size * 1.06), flat(reach * 0.93, size * 0.8), flat(reach * 1.03, 0)],
      }),
    );
  }
  if (shaft > 0) {
    body.add(
      loft({
        columns: 9,
        rows: 4,
        paint,
        bones: [lower.name, end.name],
        rings: [
          { at: [x, y + shaft - 0.008, z], wide: shaftWidth * 0.7 },
          { at: [x, y + shaft, z], wide: shaftWidth },
          { at: [x, y + shaft * 0.4, z], wide: size * 0.86 },
          { at: [x, y * 0.6, z], wide: size * 0.78, deep: size * 0.9 },
        ],
      }),
    );
  }
}
