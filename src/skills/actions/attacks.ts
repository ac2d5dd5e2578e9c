import { throwBullet } from "../items/throwBullet.ts";
import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { LungeAttackSkill } from "./LungeAttackSkill.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Throws three cards in a fan. */
class ReleaseSkill200401 extends LungeAttackSkill {
  protected override coolDown(): number {
    return 0;
  }

  protected override takeEffect({ row }: SkillUse): void {
    this.strikeHidePoint();
    const onHit = () => this.tellHit();
    for (const yaw of [0, row.tiggerAngle / 2, -row.tiggerAngle / 2]) {
      throwBullet(this.entity, row, { isSilent: true, endsRobots: true, onHit }, yaw);
    }
  }
}

/** Blows of catchers, their creatures and puppets. */
export const attacks: SkillArea = {
  actions: {
    ...sameFor(LungeAttackSkill, 200101, 200201, 200301, 200501, 200801),
    ...sameFor(LungeAttackSkill, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
    ...sameForSteps(LungeAttackSkill, 800101, 801501, 100),
    ...sameFor(ReleaseSkill200401, 200401, 200601),
  },
};
