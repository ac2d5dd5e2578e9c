import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { wallHit } from "../../world/camera/wallHit.ts";

/** Metres beside the player and above their feet. */
const BESIDE = 1.8;
const ABOVE = 3;
const UP = new Vector3(0, 1, 0);
/** Degrees from the player's back at which it may stand; the first ones are best. */
const WAYS = [0, 40, -40, 80, -80, 110, -110];
/** Metres of the room behind the crystal that are worth seeing, since somebody may come from there; and what a step aside costs. */
const DEEP = 7;
const COST = 0.4;
/** ms */
const RETURN = 1000;

/** The place from which one looks into the room, not at a wall. */
function bestPlace(player: Vector3, back: Vector3, crystal: Vector3): Vector3 {
  const places = WAYS.map((degrees) => {
    const place = back.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180).multiplyScalar(BESIDE).add(player);
    return place.setY(player.y + ABOVE);
  });
  const worth = places.map((place, i) => {
    const { succeeded, point } = wallHit(crystal, crystal.clone().sub(place).setY(0), DEEP);
    return (succeeded ? point.distanceTo(crystal) : DEEP) - i * COST;
  });
  return places[worth.indexOf(Math.max(...worth))];
}

/** The view while the player works at a machine: past their shoulder at the crystal. */
export const lookAtMachine = {
  begin({ sp, match }: GameEntity, machine: MachineObject): void {
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (!sp?.transform || !crystal) return;
    const { position, forward } = sp.transform;
    const back = new Vector3(forward.x, 0, forward.z).normalize();
    void match.mapMgr.cameraScript.moveToFixedPos(bestPlace(position, back, crystal.position), crystal.position);
    match.mapMgr.cameraScript.markCamPos();
  },

  /** Back to where it was, and after the player again. */
  end({ match }: GameEntity): void {
    const { cameraScript } = match.mapMgr;
    void cameraScript.toMarkPos(RETURN).then(() => cameraScript.clearFixedAni());
  },
};
