import { UserData } from "../../../account/UserData.ts";
import { AppConfig } from "../../../core/AppConfig.ts";
import { SoundMgr } from "../../../core/SoundMgr.ts";
import { runningClock } from "../../../engine/time/runningClock.ts";
import { watchVideo } from "../../rewards/watchVideo.ts";

/** Server switch for a video before a hunter summons a creature, and the least time between two videos in ms. */
const CALL_VIDEO_SWITCH = "callVideo";
const VIDEO_INTERVAL = 240_000;

async function showFirst(then: () => void): Promise<void> {
  await watchVideo();
  UserData.instance.lastInterAdTime = runningClock.now();
  SoundMgr.instance.checkSound();
  then();
}

/** Calls `then`, after a video if one is due. The video need not be watched to its end. */
export function showCallVideo(then: () => void): void {
  const isDue = runningClock.now() - UserData.instance.lastInterAdTime >= VIDEO_INTERVAL;
  if (isDue && AppConfig.getSwitch(CALL_VIDEO_SWITCH)) void showFirst(then);
  else then();
}
