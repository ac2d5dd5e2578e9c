import type { BulletManner } from "../items/SkillBullet.ts";
import { throwBullet } from "../items/throwBullet.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms */
const EFFECT_LIFE = 3000;

/** Sends something off, straight ahead. */
export abstract class ThrowingSkill extends CatcherSkillAction {
  protected override readonly rest = 0;
  protected abstract readonly manner: BulletManner;

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use, EFFECT_LIFE);
  }

  protected override takeEffect({ row }: SkillUse): void {
    throwBullet(this.entity, row, this.manner);
  }
}
