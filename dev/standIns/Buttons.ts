import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { HudService } from "../../src/framework/match/HudService.ts";
import type { SilentHud } from "../silentHud.ts";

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

/** Skills rest for this many ms when nothing else is said. */
const SKILL_COOL = 3000;
const COOLING = new Set<keyof typeof BUTTONS>(["skill", "ownSkill"]);

/** What a thumb can press: buttons that are seen, and have rested. */
export class Buttons {
  private readonly readyAt = new Map<string, number>();

  constructor(private readonly hud: SilentHud) {}

  canPress(button: keyof typeof BUTTONS): boolean {
    return this.hud.isShown(BUTTONS[button][0]) && matchTimer.now >= (this.readyAt.get(button) ?? 0);
  }

  /** False when there is nothing to press. */
  press(button: keyof typeof BUTTONS): boolean {
    if (!this.canPress(button)) return false;
    const bind = BUTTONS[button][1];
    const hasBegun = this.hud.press(bind);
    const cool = (this.hud.told.get(bind)?.[1] as number | undefined) ?? SKILL_COOL;
    if (hasBegun === true && COOLING.has(button)) this.readyAt.set(button, matchTimer.now + cool);
    return true;
  }

  /** Uses what lies in a slot, counted from 0. */
  pressProp(slot: number): boolean {
    if (!this.hud.isShown("showPropBox") || this.hud.isShown("showPropBtnAllMask")) return false;
    this.hud.press("setPropBtnClick", slot);
    return true;
  }
}
