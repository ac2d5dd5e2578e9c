import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { sideSeat } from "./sideSeat.ts";

/** Metres from the player's hunter within which the view shows who lies there anyway. */
const AT_FEET = 4;
/** ms: at once */
const CUT = 1;

const metresBetween = (one: GameEntity, other: GameEntity): number => one.transform.position.distanceTo(other.transform.position);

/** Shows who fell last beside who struck that one, wherever that is. The player has nothing left to do. */
export function showLastCatch(match: Match): void {
  const { hiderEntities, monsterCampEntities, roleEntity, gameViewMgr, mapMgr } = match;
  const fallen = hiderEntities.filter(({ stateSystem }) => stateSystem.isFall);
  const last = fallen.sort((a, b) => b.stateSystem.struckAt - a.stateSystem.struckAt).at(0);
  if (!last) return;
  hudParts.hideAll(gameViewMgr);
  const victim = last.transform.position;
  if (metresBetween(roleEntity, last) < AT_FEET) return;
  const hunter = monsterCampEntities.filter(({ sp }) => sp?.active).sort((a, b) => metresBetween(a, last) - metresBetween(b, last)).at(0);
  const seat = hunter && sideSeat(hunter.transform.position, victim);
  if (!seat) return;
  gameViewMgr.playBlackMask();
  void mapMgr.cameraScript.moveToFixedPos(seat.place, seat.lookAt, CUT);
}
