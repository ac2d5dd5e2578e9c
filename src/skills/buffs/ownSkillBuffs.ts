import { sameFor } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** What the hiders' own skills and the dash leave on somebody for a while. */
export const ownSkillBuffs: SkillArea = {
  buffs: {
    90101: null,
    ...sameFor(null, 700101001, 700201001, 700301001, 700301002, 700401001, 700501001, 700601001, 700601002, 700701001),
    ...sameFor(null, 700801002, 700901001, 701001001, 701101001, 701201001, 701301001, 701301002, 701401001, 701501001),
  },
};
