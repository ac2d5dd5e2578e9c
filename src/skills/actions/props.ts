import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { SmokeCloud } from "../items/SmokeCloud.ts";
import type { SkillArea } from "../SkillArea.ts";
import { type PropManner, PropSkillAction } from "./PropSkillAction.ts";
import { PropSkillHideModel } from "./PropSkillHideModel.ts";
import { PropSkillTwoEffects } from "./PropSkillTwoEffects.ts";
import type { SkillUse } from "./SkillUse.ts";
import { WeaponSkill } from "./WeaponSkill.ts";

/** Height of the smoke's middle above its user's feet, in metres. */
const SMOKE_HEIGHT = 0.3;

function propUse(manner: PropManner): typeof PropSkillAction {
  return class extends PropSkillAction {
    protected override readonly manner = manner;
  };
}

const PropSkillDelayedSound = propUse({ cancel: "early", effectAt: "feet" });
const PropSkillStartSound = propUse({ cancel: "early", effectAt: "nowhere" });
const PropSkillAddBuff = propUse({ cancel: "late", effectAt: "hand" });
/** The doll itself comes with the buff. */
const PropSkillPlaceEffect = propUse({ cancel: "early", effectAt: "nowhere" });
const PropSkillPlaceIndexed = propUse({ cancel: "early", effectAt: "hand" });

/** Smoke potion: a flask that breaks into a cloud. */
class PropSkillBulletEffect extends PropSkillAction {
  protected override timeOfEffect({ effectDelayTime }: SkillRow): number {
    return effectDelayTime;
  }

  protected override affect({ row }: SkillUse): void {
    const { entity, match } = this;
    const { position, rotation } = entity.transform;
    position.y += SMOKE_HEIGHT;
    const cloud = match.mapMgr.showEffectByKey("ef_inv3005", position, rotation);
    match.items.add(new SmokeCloud(entity, ConfigMgr.instance.getBulletCfg(row.bulletID)!, cloud));
  }

  protected override canCancel(): boolean {
    return false;
  }
}

/** Eye of true sight: a player's use ends as soon as it works. */
class ReleaseSkill30205 extends PropSkillAddBuff {
  protected override endOfClip(use: SkillUse): number {
    return this.isMainRole() ? this.timeOfEffect(use.row) : super.endOfClip(use);
  }
}

/** Water horn: works as soon as it sounds. */
class PropSkillHeightCheck extends WeaponSkill {
  protected override timeOfEffect({ effectDelayTime }: SkillRow): number {
    return effectDelayTime;
  }
}

/** How props are used. What they do then stands in `propBuffs`. */
export const props: SkillArea = {
  actions: {
    30101: PropSkillAction, // health potion
    30102: PropSkillDelayedSound, // purification potion
    30104: PropSkillBulletEffect, // smoke potion
    30105: PropSkillStartSound, // stealth potion
    30201: PropSkillAddBuff, // swift clock
    30202: PropSkillAddBuff, // mask
    30203: PropSkillAddBuff, // amulet
    30204: PropSkillHideModel, // dagger
    30205: ReleaseSkill30205, // eye of true sight
    30206: PropSkillPlaceEffect, // stand-in doll
    30207: PropSkillPlaceIndexed, // mirror
    30301: WeaponSkill, // fire lantern
    30302: PropSkillHeightCheck, // water horn
    30303: WeaponSkill, // wind hourglass
    30304: PropSkillTwoEffects, // thunder chain
  },
};
