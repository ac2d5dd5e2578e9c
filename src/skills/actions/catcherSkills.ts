import { sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { AssimilateBulletSkill } from "./AssimilateBulletSkill.ts";
import { BossBulletSkill } from "./BossBulletSkill.ts";
import { BossControlSkill } from "./BossControlSkill.ts";
import { BossTractionSkill } from "./BossTractionSkill.ts";
import { MountedBulletSkill } from "./MountedBulletSkill.ts";
import { PerceiveRevealSkill } from "./PerceiveRevealSkill.ts";
import { ReleaseSkill201 } from "./ReleaseSkill201.ts";
import { ReleaseSkill204 } from "./ReleaseSkill204.ts";
import { ReleaseSkill206 } from "./ReleaseSkill206.ts";

/** What catchers can do besides their blows. */
export const catcherSkills: SkillArea = {
  actions: {
    201: ReleaseSkill201,
    202: PerceiveRevealSkill,
    203: BossBulletSkill,
    204: ReleaseSkill204,
    205: BossControlSkill,
    206: ReleaseSkill206,
    208: MountedBulletSkill,
    ...sameForSteps(AssimilateBulletSkill, 200102, 201102, 100),
    ...sameForSteps(BossTractionSkill, 200103, 201103, 100),
  },
};
