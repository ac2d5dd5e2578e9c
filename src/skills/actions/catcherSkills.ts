import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** What catchers can do besides their blows. */
export const catcherSkills: SkillArea = {
  actions: {
    ...sameFor(null, 201, 202, 203, 204, 205, 206, 208),
    // The circle that turns hiders into puppets
    ...sameForSteps(null, 200102, 201102, 100),
    // Towing who is down
    ...sameForSteps(null, 200103, 201103, 100),
  },
};
