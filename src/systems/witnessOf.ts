import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

/** Metres */
const CLOSE = 5;

/** The hunter who is so close behind somebody that it sees where that one hides. */
export function witnessOf(hider: GameEntity): GameEntity | undefined {
  const sees = (hunter: GameEntity) => isInReach(hunter.transform.position, hider.transform.position, CLOSE) && hasFreeView(eyesOf(hunter), hider);
  return hider.match.gameMgr.monsterCampEntities.find((hunter) => !hunter.isPause && hunter.hatredSystem.target === hider && sees(hunter));
}
