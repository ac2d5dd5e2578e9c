import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { LungeAttackSkill } from "./LungeAttackSkill.ts";
import { ReleaseSkill200401 } from "./ReleaseSkill200401.ts";

/** Blows of catchers, their creatures and puppets. */
export const attacks: SkillArea = {
  actions: {
    ...sameFor(LungeAttackSkill, 200101, 200201, 200301, 200501, 200801),
    ...sameFor(LungeAttackSkill, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
    ...sameForSteps(LungeAttackSkill, 800101, 801501, 100),
    ...sameFor(ReleaseSkill200401, 200401, 200601),
  },
};
