import type { UIManager } from "../../core/UIManager.ts";

/** What a match does with the game's screens. */
export type ScreenService = Pick<
  typeof UIManager,
  | "openUI"
  | "closeUIWithoutAny"
  | "showTips"
  | "showTipsDown"
  | "clearTips"
  | "playDarkPageAni"
  | "playPageAni"
  | "endPageAni"
>;
