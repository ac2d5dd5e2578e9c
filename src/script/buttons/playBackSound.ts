import { CommonUtils } from "../../core/CommonUtils.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";

/** Plays the sound of a back button in place of the common click sound. Called by click handlers. */
export function playBackSound(): void {
  CommonUtils.StopPlayclicksound = true;
  SoundMgr.instance.playSoundByName("clickBack");
}
