import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";

/** The friend from whom a player who lies on the floor can hope for help: who is on the way to it, else the nearest one. */
export function helperOf({ match, transform }: GameEntity): { friend: GameEntity; isComing: boolean; metres: number } | undefined {
  const friends = match.gameMgr.hiderEntities.filter(({ isMainRole, stateSystem }) => !isMainRole && stateSystem.isUp);
  const [helper] = friends
    .map((friend) => ({
      friend,
      isComing: friend.mind.database.getDataByName("TreatTarget")?.isMainRole === true,
      metres: Math.round(roughWay(transform.position, friend.transform.position)),
    }))
    .sort((a, b) => Number(b.isComing) - Number(a.isComing) || a.metres - b.metres);
  return helper;
}
