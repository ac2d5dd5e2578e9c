import type { StickInput } from "../framework/match/StickInput.ts";

/** The present input of the player's stick, keys and sneak button. */
export class KeyBoardInput implements StickInput {
  rockerDeg = 0;
  rockerPer = -1;
  cameraRtY = 0;
  click_SneakBtn = false;
}
