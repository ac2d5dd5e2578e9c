import type { SkillArea } from "../SkillArea.ts";
import { PropSkillAction } from "./PropSkillAction.ts";
import { PropSkillBulletEffect } from "./PropSkillBulletEffect.ts";
import { PropSkillHeightCheck } from "./PropSkillHeightCheck.ts";
import { PropSkillHideModel } from "./PropSkillHideModel.ts";
import { PropSkillTwoEffects } from "./PropSkillTwoEffects.ts";
import { propUse } from "./propUse.ts";
import { ReleaseSkill30205 } from "./ReleaseSkill30205.ts";
import { ReleaseSkill30301 } from "./ReleaseSkill30301.ts";

const PropSkillDelayedSound = propUse({ breaks: "early", shines: "feet" });
const PropSkillStartSound = propUse({ breaks: "early", shines: "nowhere" });
/** Relics are held up for longer than the gesture takes. */
const PropSkillAddBuff = propUse({ breaks: "late", shines: "hand", length: 4000 });
const PropSkillMaskButtons = propUse({ breaks: "late", shines: "hand" });
/** Its release effect is the doll, which comes with the buff. */
const PropSkillPlaceEffect = propUse({ breaks: "early", shines: "nowhere" });
const PropSkillPlaceIndexed = propUse({ breaks: "early", shines: "hand" });

/** Uses of potions, relics and weapons. */
export const props: SkillArea = {
  actions: {
    30101: PropSkillAction,
    30102: PropSkillDelayedSound,
    30104: PropSkillBulletEffect,
    30105: PropSkillStartSound,
    30201: PropSkillAddBuff,
    30202: PropSkillAddBuff,
    30203: PropSkillMaskButtons,
    30204: PropSkillHideModel,
    30205: ReleaseSkill30205,
    30206: PropSkillPlaceEffect,
    30207: PropSkillPlaceIndexed,
    30301: ReleaseSkill30301,
    30302: PropSkillHeightCheck,
    30303: ReleaseSkill30301,
    30304: PropSkillTwoEffects,
  },
};
