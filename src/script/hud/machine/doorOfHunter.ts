import type { Vector3 } from "../../../engine/space/Vector3.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { NavMgr } from "../../../framework/navigation/NavMgr.ts";
import { eyesOf, seesPlace } from "../../../systems/hasFreeView.ts";

/** Metres above the floor. */
const CHEST = 1;

/** Where the player would first see the nearest hunter if that one came: mostly a door. Undefined while none is about. */
export function doorOfHunter(player: GameEntity): Vector3 | undefined {
  const here = player.transform.position;
  const metres = (hunter: GameEntity) => hunter.transform.position.distanceTo(here);
  const [hunter] = player.match.gameMgr.monsterCampEntities.filter(({ sp, inScene }) => sp?.active && inScene).sort((a, b) => metres(a) - metres(b));
  if (!hunter) return undefined;
  const path = NavMgr.instance.findPath(hunter.transform.position, here);
  const corners = path.pathPoints.map((corner) => corner.clone());
  path.recover();
  const eyes = eyesOf(player);
  return corners.find((corner) => seesPlace(eyes, corner.clone().setY(corner.y + CHEST)));
}
