import { sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** What each hider can do, the dash of all, and the called robot's hold. */
export const ownSkills: SkillArea = {
  actions: {
    901: null,
    902: null,
    ...sameForSteps(null, 700101, 701501, 100),
  },
};
