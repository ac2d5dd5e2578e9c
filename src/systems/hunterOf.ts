import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** The catcher or creature that is after a hider. Who stands by, or is held, is after nobody. */
export function hunterOf(hider: GameEntity): GameEntity | undefined {
  return hider.match.gameMgr.monsterCampEntities.find(
    ({ isPause, hatredSystem }) => !isPause && hatredSystem.target === hider,
  );
}
