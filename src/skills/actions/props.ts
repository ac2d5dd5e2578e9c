import type { SkillArea } from "../SkillArea.ts";
import { PropSkillAction } from "./PropSkillAction.ts";
import { PropSkillBulletEffect } from "./PropSkillBulletEffect.ts";
import { PropSkillHeightCheck } from "./PropSkillHeightCheck.ts";
import { PropSkillHideModel } from "./PropSkillHideModel.ts";
import { PropSkillTwoEffects } from "./PropSkillTwoEffects.ts";
import { propUse } from "./propUse.ts";
import { ReleaseSkill30205 } from "./ReleaseSkill30205.ts";
import { ReleaseSkill30301 } from "./ReleaseSkill30301.ts";

/** Both relics are held up for longer than the gesture takes. */
const relic = propUse({ breaks: "late", shines: "hand", length: 4000 });

/** Uses of potions, relics and weapons. */
export const props: SkillArea = {
  actions: {
    30101: PropSkillAction,
    30102: propUse({ breaks: "early", shines: "feet" }),
    30104: PropSkillBulletEffect,
    30105: propUse({ breaks: "early", shines: "nowhere" }),
    30201: relic,
    30202: relic,
    30203: propUse({ breaks: "late", shines: "hand" }),
    30204: PropSkillHideModel,
    30205: ReleaseSkill30205,
    // Its release effect is the doll, which comes with the buff.
    30206: propUse({ breaks: "early", shines: "nowhere" }),
    30207: propUse({ breaks: "early", shines: "hand" }),
    30301: ReleaseSkill30301,
    30302: PropSkillHeightCheck,
    30303: ReleaseSkill30301,
    30304: PropSkillTwoEffects,
  },
};
