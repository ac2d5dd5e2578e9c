import { UserData } from "../../../account/UserData.ts";
import { AppConfig } from "../../../core/AppConfig.ts";
import { SoundMgr } from "../../../core/SoundMgr.ts";
import { runningClock } from "../../../engine/time/runningClock.ts";
import { watchVideo } from "../../rewards/watchVideo.ts";

/** The back-end switch that lets a video come before a hunter's call, and ms between two of them */
const SWITCH = "callVideo";
const BETWEEN = 240_000;

async function showFirst(then: () => void): Promise<void> {
  await watchVideo();
  UserData.instance.lastInterAdTime = runningClock.now();
  SoundMgr.instance.checkSound();
  then();
}

/** The creature comes even if the video was left early. */
export function showCallVideo(then: () => void): void {
  const isDue = runningClock.now() - UserData.instance.lastInterAdTime >= BETWEEN;
  if (isDue && AppConfig.getSwitch(SWITCH)) void showFirst(then);
  else then();
}
