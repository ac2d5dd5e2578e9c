import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { quaternionFromEuler } from "../../engine/space/EulerAngles.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { ReleaseSkill30301 } from "./ReleaseSkill30301.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Colour of the line that shows developers where it strikes. */
const AIM = "#0000ff";

/** The thunder chain strikes where the player looks, whichever way the user faces. */
export class PropSkillTwoEffects extends ReleaseSkill30301 {
  protected override affect(use: SkillUse): void {
    super.affect(use);
    if (!AppConfig.debug_showAttackRadiu) return;
    const { position } = this.entity.transform;
    GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE, [position, this.aim, AIM, use.row.tiggerDistance]);
  }

  protected override reaches(use: SkillUse, from: Vector3, to: Vector3): boolean {
    if (!super.reaches(use, from, to)) return false;
    return VectorMath.getFacingAngle(this.aim.negate(), from, to) <= use.row.tiggerAngle / 2;
  }

  protected override turnOfEffect(): Quaternion {
    const { x, z } = this.aim;
    return quaternionFromEuler({ x: 0, y: (Math.atan2(x, z) * 180) / Math.PI, z: 0 }, new Quaternion());
  }

  private get aim(): Vector3 {
    return this.match.mapMgr.cameraScript.lookWay;
  }
}
