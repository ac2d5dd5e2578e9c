import type { BulletManner } from "../items/SkillBullet.ts";
import { throwBullet } from "../items/throwBullet.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Sends something off, straight ahead. */
export abstract class ThrowingSkill extends CatcherSkillAction {
  protected override readonly rest = 0;
  /** Metres above the feet where its release is seen. */
  protected readonly lift: number = 0;
  protected abstract readonly manner: BulletManner;

  protected override swing(use: SkillUse): void {
    super.swing(use);
    const { position } = this.entity.transform;
    position.y += this.lift;
    this.showReleaseEffect(use, { at: position });
  }

  protected override takeEffect({ row }: SkillUse): void {
    throwBullet(this.entity, row, this.manner);
  }
}
