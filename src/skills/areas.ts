import { attacks } from "./actions/attacks.ts";
import { catcherSkills } from "./actions/catcherSkills.ts";
import { ownSkills } from "./actions/ownSkills.ts";
import { props } from "./actions/props.ts";
import { catcherBuffs } from "./buffs/catcherBuffs.ts";
import { ownSkillBuffs } from "./buffs/ownSkillBuffs.ts";
import { propBuffs } from "./buffs/propBuffs.ts";
import { weaponHits } from "./reactions/weaponHits.ts";
import { hiderHits } from "./reactions/hiderHits.ts";
import type { SkillArea } from "./SkillArea.ts";

/** All lists of skill and buff classes. */
export const areas: readonly SkillArea[] = [
  attacks,
  catcherSkills,
  ownSkills,
  props,
  hiderHits,
  weaponHits,
  catcherBuffs,
  ownSkillBuffs,
  propBuffs,
];
