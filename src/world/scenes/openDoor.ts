import { PatternType } from "../../framework/match/PatternType.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { breakSeal } from "./breakSeal.ts";
import { hudParts } from "./hudParts.ts";

const TIP = "大门封印解除了,请前往大门！";
/** Time for which the tip is shown, in ms. */
const TIP_TIME = 3000;

/** Shows the film of the gate, and opens it. */
export async function openDoor(map: LevelMap): Promise<void> {
  if (map.doorOpenAniPlay) {
    map.doorOpen = true;
    return;
  }
  map.doorOpenAniPlay = true;
  const { cameraScript, gameMgr: match } = map.mapMgr;
  const { gameViewMgr: hud, roleEntity } = match;
  cameraScript.removeControl();
  hudParts.hideAll(hud);
  await breakSeal(match);
  if (!roleEntity.stateSystem.isHide) cameraScript.addControl();
  if (match.isPattern(PatternType.CatcherIII)) hudParts.showHunt(hud);
  else {
    hudParts.showHider(match);
    hud.setTipsLimitTime(true, TIP, TIP_TIME);
  }
  map.doorOpen = true;
}
