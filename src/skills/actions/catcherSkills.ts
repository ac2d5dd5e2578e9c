import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BossControlSkill } from "./BossControlSkill.ts";
import { BossTractionSkill } from "./BossTractionSkill.ts";
import { PerceiveRevealSkill } from "./PerceiveRevealSkill.ts";
import { ReleaseSkill201 } from "./ReleaseSkill201.ts";

/** What catchers can do besides their blows. */
export const catcherSkills: SkillArea = {
  actions: {
    201: ReleaseSkill201,
    202: PerceiveRevealSkill,
    205: BossControlSkill,
    // Things that fly or lie in wait
    ...sameFor(null, 203, 204, 206, 208),
    // The circle that turns hiders into puppets
    ...sameForSteps(null, 200102, 201102, 100),
    ...sameForSteps(BossTractionSkill, 200103, 201103, 100),
  },
};
