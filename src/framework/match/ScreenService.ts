import type { UIManager } from "../../core/UIManager.ts";

/** The functions of the screen manager that a match uses. */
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
