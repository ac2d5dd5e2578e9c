import { sameFor } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** What potions and relics do to who uses them, and weapons to catchers. */
export const propBuffs: SkillArea = {
  buffs: {
    ...sameFor(null, 30101, 30102, 30105),
    ...sameFor(null, 30201, 30202, 30203, 30204, 30205, 30206, 30207),
    ...sameFor(null, 30301, 30302, 30303, 30304),
  },
};
