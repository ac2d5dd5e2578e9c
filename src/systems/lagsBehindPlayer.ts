import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { PatternType } from "../framework/match/PatternType.ts";

/** What the player's friends fill together, as a share of what the player fills. */
const SHARE = 0.25;

/** Whether the player has worked at crystals, and the friends haven't done their share yet: nobody works alone, and nobody wins by the work of others. */
export function lagsBehindPlayer({ match: { gameMgr } }: GameEntity): boolean {
  if (!gameMgr.isPattern(PatternType.Normal)) return false;
  const { hiderEntities, roleEntity } = gameMgr;
  const all = hiderEntities.reduce((sum, { gameInfo }) => sum + gameInfo.crystalNum, 0);
  return all < (1 + SHARE) * roleEntity.gameInfo.crystalNum;
}
