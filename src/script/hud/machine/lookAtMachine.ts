import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";

/** Position of the camera behind the player and above the floor, in metres. */
const CAMERA_DISTANCE = 1.8;
const CAMERA_HEIGHT = 3;

/** Camera while the player works at a crystal machine. */
export const lookAtMachine = {
  begin({ sp, match }: GameEntity, machine: MachineObject): void {
    const crystal = machine.sp.findByName("crystal_body01");
    if (!sp || !crystal) return;
    const { position, forward } = sp.transform;
    const place = position
      .addScaledVector(forward.setY(0).normalize(), CAMERA_DISTANCE)
      .setY(position.y + CAMERA_HEIGHT);
    void match.mapMgr.cameraScript.moveToFixedPos(place, crystal.transform.position);
  },

  /** Returns the camera to the player, unless a hit has done so already. */
  end({ match }: GameEntity): void {
    const { cameraScript } = match.mapMgr;
    if (cameraScript.isFixedAni) cameraScript.clearFixedAni();
  },
};
