import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepAlong } from "../walking/stepAlong.ts";

/** Metres that who bursts out of a hide point needs: the player's catcher has to see its prey, and nobody may stand in it. */
const ROOM = { player: 2.4, other: 1.5 };
/** Metres by which somebody is pushed in a tick. */
const PUSH = 0.09;

function giveWay(catcher: GameEntity, { transform: { position, forward } }: GameEntity): void {
  const { isMainRole, transform } = catcher;
  const way = transform.position.sub(position).setY(0);
  const lack = ROOM[isMainRole ? "player" : "other"] - way.length();
  if (lack <= 0 || (isMainRole && way.dot(forward) > 0)) return;
  stepAlong(catcher, way, isMainRole ? PUSH : Math.min(lack, PUSH));
}

/** Pushes catchers away from before who bursts out of a hide point: else they would stand over it. */
export function pushBack(entity: GameEntity): void {
  const { monsterCampEntities } = entity.match.gameMgr;
  for (const catcher of monsterCampEntities) if (catcher.inScene && !catcher.isPause) giveWay(catcher, entity);
}
