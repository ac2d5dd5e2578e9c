import { PatternType } from "../../framework/match/PatternType.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import type { Match } from "../Match.ts";
import { breakSeal } from "./breakSeal.ts";
import { hudParts } from "./hudParts.ts";
import { isInDanger } from "./isInDanger.ts";

const TIP = "大门封印解除了,请前往大门！";
/** ms */
const TIP_TIME = 3000;

/** Who hunts is on the way to it, or after somebody. Whose hunter is behind him would be blind meanwhile. */
function mayWatch(match: Match): boolean {
  return !match.isPattern(PatternType.CatcherIII) && !isInDanger(match);
}

/** The way out is free. The gate's film doesn't take the view from who is hunted, or hunts. */
export async function openDoor(map: LevelMap): Promise<void> {
  if (map.doorOpenAniPlay) {
    map.doorOpen = true;
    return;
  }
  map.doorOpenAniPlay = true;
  const { cameraScript, gameMgr: match } = map.mapMgr;
  const isFilm = mayWatch(match);
  if (isFilm) {
    cameraScript.removeControl();
    hudParts.hideAll(match.gameViewMgr);
  }
  await breakSeal(match, isFilm);
  if (isFilm) {
    if (!match.roleEntity.stateSystem.isHide) cameraScript.addControl();
    hudParts.showHider(match);
  }
  // Hunters know it from the grail.
  if (!match.isPattern(PatternType.CatcherIII)) match.gameViewMgr.setTipsLimitTime(true, TIP, TIP_TIME);
  map.doorOpen = true;
}
