import { platform } from "../../account/platform.ts";
import { ServerApi } from "../../account/ServerApi.ts";
import { UserData } from "../../account/UserData.ts";
import { stage } from "../../engine/stage/stage.ts";
import { runningClock } from "../../engine/time/runningClock.ts";

/**
 * Shows a rewarded video; nothing can be touched meanwhile. True when it was watched to the end: then the server hears
 * of it, and running trials get the time back that it took.
 */
export async function watchVideo(): Promise<boolean> {
  const begun = runningClock.now();
  const wait = {};
  stage.blockInput(wait);
  const watched = await new Promise<boolean>((resolve) => platform.createRewardedVideoAd(resolve, () => resolve(false)));
  stage.allowInput(wait);
  if (!watched) return false;
  UserData.instance.resetTimeToThity(runningClock.now() - begun);
  void ServerApi.reportAdWatched();
  return true;
}
