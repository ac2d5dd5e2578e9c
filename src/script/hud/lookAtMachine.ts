import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { wallHit } from "../../world/camera/wallHit.ts";

/** Metres beside the player and above their feet. */
const BESIDE = 2.2;
const ABOVE = 2.7;
const UP = new Vector3(0, 1, 0);
/** Degrees that it may go round the player; the first ones are best, since nobody likes to be spun round. */
const WAYS = [0, 35, -35, 70, -70];
/** Metres of the room behind the crystal that are worth seeing, since somebody may come from there; and what a step aside costs. */
const DEEP = 7;
const COST = 0.8;
/** Metres by which the crystal has to stand beyond the player, whom it would hide; and what each metre less costs. */
const BEYOND = 0.4;
const HIDES = 8;
/** Metres beside the crystal at which one looks: the dial takes the right of the picture. */
const ASIDE = 0.7;
/** ms */
const RETURN = 700;

/** The place from which one looks into the room, not at a wall. `view`: where one looks now. */
function bestPlace(player: Vector3, view: Vector3, crystal: Vector3): Vector3 {
  const places = WAYS.map((degrees) => {
    const place = view.clone().negate().applyAxisAngle(UP, (degrees * Math.PI) / 180).multiplyScalar(BESIDE).add(player);
    return place.setY(player.y + ABOVE);
  });
  const worth = places.map((place, i) => {
    const beyond = crystal.clone().sub(player).dot(player.clone().sub(place).setY(0)) / BESIDE;
    const { succeeded, point } = wallHit(crystal, crystal.clone().sub(place).setY(0), DEEP);
    return (succeeded ? point.distanceTo(crystal) : DEEP) - i * COST - Math.max(0, BEYOND - beyond) * HIDES;
  });
  return places[worth.indexOf(Math.max(...worth))];
}

/** The view while the player works at a machine: past their shoulder at the crystal. */
export const lookAtMachine = {
  begin({ sp, match }: GameEntity, machine: MachineObject): void {
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (!sp?.transform || !crystal) return;
    const { cameraScript } = match.mapMgr;
    const place = bestPlace(sp.transform.position, cameraScript.lookWay, crystal.position);
    const right = crystal.position.sub(place).cross(UP).setLength(ASIDE);
    void cameraScript.moveToFixedPos(place, crystal.position.add(right));
  },

  /** After the player again, looking the same way. A blow has brought it back before. */
  end({ match }: GameEntity): void {
    const { cameraScript } = match.mapMgr;
    if (!cameraScript.isFixedAni) return;
    cameraScript.markBehind(cameraScript.viewWay);
    void cameraScript.toMarkPos(RETURN).then(() => cameraScript.clearFixedAni());
  },
};
