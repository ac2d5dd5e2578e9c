import type { HudService } from "../../framework/match/HudService.ts";
import type { Match } from "../Match.ts";

type ShowOperation = {
  [Name in keyof HudService]: Name extends `show${string}`
    ? HudService[Name] extends (show: boolean) => void
      ? Name
      : never
    : never;
}[keyof HudService];

/** All parts that films hide. */
const allParts = [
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

/** Parts for all hiders. */
const hiderParts = [
  "showBossHeadIcon",
  "showHeadContainer",
  "showJewelBox",
  "showMsgBox",
  "showPerceivePar",
  "showRoleIndication",
  "showBtnBox",
] as const satisfies ShowOperation[];
/** Buttons for a hider that stands. */
const movementButtons = ["showRocker", "showSneakBtn"] as const satisfies ShowOperation[];
/** Buttons for a hider that doesn't sneak. */
const actionButtons = ["showSkillBtn", "showroleSelfSkillBtn", "showPropBox"] as const satisfies ShowOperation[];

/** Parts for a catcher. */
const catcherParts = [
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

/** Shows and hides parts of the match screen, before and after films. */
export const hudParts = {
  hideAll: (hud: HudService): void => set(hud, false, allParts),

  show: (hud: HudService, ...parts: ShowOperation[]): void => set(hud, true, parts),

  /** Shows the parts for a hider, as it stands, hides or lies. */
  showHider(match: Match): void {
    const hud = match.gameViewMgr;
    const { isOut, isFall, isHide } = match.roleEntity.stateSystem;
    set(hud, true, hiderParts);
    if (isOut) return;
    // It can crawl.
    if (isFall) return hud.showRocker(true);
    hud.showBuffBox(true);
    if (isHide) return hud.showExHideBtn(true);
    hudParts.showLimbs(match);
  },

  /** Shows the buttons for a hider that stands. */
  showLimbs({ gameViewMgr: hud, keyBoardInput }: Match): void {
    const sneaks = keyBoardInput.click_SneakBtn;
    set(hud, true, movementButtons);
    hud.setSneakTxt(sneaks);
    set(hud, !sneaks, actionButtons);
  },

  /** Shows the parts for a catcher. */
  showHunt: (hud: HudService): void => set(hud, true, catcherParts),
};
