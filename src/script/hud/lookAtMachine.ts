import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";

/** Metres beside the player and above their feet. */
const BESIDE = 1.8;
const ABOVE = 3;
/** ms */
const RETURN = 1000;

/** The view while the player works at a machine: past their shoulder at the crystal. */
export const lookAtMachine = {
  begin({ sp, match }: GameEntity, machine: MachineObject): void {
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (!sp?.transform || !crystal) return;
    const { position, forward } = sp.transform;
    const place = new Vector3(forward.x, 0, forward.z).normalize().multiplyScalar(BESIDE).add(position);
    place.y += ABOVE;
    void match.mapMgr.cameraScript.moveToFixedPos(place, crystal.position);
    match.mapMgr.cameraScript.markCamPos();
  },

  /** Back to where it was, and after the player again. */
  end({ match }: GameEntity): void {
    const { cameraScript } = match.mapMgr;
    void cameraScript.toMarkPos(RETURN).then(() => cameraScript.clearFixedAni());
  },
};
