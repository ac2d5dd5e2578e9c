import * as v from "valibot";
import { id, ids, position } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Seconds. */
  bulletLifeTime: v.number(),
  /** Metres a second. */
  bulletFlySpeed: v.number(),
  /** Metres a second, each second. */
  bulletGravity: v.number(),
  /** Nothing reads it yet: whatever is thrown flies at once. */
  bulletDelayTime: v.number(),
  /** Ends at the first hit. */
  isHitRemove: v.boolean(),
  /** Half the edges of the box that hits, in metres. */
  bulletSizeX: v.number(),
  bulletSizeY: v.number(),
  bulletSizeZ: v.number(),
  /** Radius of the disc that hits, where there is no box, and how far it reaches down and up. */
  bulletFanRadius: v.number(),
  bulletFanLower: v.number(),
  bulletFanUpper: v.number(),
  /** Where it starts: sideways, up and ahead of who throws. */
  bulletMountPointPos: position,
  bulletSpecialEffects: v.string(),
  bulletSpecialEffectScale: v.number(),
  createEffectID: ids,
  createBuffID: ids,
});

/** Whatever flies, or lies in wait. */
export const bullet = rowsById(row);

export type BulletRow = v.InferOutput<typeof row>;
