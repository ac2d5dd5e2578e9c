import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { GuideCaption } from "../../src/framework/match/GuideCaption.ts";
import { lessonHidePlace } from "../../src/modes/guide/lessonHidePlace.ts";
import { beginner } from "./Habits.ts";
import type { MachineGame, PlayedMatch } from "./PlayedHud.ts";
import { Walker } from "./Walker.ts";

/** Plays the guided match exactly as its captions say. */
export class Newcomer {
  private readonly walker: Walker;
  private readonly machineGame: MachineGame;

  constructor(
    private readonly started: PlayedMatch,
    /** Ignores the caption that asks the player to hide. */
    private readonly isStubborn = false,
  ) {
    this.walker = new Walker(started.match, started.hud);
    this.machineGame = started.hud.machineGame(beginner.clumsiness);
  }

  /** Called in each tick. */
  play(): void {
    const { hud } = this.started;
    this.machineGame.play();
    if (hud.isShown("showControlMachineView")) return;
    if (this.isAsked("look")) hud.press("onceCameraAreaDown", 2);
    if (this.isAsked("comeOut")) hud.press("setExHideBtnClick");
    if (this.isAsked("hide") && hud.isShown("showHideBtn") && !this.isStubborn) hud.press("setHideBtnClick");
    if (hud.isShown("showInstallBtn")) hud.press("setInstallBtnClick");
    this.tryGifts();
    const goal = this.goal();
    if (goal) this.walker.walkTo(goal);
    else this.walker.stop();
  }

  /** Tries the prop and the skill that the guide explains, unless the player has to hide. */
  private tryGifts(): void {
    const { hud } = this.started;
    if (this.isAsked("hide")) return;
    if (this.isAsked("prop") && !hud.isShown("showPropBtnAllMask")) hud.press("setPropBtnClick", 0);
    if (this.isAsked("skill")) hud.press("setSkillBtnClick");
  }

  private isAsked(what: keyof typeof GuideCaption): boolean {
    return this.started.hud.getGuideTxtVisible(GuideCaption[what]);
  }

  private goal(): Vector3 | undefined {
    const { portal, machines, roleEntity } = this.started.match;
    if (this.isAsked("walk")) return roleEntity.transform.position.add(new Vector3(0, 0, 2));
    if (this.isAsked("grail") || this.isAsked("portal")) return portal.checkPos;
    if (this.isAsked("machine")) return machines[0].checkPos;
    if (this.isAsked("gate")) return new Vector3();
    if (this.isAsked("hide"))
      return this.isStubborn ? roleEntity.transform.position : lessonHidePlace(this.started.match);
    return undefined;
  }
}
