import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";

/** Metres that one gets by crawling. */
const CRAWL = 20;

export interface Hope {
  friend: GameEntity;
  /** It is on its way. */
  isComing: boolean;
  metres: number;
  /** It doesn't run about, and is near enough to crawl there. */
  isInReach: boolean;
}

/** The friend from whom a player who lies on the floor can hope for help: who is on the way to it, else the nearest one. `named`: of whom one has read, and who stays the one as long as he comes. */
export function hopeOf({ match, transform }: GameEntity, named?: GameEntity): Hope | undefined {
  const friends = match.gameMgr.hiderEntities.filter(({ isMainRole, stateSystem }) => !isMainRole && stateSystem.isUp);
  const rank = ({ friend, isComing }: Hope) => Number(isComing) + Number(isComing && friend === named);
  const [helper] = friends
    .map((friend) => {
      const metres = Math.round(roughWay(transform.position, friend.transform.position));
      const { isHide, isControlMachine } = friend.stateSystem;
      const isComing = friend.mind.database.getDataByName("TreatTarget")?.isMainRole === true;
      return { friend, isComing, metres, isInReach: !isComing && (isHide || isControlMachine) && metres < CRAWL };
    })
    .sort((a, b) => rank(b) - rank(a) || a.metres - b.metres);
  return helper;
}
