import { attacks } from "./actions/attacks.ts";
import { catcherSkills } from "./actions/catcherSkills.ts";
import { ownSkills } from "./actions/ownSkills.ts";
import { props } from "./actions/props.ts";
import { catcherBuffs } from "./buffs/catcherBuffs.ts";
import { ownSkillBuffs } from "./buffs/ownSkillBuffs.ts";
import { propBuffs } from "./buffs/propBuffs.ts";
import { hits } from "./reactions/hits.ts";
import type { SkillArea } from "./SkillArea.ts";

/** Whoever adds a class adds it to the list of its area. */
export const areas: readonly SkillArea[] = [
  attacks,
  catcherSkills,
  ownSkills,
  props,
  hits,
  catcherBuffs,
  ownSkillBuffs,
  propBuffs,
];
