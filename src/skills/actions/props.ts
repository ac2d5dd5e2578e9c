import { sameFor } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";

/** Uses of potions, relics and weapons. */
export const props: SkillArea = {
  actions: {
    ...sameFor(null, 30101, 30102, 30104, 30105),
    ...sameFor(null, 30201, 30202, 30203, 30204, 30205, 30206, 30207),
    ...sameFor(null, 30301, 30302, 30303, 30304),
  },
};
