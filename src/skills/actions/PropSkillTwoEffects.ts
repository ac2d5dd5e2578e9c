import { AppConfig } from "../../core/AppConfig.ts";
import { numbers } from "../../core/common/numbers.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { quaternionFromEuler } from "../../engine/space/EulerAngles.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { SkillUse } from "./SkillUse.ts";
import { WeaponSkill } from "./WeaponSkill.ts";

const DEBUG_LINE_COLOUR = "#0000ff";

/** Thunder chain: hits the hunters in a sector that the player looks at. */
export class PropSkillTwoEffects extends WeaponSkill {
  protected override affect(use: SkillUse): void {
    super.affect(use);
    if (!AppConfig.debug_showAttackRadiu) return;
    const { position } = this.entity.transform;
    GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE, [
      position,
      this.aim,
      DEBUG_LINE_COLOUR,
      use.row.tiggerDistance,
    ]);
  }

  protected override reaches(use: SkillUse, from: Vector3, to: Vector3): boolean {
    if (!super.reaches(use, from, to)) return false;
    return VectorMath.getFacingAngle(this.aim.negate(), from, to) <= use.row.tiggerAngle / 2;
  }

  protected override effectRotation(): Quaternion {
    const { x, z } = this.aim;
    return quaternionFromEuler({ x: 0, y: numbers.radToDeg(Math.atan2(x, z)), z: 0 }, new Quaternion());
  }

  private get aim(): Vector3 {
    return this.match.mapMgr.cameraScript.lookWay;
  }
}
