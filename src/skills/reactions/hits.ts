import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** How hiders reel from blows, and catchers from props. */
export const hits: SkillArea = {
  reactions: {
    ...sameFor(null, 201, 203, 205),
    ...sameFor(null, 200101, 200201, 200301, 200401, 200501, 200601, 200801),
    ...sameFor(null, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
    ...sameForSteps(null, 800101, 801601, 100),
    ...sameFor(null, 30301, 30302, 30303),
  },
};
