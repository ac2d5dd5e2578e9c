import { throwBullet } from "../items/throwBullet.ts";
import { LungeAttackSkill } from "./LungeAttackSkill.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Throws three cards at once, in a fan, as often as the clip allows. */
export class ReleaseSkill200401 extends LungeAttackSkill {
  protected override coolDown(): number {
    return 0;
  }

  protected override takeEffect({ row }: SkillUse): void {
    this.strikeWood();
    const onHit = () => this.tellHit();
    for (const turn of [0, row.tiggerAngle / 2, -row.tiggerAngle / 2]) {
      throwBullet(this.entity, row, { mostHeight: 1.3, isSilent: true, endsRobots: true, onHit }, turn);
    }
  }
}
