import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";

/** Metres behind the player, and above its feet, from which one sees the crystal over its head. */
const BEHIND = 1.8;
const ABOVE = 3;

/** The view while the player works at a machine. */
export const lookAtMachine = {
  begin({ sp, match }: GameEntity, machine: MachineObject): void {
    const crystal = machine.sp.findByName("crystal_body01");
    if (!sp || !crystal) return;
    const { position, forward } = sp.transform;
    const place = position.addScaledVector(forward.setY(0).normalize(), BEHIND).setY(position.y + ABOVE);
    void match.mapMgr.cameraScript.moveToFixedPos(place, crystal.transform.position);
  },

  /** Behind the player again. A blow has brought it back before. */
  end({ match }: GameEntity): void {
    const { cameraScript } = match.mapMgr;
    if (cameraScript.isFixedAni) cameraScript.clearFixedAni();
  },
};
