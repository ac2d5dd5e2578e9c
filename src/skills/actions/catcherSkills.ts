import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BulletManner } from "../items/SkillBullet.ts";
import { throwBullet } from "../items/throwBullet.ts";
import { sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { AssimilateBulletSkill } from "./AssimilateBulletSkill.ts";
import { BossTractionSkill } from "./BossTractionSkill.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import { ReleaseSkill201 } from "./ReleaseSkill201.ts";
import { ReleaseSkill204 } from "./ReleaseSkill204.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Height of the effect above the node that releases it, in metres. */
const PERCEPTION_EFFECT_HEIGHT = 1.2;

/** Perception: senses all hiders in the castle, hidden ones, too. */
class PerceiveRevealSkill extends CatcherSkillAction {
  protected override swing(use: SkillUse): void {
    super.swing(use);
    const { releaseNode, model } = this.entity;
    const { position } = (releaseNode ?? model).transform;
    position.y += PERCEPTION_EFFECT_HEIGHT;
    this.showReleaseEffect(use, { at: position });
  }

  protected override takeEffect({ record }: SkillUse): void {
    for (const { stateSystem, skillSystem } of this.match.gameMgr.playerCampEntities) {
      if (stateSystem.canAddBuff(BuffId.Revealed)) skillSystem.beAttack(record.clone());
    }
  }
}

/** Marionettes: controls all hiders that carry the buff. */
class BossControlSkill extends CatcherSkillAction {
  protected override swing(): void {
    this.entity.playAni(AnimationTable.monster.stand);
  }

  protected override takeEffect(): void {
    GlobalEvents.instance.event(EventName.BossControl);
  }
}

/** Throws a projectile straight ahead. */
abstract class ThrowingSkill extends CatcherSkillAction {
  protected override readonly rest = 0;
  /** Height of the release effect above the feet, in metres. */
  protected readonly effectHeight: number = 0;
  protected abstract readonly manner: BulletManner;

  protected override swing(use: SkillUse): void {
    super.swing(use);
    const { position } = this.entity.transform;
    position.y += this.effectHeight;
    this.showReleaseEffect(use, { at: position });
  }

  protected override takeEffect({ row }: SkillUse): void {
    throwBullet(this.entity, row, this.manner);
  }
}

/** Whirling stick: flies through all hiders in its way and stuns them. */
class BossBulletSkill extends ThrowingSkill {
  protected override readonly manner = { lift: 1 };
}

/** Rain of blood: moves along the floor and slows. */
class ReleaseSkill206 extends ThrowingSkill {
  protected override readonly manner = { creeps: true, isSilent: true };
}

/** Gaze of death: marks the first hider that it meets. */
class MountedBulletSkill extends ThrowingSkill {
  protected override readonly effectHeight = 1;
  protected override readonly manner = {};
}

/** What catchers can do besides their blows. */
export const catcherSkills: SkillArea = {
  actions: {
    201: ReleaseSkill201,
    202: PerceiveRevealSkill,
    203: BossBulletSkill,
    204: ReleaseSkill204,
    205: BossControlSkill,
    206: ReleaseSkill206,
    208: MountedBulletSkill,
    ...sameForSteps(AssimilateBulletSkill, 200102, 201102, 100),
    ...sameForSteps(BossTractionSkill, 200103, 201103, 100),
  },
};
