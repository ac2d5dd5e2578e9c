import { attacks } from "./actions/attacks.ts";
import { catcherSkills } from "./actions/catcherSkills.ts";
import { ownSkills } from "./actions/ownSkills.ts";
import { props } from "./actions/props.ts";
import { catcherBuffs } from "./buffs/catcherBuffs.ts";
import { ownSkillBuffs } from "./buffs/ownSkillBuffs.ts";
import { propBuffs } from "./buffs/propBuffs.ts";
import { creatureHits } from "./reactions/creatureHits.ts";
import { hiderHits } from "./reactions/hiderHits.ts";
import type { SkillArea } from "./SkillArea.ts";

/** Whoever adds a class adds it to the list of its area. */
export const areas: readonly SkillArea[] = [
  attacks,
  catcherSkills,
  ownSkills,
  props,
  hiderHits,
  creatureHits,
  catcherBuffs,
  ownSkillBuffs,
  propBuffs,
];
