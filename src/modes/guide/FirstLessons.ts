import { UmengPlatform } from "../../account/UmengPlatform.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { GuideCaption } from "../../framework/match/GuideCaption.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { isAtGrail } from "../play/isAtGrail.ts";
import type { Course } from "./Course.ts";
import type { GuidePattern } from "./GuidePattern.ts";
import { Hint } from "./Hint.ts";

/** Time for which a hint stays after the player has followed it, in ms. */
const HINT_DELAY = 1500;
const GRAIL_TIP = { id: 5002, time: 5000 };

/** Lessons about walking, looking around and filling a machine. */
export class FirstLessons {
  constructor(
    private readonly mode: GuidePattern,
    private readonly course: Course,
  ) {}

  async teach(): Promise<void> {
    const { hider, signposts, match } = this.mode;
    hider.walk();
    // The trail is visible before the player tries the stick.
    signposts.showTrail(match.portal.checkPos);
    this.hud.playMoveAni();
    // A player that finds the grail needs no more hints.
    await Promise.race([Promise.all([this.walk(), this.look()]), this.course.until(() => isAtGrail(this.mode.match))]);
    this.hud.hideAllGuideTxt();
    this.hud.playGuideAni(1, false);
    await this.visitGrail();
    await this.fillMachine();
  }

  private get hud() {
    return this.mode.match.gameViewMgr;
  }

  /** Waits until the player walks, with the stick or with keys. */
  private async walk(): Promise<void> {
    this.hud.showGuideTxt(GuideCaption.walk, true);
    await this.course.until(() => this.mode.match.keyBoardInput.rockerPer > 0);
    this.hud.endMoveAni();
    UmengPlatform.onceTrackEvent("guide_walk");
    await this.course.wait(HINT_DELAY);
    this.hud.showGuideTxt(GuideCaption.walk, false);
  }

  private async look(): Promise<void> {
    this.hud.showGuideTxt(GuideCaption.look, true);
    this.hud.playGuideAni(1, true);
    await new Promise((resolve) => this.hud.onceCameraAreaDown(resolve));
    UmengPlatform.onceTrackEvent("guide_look");
    await this.course.wait(HINT_DELAY);
    this.hud.showGuideTxt(GuideCaption.look, false);
    this.hud.playGuideAni(1, false);
  }

  private async visitGrail(): Promise<void> {
    this.hud.showGuideTxt(GuideCaption.grail, true);
    this.mode.signposts.leadTo(this.mode.match.portal.checkPos);
    await this.course.until(() => isAtGrail(this.mode.match));
    this.hud.showGuideTxt(GuideCaption.grail, false);
    this.hud.setTipsLimitTime(true, ConfigMgr.instance.getannunCiation(GRAIL_TIP.id), GRAIL_TIP.time);
  }

  private async fillMachine(): Promise<void> {
    const { match, signposts, hider } = this.mode;
    const [machine] = match.machines;
    const isThere = () => match.roleEntity.transform.position.distanceToSquared(machine.checkPos) <= machine.radiusSqua;
    signposts.leadTo(machine.checkPos);
    hider.act();
    const isFull = () => machine.state === MachineState.triggered;
    void this.callTo(() => isThere() || hider.machineVisit.isRunning || isFull(), isFull);
    await this.course.until(isThere);
    UmengPlatform.onceTrackEvent("guide_machine");
    void this.course.until(() => hider.machineVisit.isRunning).then(() => UmengPlatform.onceTrackEvent("guide_work"));
    // If the player leaves the machine, the lesson continues.
    const isLit = () => isFull() && !hider.machineVisit.isRunning;
    const hint = new Hint(this.hud, { caption: GuideCaption.work, arrow: 5, finger: 4 });
    await hint.showUntil(
      this.course,
      isLit,
      () => isThere() && !hider.machineVisit.isRunning && !hider.orders.get("TargetMahine"),
    );
    this.mode.revivePlace.copy(match.roleEntity.transform.position);
    signposts.stop();
  }

  /** Shows the way to the machine whenever the player isn't there. */
  private async callTo(isThere: () => boolean, isDone: () => boolean): Promise<void> {
    let isCalled = false;
    await this.course.until(() => {
      if (isCalled === isThere()) this.hud.showGuideTxt(GuideCaption.machine, (isCalled = !isCalled));
      return isDone();
    });
  }
}
