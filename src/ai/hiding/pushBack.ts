import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";

/** Metres that who bursts out of a hide point needs: the player's catcher has to see its prey, and nobody may stand in it. */
const ROOM = { player: 2.4, other: 1.5 };
/** Metres by which somebody is pushed in a tick. */
const PUSH = 0.09;

function giveWay({ isMainRole, transform }: GameEntity, { transform: { position, forward } }: GameEntity): void {
  const place = transform.position;
  const way = place.clone().sub(position).setY(0);
  const lack = ROOM[isMainRole ? "player" : "other"] - way.length();
  if (lack <= 0 || (isMainRole && way.dot(forward) > 0)) return;
  const step = stepOnFloor(place, way.setLength(isMainRole ? PUSH : Math.min(lack, PUSH)));
  if (step) transform.translate(step, false);
}

/** Pushes catchers away from before who bursts out of a hide point: else they would stand over it. */
export function pushBack(entity: GameEntity): void {
  const { monsterCampEntities } = entity.match.gameMgr;
  for (const catcher of monsterCampEntities) if (catcher.inScene && !catcher.isPause) giveWay(catcher, entity);
}
