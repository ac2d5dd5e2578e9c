import { stepAlong } from "../../ai/walking/stepAlong.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../../world/Match.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { sideSeat } from "./sideSeat.ts";

/** Metres from the player's hunter within which the view goes round to their side, and ms that it takes. From farther away it is there at once. */
const HERE = 8;
const ROUND = 1600;
const CUT = 1;

/** ms after which its last blow is over, and the share of its turn to them that it makes in a tick then. */
const BLOW = 700;
const TURN = 0.08;

/** Metres that somebody needs to lie there, and that others step back in a tick. */
const LENGTH = 1.7;
const STEP = 0.05;
/** Metres more from which the player's hunter runs there, and that it does in a tick. */
const FAR = 0.8;
const RUN = 0.075;

/** Metres from who fell to a camera above. */
const ABOVE = fixedVector(1.2, 3.2, -1.8);

const metresBetween = (one: GameEntity, other: GameEntity): number => one.transform.position.distanceTo(other.transform.position);

/** Nobody crawls out of the picture, or runs into it. */
function holdStill({ allEntities, roleEntity }: Match): void {
  // The player's hunter may end its blow, but isn't to run on the spot.
  if (roleEntity.curAniName === AnimationTable.monster.walk.name) roleEntity.playAni(AnimationTable.monster.stand);
  for (const entity of allEntities) {
    if (entity === roleEntity || entity.isPause || !entity.sp) continue;
    entity.setPause(true);
    entity.playAni(entity.stateSystem.isFall ? AnimationTable.role.fall : AnimationTable.role.stand);
  }
}

/** Helpers don't stand on who lies there at full length. */
function stepBack({ transform: { position } }: GameEntity, helpers: readonly GameEntity[]): void {
  for (const helper of helpers) {
    const way = helper.transform.position.sub(position).setY(0);
    const lack = LENGTH - way.length();
    if (lack > 0) stepAlong(helper, way, Math.min(lack, STEP));
  }
}

/** Where a hunter comes to stand that runs to who lies there; it stays where it is close enough, or something is between. */
function besideVictim(hunter: GameEntity, victim: GameEntity): Vector3 {
  const way = victim.transform.position.sub(hunter.transform.position);
  const lack = way.length() - LENGTH;
  return hunter.transform.position.addScaledVector(way.normalize(), lack > FAR && hasFreeView(eyesOf(hunter), victim) ? lack : 0);
}

/** A hunter runs there, and laughs over who lies there, turned half to the camera: else its last picture might be a back before a wardrobe. */
function triumph(hunter: GameEntity, victim: GameEntity, place: Vector3, camera: Vector3): void {
  const { transform } = hunter;
  const { monster } = AnimationTable;
  hunter.setPause(true);
  hunter.playAni(transform.position.distanceTo(place) > FAR ? monster.walk : monster.taunt);
  matchTimer.frameLoop(1, transform, () => {
    const { position } = transform;
    const way = place.clone().sub(position);
    if (way.length() > RUN && hunter.curAniName !== monster.taunt.name) {
      stepAlong(hunter, way, RUN);
      faceAlong(transform, way);
      if (transform.position.distanceTo(position) > STEP) return;
    }
    hunter.playAni(monster.taunt);
    const to = (seen: Vector3) => seen.clone().sub(position).setY(0).normalize();
    faceAlong(transform, to(victim.transform.position).add(to(camera)), TURN);
  });
}

/** Shows who fell last beside the player's hunter or, far from that one, beside who struck instead. The player has nothing left to do. */
export function showLastCatch(match: Match): void {
  const { hiderEntities, monsterCampEntities, roleEntity, gameViewMgr, mapMgr, machines } = match;
  const fallen = hiderEntities.filter(({ stateSystem }) => stateSystem.isFall);
  const last = fallen.sort((a, b) => b.stateSystem.struckAt - a.stateSystem.struckAt).at(0);
  if (!last) return;
  hudParts.hideAll(gameViewMgr);
  mapMgr.cameraScript.removeControl();
  holdStill(match);
  const isHere = metresBetween(roleEntity, last) < HERE;
  const present = monsterCampEntities.filter(({ sp }) => sp?.active).sort((a, b) => metresBetween(a, last) - metresBetween(b, last));
  const hunter = isHere ? roleEntity : present.at(0);
  const helpers = present.filter((other) => other !== roleEntity);
  matchTimer.frameLoop(1, last.transform, stepBack, [last, helpers]);
  const crystals = machines.filter(({ ismachine }) => ismachine).map(({ checkPos }) => checkPos);
  const others = present.filter((other) => other !== hunter).map(({ transform }) => transform.position);
  const place = isHere ? besideVictim(roleEntity, last) : hunter?.transform.position;
  const seat = place && sideSeat(place, last.transform.position, [...crystals, ...others]);
  if (seat) {
    if (isHere) matchTimer.once(BLOW, roleEntity, () => triumph(roleEntity, last, place, seat.place));
    return void mapMgr.cameraScript.moveToFixedPos(seat.place, seat.lookAt, isHere ? ROUND : CUT);
  }
  // Between furniture one sees at least who fell, from above.
  const victim = last.transform.position;
  if (!isHere) void mapMgr.cameraScript.moveToFixedPos(victim.clone().add(ABOVE), victim, CUT);
}
