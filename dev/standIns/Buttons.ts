import type { HudService } from "../../src/framework/match/HudService.ts";
import type { PlayedHud } from "./PlayedHud.ts";

/** Buttons by what shows them, and by what says what they do. */
const BUTTONS = {
  hide: ["showHideBtn", "setHideBtnClick"],
  leaveHidePoint: ["showExHideBtn", "setExHideBtnClick"],
  install: ["showInstallBtn", "setInstallBtnClick"],
  treat: ["showTreatBtn", "setTreatBtnClick"],
  pick: ["showPickBtn", "setPickBtnClick"],
  sneak: ["showSneakBtn", "setSneakBtnClick"],
  skill: ["showSkillBtn", "setSkillBtnClick"],
  ownSkill: ["showroleSelfSkillBtn", "setroleSelfSkillBtnClick"],
  fail: ["showGameFailView", "setGameFailBtnClick"],
} as const satisfies Record<string, readonly [keyof HudService, keyof HudService]>;

/** What a thumb can press: buttons that are seen, and have rested. */
export class Buttons {
  static readonly all = Object.keys(BUTTONS) as readonly (keyof typeof BUTTONS)[];

  constructor(private readonly hud: PlayedHud) {}

  /** False when there is nothing to press. */
  press(button: keyof typeof BUTTONS): boolean {
    const [show, bind] = BUTTONS[button];
    if (!this.hud.isShown(show) || !this.hud.isReady(bind)) return false;
    this.hud.press(bind);
    return true;
  }

  /** Uses what lies in a slot, counted from 0. */
  pressProp(slot: number): boolean {
    if (!this.hud.isShown("showPropBox") || this.hud.isShown("showPropBtnAllMask")) return false;
    this.hud.press("setPropBtnClick", slot);
    return true;
  }
}
