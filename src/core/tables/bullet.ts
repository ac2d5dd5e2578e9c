import * as v from "valibot";
import { id, ids, position } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** In seconds. */
  bulletLifeTime: v.number(),
  /** In m/s. */
  bulletFlySpeed: v.number(),
  /** In m/s². */
  bulletGravity: v.number(),
  /** Unused so far. */
  bulletDelayTime: v.number(),
  /** Whether it ends at the first hit. */
  isHitRemove: v.boolean(),
  /** Half extents of the hitbox in metres. */
  bulletSizeX: v.number(),
  bulletSizeY: v.number(),
  bulletSizeZ: v.number(),
  /** Radius of the hit area in metres, if there is no box, and its lower and upper end relative to the middle. */
  bulletFanRadius: v.number(),
  bulletFanLower: v.number(),
  bulletFanUpper: v.number(),
  /** Start position relative to the thrower: sideways, up and ahead. */
  bulletMountPointPos: position,
  bulletSpecialEffects: v.string(),
  bulletSpecialEffectScale: v.number(),
  createEffectID: ids,
  createBuffID: ids,
});

/** Projectiles and traps. */
export const bullet = rowsById(row);

export type BulletRow = v.InferOutput<typeof row>;
