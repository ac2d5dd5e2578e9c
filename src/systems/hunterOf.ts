import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** The catcher or creature that is after a hider. */
export function hunterOf(hider: GameEntity): GameEntity | undefined {
  return hider.match.gameMgr.monsterCampEntities.find(({ hatredSystem }) => hatredSystem.target === hider);
}
