import { quaternionFromEuler } from "../../engine/space/EulerAngles.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { ReleaseSkill30301 } from "./ReleaseSkill30301.ts";
import type { SkillUse } from "./SkillUse.ts";

/** The thunder chain strikes where the player looks, whichever way the user faces. */
export class PropSkillTwoEffects extends ReleaseSkill30301 {
  protected override reaches(use: SkillUse, from: Vector3, to: Vector3): boolean {
    if (!super.reaches(use, from, to)) return false;
    const behind = this.match.mapMgr.camera.transform.forward.setY(0).negate();
    return VectorMath.getFacingAngle(behind, from, to) <= use.row.tiggerAngle / 2;
  }

  protected override turnOfEffect(): Quaternion {
    const { y } = this.match.mapMgr.camera.transform.rotationEuler;
    return quaternionFromEuler({ x: 0, y: y - 180, z: 0 }, new Quaternion());
  }
}
