import { CommonUtils } from "../../core/CommonUtils.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";

/** For handlers of clicks that lead back: their sound takes the place of the common one. */
export function playBackSound(): void {
  CommonUtils.StopPlayclicksound = true;
  SoundMgr.instance.playSoundByName("clickBack");
}
