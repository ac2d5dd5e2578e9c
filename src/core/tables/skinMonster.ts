import * as v from "valibot";
import { id, ids, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";
import { skin } from "./skin.ts";

const row = v.strictObject({
  ...skin,
  /** Shown below the name. */
  profession: v.string(),
  monsterID: id,
  normalAttack: v.pipe(ids, v.minLength(1)),

  /** Skills of catchers: turn a hider into a puppet, drag one, call a creature. */
  transversionSkill: v.optional(id),
  tractionSkill: v.optional(id),
  summonSkill: ids,
  /** Called creature and its skin. */
  monsterSummon: v.optional(id),
  monsterSummonSkin: v.optional(id),

  appearanceSound: sound,
  /** Footsteps nearby, behind a wall, and from afar. The last two are unused so far. */
  nearNoWallSteps: v.array(sound),
  nearWallSteps: v.array(sound),
  farSteps: v.array(sound),
});

export const skinMonster = rowsById(row);

export type SkinMonsterRow = v.InferOutput<typeof row>;
