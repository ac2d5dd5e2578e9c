import * as v from "valibot";
import { id, ids, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";
import { skin } from "./skin.ts";

const row = v.strictObject({
  ...skin,
  skinName: v.string(),
  roleID: id,
  /** Textures as a hider and as a puppet. */
  normalTexture: picture,
  zombieTexture: picture,
  /** Skills of the character. */
  SpecialSkill: v.pipe(ids, v.minLength(1)),
  /** Health that a rescued friend gets, as a share of its maximum. */
  rescueReplyHPPercentage: v.pipe(v.number(), v.minValue(0), v.maxValue(1)),
});

export const skinRole = rowsById(row);

export type SkinRoleRow = v.InferOutput<typeof row>;
