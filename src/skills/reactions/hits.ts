import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BeHitAction200101 } from "./BeHitAction200101.ts";
import { BeHitAction30301 } from "./BeHitAction30301.ts";
import { BeHitAction30302 } from "./BeHitAction30302.ts";

/** How hiders reel from blows, and catchers from weapons. */
export const hits: SkillArea = {
  reactions: {
    ...sameFor(BeHitAction200101, 201, 203, 204, 205, 206),
    ...sameFor(BeHitAction200101, 200101, 200201, 200301, 200401, 200501, 200601, 200801),
    ...sameFor(BeHitAction200101, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
    ...sameForSteps(BeHitAction200101, 800101, 801601, 100),
    30301: BeHitAction30301,
    ...sameFor(BeHitAction30302, 30302, 30303),
  },
};
