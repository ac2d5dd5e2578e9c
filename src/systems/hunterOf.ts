import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** The catcher or creature that hunts a hider. Paused ones hunt nobody. */
export function hunterOf(hider: GameEntity): GameEntity | undefined {
  return hider.match.gameMgr.monsterCampEntities.find(
    ({ isPause, hatredSystem }) => !isPause && hatredSystem.target === hider,
  );
}
