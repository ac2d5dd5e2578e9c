import type { HudService } from "../../src/framework/match/HudService.ts";
import type { PlayedHud } from "./PlayedHud.ts";

/** Button → operations of the match screen that show it and bind its action. */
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

/** Presses buttons of the match screen that are visible and have cooled down. */
export class Buttons {
  static readonly all = Object.keys(BUTTONS) as readonly (keyof typeof BUTTONS)[];

  constructor(private readonly hud: PlayedHud) {}

  /** Returns false if the button can't be pressed now. */
  press(button: keyof typeof BUTTONS): boolean {
    const [show, bind] = BUTTONS[button];
    if (!this.hud.isShown(show) || !this.hud.isReady(bind)) return false;
    this.hud.press(bind);
    return true;
  }

  /** Uses the prop in a slot, counted from 0. */
  pressProp(slot: number): boolean {
    if (!this.hud.isShown("showPropBox") || this.hud.isShown("showPropBtnAllMask")) return false;
    this.hud.press("setPropBtnClick", slot);
    return true;
  }
}
