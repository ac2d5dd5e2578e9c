import type { HudService } from "../../framework/match/HudService.ts";
import type { Match } from "../Match.ts";

type ShowOperation = {
  [Name in keyof HudService]: Name extends `show${string}`
    ? HudService[Name] extends (show: boolean) => void
      ? Name
      : never
    : never;
}[keyof HudService];

/** All that a film doesn't want before it. */
const everything = [
  "showBossHeadIcon",
  "showHeadContainer",
  "showJewelBox",
  "showMsgBox",
  "showPerceivePar",
  "showRoleIndication",
  "showRedScreenEffect",
  "showTip",
  "showRocker",
  "showBtnBox",
  "showAttkBtn",
  "showCallBtn",
  "showSkillBtn",
  "showroleSelfSkillBtn",
  "showTransferBtn",
  "showTractionBtn",
  "showSneakBtn",
  "showInstallBtn",
  "showHideBtn",
  "showExHideBtn",
  "showTreatBtn",
  "showPickBtn",
  "showPropBox",
  "showBuffBox",
  "showGamePuzzle",
  "showGuaBtn",
] as const satisfies ShowOperation[];

/** For every hider, and for one who stands. */
const hider = [
  "showBossHeadIcon",
  "showHeadContainer",
  "showJewelBox",
  "showMsgBox",
  "showPerceivePar",
  "showRoleIndication",
  "showBtnBox",
] as const satisfies ShowOperation[];
const feet = ["showRocker", "showSneakBtn"] as const satisfies ShowOperation[];
/** Who sneaks has none free. */
const hands = ["showSkillBtn", "showroleSelfSkillBtn", "showPropBox"] as const satisfies ShowOperation[];

const hunt = [
  "showBossHeadIcon",
  "showHeadContainer",
  "showJewelBox",
  "showMsgBox",
  "showPerceivePar",
  "showBuffBox",
  "showRocker",
  "showBtnBox",
  "showAttkBtn",
  "showCallBtn",
  "showSkillBtn",
  "showTransferBtn",
] as const satisfies ShowOperation[];

function set(hud: HudService, show: boolean, parts: readonly ShowOperation[]): void {
  for (const part of parts) void hud[part](show);
}

/** Which parts of the match screen are seen when a film begins, and when play goes on. */
export const hudParts = {
  hideAll: (hud: HudService): void => set(hud, false, everything),

  show: (hud: HudService, ...parts: ShowOperation[]): void => set(hud, true, parts),

  /** All that the player sees who is a hider, and what it can press as it stands, hides or lies there. */
  showHider(match: Match): void {
    const hud = match.gameViewMgr;
    const { isOut, isFall, isHide } = match.roleEntity.stateSystem;
    set(hud, true, hider);
    if (isOut) return;
    // Even out of a circle it can crawl.
    if (isFall) return hud.showRocker(true);
    hud.showBuffBox(true);
    if (isHide) return hud.showExHideBtn(true);
    hudParts.showLimbs(match);
  },

  /** What a hider can press who stands. */
  showLimbs({ gameViewMgr: hud, keyBoardInput }: Match): void {
    const sneaks = keyBoardInput.click_SneakBtn;
    set(hud, true, feet);
    hud.setSneakTxt(sneaks);
    set(hud, !sneaks, hands);
  },

  /** All that the player sees who hunts. */
  showHunt: (hud: HudService): void => set(hud, true, hunt),
};
