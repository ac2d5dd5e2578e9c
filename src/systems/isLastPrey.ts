import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Alone in a match that is lost. Hiding would only last until dawn: it runs, and works on where it can. */
export function isLastPrey(hider: GameEntity): boolean {
  const { gameMgr, mapMgr } = hider.match;
  return mapMgr.curMap.isEasyMode && gameMgr.hiderEntities.every((other) => other === hider || other.stateSystem.isOut);
}
