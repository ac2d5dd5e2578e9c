import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** What catchers put on hiders, and the called robot on a catcher. */
export const catcherBuffs: SkillArea = {
  buffs: {
    ...sameFor(null, 20102, 20103, 20202, 20302, 20402, 20502, 20601, 20801),
    // Towing
    ...sameForSteps(null, 200103001, 201103001, 100_000),
    902001: null,
  },
};
