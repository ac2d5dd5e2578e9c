import * as v from "valibot";
import { id, ids, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";
import { skin } from "./skin.ts";

const row = v.strictObject({
  ...skin,
  skinName: v.string(),
  roleID: id,
  /** Texture while alive, and as a puppet. */
  normalTexture: picture,
  zombieTexture: picture,
  /** Own skills of the character. */
  SpecialSkill: v.pipe(ids, v.minLength(1)),
  /** Share of its health that a team-mate gets back when this one rescues it. */
  rescueReplyHPPercentage: v.pipe(v.number(), v.minValue(0), v.maxValue(1)),
});

export const skinRole = rowsById(row);

export type SkinRoleRow = v.InferOutput<typeof row>;
