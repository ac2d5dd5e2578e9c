import type { Body, Sheet } from "./Body.ts";
import { loft, type Ring } from "./loft.ts";
import type { Swatch } from "./Skin.ts";

const TRUNK_BONES = ["Bip001 Pelvis", "Bip001 Spine", "Bip001 Spine1"];

/** Radii of the trunk as shares of its length: [to the side, to the front]. */
export interface Trunk {
  paint: Swatch;
  hips: readonly [number, number];
  waist: readonly [number, number];
  chest: readonly [number, number];
  shoulders: readonly [number, number];
  /** Projection of the chest, in metres. */
  bust?: number;
  /** Projection of the belly, in metres. */
  belly?: number;
}

/** Adds the trunk from the crotch to the neck. `v` is 0 at the neck. */
export function addTrunk(body: Body, trunk: Trunk): void {
  const hip = body.rig.bone("Bip001 Pelvis").at.y;
  const base = body.rig.bone("Bip001 Neck").at.y;
  const length = base - hip;
  const { bust = 0, belly = 0 } = trunk;
  const ring = (share: number, [wide, deep]: readonly [number, number], z = 0): Ring => ({
    at: [0, hip + length * share, z],
    wide: wide * length,
    deep: deep * length,
  });
  body.add(
    loft({
      columns: 16,
      rows: 14,
      paint: trunk.paint,
      bones: TRUNK_BONES,
      square: 2.3,
      rings: [
        ring(1.04, [0.11, 0.11]),
        ring(0.97, [trunk.shoulders[0] * 0.62, trunk.shoulders[1] * 0.75]),
        ring(0.87, trunk.shoulders),
        ring(0.68, trunk.chest, bust * 0.5),
        ring(0.36, trunk.waist, belly * 0.5),
        ring(0.06, trunk.hips, belly * 0.2),
        ring(-0.06, [trunk.hips[0] * 0.8, trunk.hips[1] * 0.78]),
        ring(-0.1, [0, 0]),
      ],
      shape: (u, v) => {
        const ahead = Math.max(0, Math.cos((u - 0.5) * Math.PI * 2));
        const two = Math.abs(Math.sin((u - 0.5) * Math.PI * 3.4));
        return (
          1 +
          (bust / length) * 4.5 * ahead * (0.4 + two) * Math.exp(-(((v - 0.42) / 0.1) ** 2)) +
          (belly / length) * 4 * ahead * Math.exp(-(((v - 0.66) / 0.16) ** 2))
        );
      },
    }),
  );
}

export function addNeck(
  body: Body,
  paint: Swatch,
  wide: number,
  bones: readonly string[] = ["Bip001 Spine1", "Bip001 Neck", "Bip001 Head"],
  /** Metres ahead at which it ends below the head. A smaller value keeps it out of an open mouth. */
  ahead = 0.006,
): void {
  const { at, tip } = body.rig.bone("Bip001 Neck");
  body.add(
    loft({
      columns: 10,
      rows: 6,
      paint,
      bones,
      flat: true,
      rings: [
        { at: [0, tip.y + 0.05, ahead], wide: wide * 1.05 },
        { at: [0, (at.y + tip.y) / 2, 0], wide: wide * 0.95 },
        { at: [0, at.y + 0.004, -0.004], wide: wide * 1.12 },
        { at: [0, at.y - 0.03, -0.008], wide: wide * 1.5 },
      ],
    }),
  );
}

export interface Skirt {
  paint: Swatch;
  /** Cross-sections from the top down, in metres: height above the ground, half width and half depth. */
  rings: readonly (readonly [height: number, wide: number, deep: number])[];
  /** Depth of the hem's waves, as a share of the radius. */
  waves?: number;
  /** Number of the hem's waves. */
  folds?: number;
  columns?: number;
  bones?: readonly string[];
  weights?: Sheet["weights"];
  /** Additional length at the back, in metres. */
  train?: number;
}

/** Bones that clothes below the waist follow. */
export const SKIRT_BONES = ["Bip001 Pelvis", "SkirtFront0", "SkirtFront1", "SkirtBack0", "SkirtBack1"];

/** Adds a skirt, the lower half of a coat, or a cape, with a lining. */
export function addSkirt(body: Body, skirt: Skirt): void {
  const { waves = 0, folds = 8, columns = 24, bones = SKIRT_BONES, train = 0 } = skirt;
  const rings = skirt.rings.map(([height, wide, deep]): Ring => ({ at: [0, height, 0], wide, deep }));
  const [above, hem] = rings.slice(-2);
  if (!above || !hem) return;
  const add = (through: readonly Ring[], more: Partial<Sheet>, growth: (v: number) => number): void => {
    const sheet = loft({
      columns,
      rows: (through.length - 1) * 2,
      paint: skirt.paint,
      bones,
      rings: through,
      straight: true,
      shape: (u, v) => 1 + waves * growth(v) * Math.cos(u * Math.PI * 2 * folds),
    });
    body.add({
      ...sheet,
      ...more,
      ...(skirt.weights && { weights: skirt.weights }),
      at: (u, v) => {
        const point = sheet.at(u, v);
        point.y -= train * Math.max(0, -Math.cos((u - 0.5) * Math.PI * 2)) * growth(v);
        return point;
      },
    });
  };
  add(rings, {}, (v) => v * v);
  const within = (ring: Ring, height: number, share: number): Ring => ({
    at: [0, height, 0],
    wide: ring.wide * share,
    deep: (ring.deep ?? ring.wide) * share,
  });
  // The lining ends inside, above the hem, whose edge would look frayed otherwise. Under a train it ends higher, since
  // the cloth is longer there.
  const lining = train > 0.2 ? 0.7 : 0.88;
  add(
    [hem, within(hem, hem.at[1] + 0.015, 0.95), within(above, above.at[1], lining), within(above, above.at[1] + 0.01, 0)],
    {
      rows: 3,
      inwards: true,
      uvAt: (u) => [u, 0.97],
    },
    (v) => Math.max(0, 1 - v * 1.5),
  );
}
