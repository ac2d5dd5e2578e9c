import { fixedVector } from "../../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";
import { wallHit } from "../../../world/camera/wallHit.ts";

/** Metres from the middle between player and crystal at best and at least, from walls, and above the floor. */
const AWAY = 3;
const LEAST = 1.7;
const OFF_WALLS = 0.4;
const ABOVE = 2;
const CHEST = 1;
const UP = fixedVector(0, 1, 0);
/** Degrees from the player's back: from the side one sees hands, face and crystal. */
const WAYS = [70, -70, 95, -95, 45, -45];
/** What a metre less between camera and player costs, and what a radian: nobody likes to be spun round. */
const NEAR = 2;
const TURN = 1;
/** Metres beside them at which one looks: the dial takes the right of the picture. */
const ASIDE = 0.7;
/** ms */
const RETURN = 700;

/** Beside player and crystal, where there is room. `view`: where one looks now. */
function bestPlace(player: Vector3, view: Vector3, crystal: Vector3): Vector3 {
  const middle = player.clone().lerp(crystal, 0.5).setY(player.y + CHEST);
  const back = player.clone().sub(crystal).setY(0).normalize();
  const places = WAYS.map((degrees) => {
    const way = back.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180);
    const { succeeded, point } = wallHit(middle, way, AWAY + OFF_WALLS);
    const room = succeeded ? point.distanceTo(middle) - OFF_WALLS : AWAY;
    const place = way.clone().multiplyScalar(Math.max(LEAST, room)).add(middle).setY(player.y + ABOVE);
    return { place, worth: room * NEAR - way.negate().angleTo(view) * TURN };
  });
  return places.reduce((best, other) => (other.worth > best.worth ? other : best)).place;
}

/** The view while the player works at a machine: from the side, at both. */
export const lookAtMachine = {
  begin({ sp, match }: GameEntity, machine: MachineObject): void {
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (!sp?.transform || !crystal) return;
    const { cameraScript } = match.mapMgr;
    const player = sp.transform.position;
    const place = bestPlace(player, cameraScript.lookWay.clone().setY(0), crystal.position);
    const middle = player.clone().lerp(crystal.position, 0.5).setY(player.y + CHEST);
    const right = middle.clone().sub(place).cross(UP).setLength(ASIDE);
    void cameraScript.moveToFixedPos(place, middle.add(right));
  },

  /** After the player again, looking the same way. A blow has brought it back before. */
  end({ match }: GameEntity): void {
    const { cameraScript } = match.mapMgr;
    if (!cameraScript.isFixedAni) return;
    cameraScript.markBehind(cameraScript.viewWay);
    void cameraScript.toMarkPos(RETURN).then(() => cameraScript.clearFixedAni());
  },
};
