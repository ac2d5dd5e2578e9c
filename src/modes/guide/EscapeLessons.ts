import { UmengPlatform } from "../../account/UmengPlatform.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { GuideCaption } from "../../framework/match/GuideCaption.ts";
import { breakSeal } from "../../world/scenes/breakSeal.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { isAtGrail } from "../play/isAtGrail.ts";
import { Blows } from "./Blows.ts";
import { Course } from "./Course.ts";
import { GiftLessons } from "./GiftLessons.ts";
import type { GuidePattern } from "./GuidePattern.ts";
import { lessonHidePlace } from "./lessonHidePlace.ts";

/** Distance to the gate at which the player is through, in metres. */
const GATE_DISTANCE = 3;
/** Distance to the grail from which on the player needn't hide any more, in metres. */
const GRAIL_DISTANCE = 10;
/** Time for which the catcher stares at the player, in ms. */
const STARING_TIME = 1100;
/** Time until it follows the player, in ms. */
const HEAD_START = 3000;

/** Lessons about hiding, waiting and running. After three blows they start over. */
export class EscapeLessons {
  private course = new Course();
  private readonly blows: Blows;
  private readonly gifts: GiftLessons;

  constructor(private readonly mode: GuidePattern) {
    this.blows = new Blows(mode, () => void this.startOver());
    this.gifts = new GiftLessons(mode);
  }

  /** Called while the screen is dark. */
  begin(): void {
    this.course = new Course();
    void this.teach(this.course);
  }

  private get hud() {
    return this.mode.match.gameViewMgr;
  }

  private get place(): Vector3 {
    return this.mode.match.roleEntity.transform.position;
  }

  private async teach(course: Course): Promise<void> {
    const { mode, hud } = this;
    const { match, signposts, hider } = mode;
    const { checkPos } = match.portal;
    await this.meetCatcher(course);
    void this.gifts.teach(course);
    matchTimer.once(HEAD_START, course, () => mode.catcher.walk());

    hud.showGuideTxt(GuideCaption.hide, true);
    hud.breathHideBtn(true);
    await course.until(() => hider.hides || this.place.distanceTo(checkPos) <= GRAIL_DISTANCE);
    hud.breathHideBtn(false);
    hud.showGuideTxt(GuideCaption.hide, false);
    if (hider.hides) await this.stayHidden(course);
    match.mapMgr.setBossHightLight(false);

    hud.showGuideTxt(GuideCaption.portal, true);
    signposts.leadTo(checkPos);
    await course.until(() => isAtGrail(match));
    hud.showGuideTxt(GuideCaption.portal, false);

    hud.showGuideTxt(GuideCaption.gate, true);
    signposts.stop();
    hider.rest();
    hud.showRocker(false);
    hud.showBtnBox(false);
    await course.after(breakSeal(match));
    hider.act();
    signposts.leadTo(gatePlace);
    await course.until(() => this.place.distanceTo(gatePlace) < GATE_DISTANCE);
    course.end();
    mode.leaveCastle();
  }

  private async meetCatcher(course: Course): Promise<void> {
    const { match, catcher, hider, signposts } = this.mode;
    const { screens, mapMgr } = match;
    catcher.appear();
    mapMgr.initLookAtBossCamNode();
    void screens.playDarkPageAni(false, 400, 50);
    await course.wait(STARING_TIME);
    catcher.taunt();
    await course.wait(AnimationTable.monster.taunt.time);
    await course.after(screens.playDarkPageAni(true, 300, 50));
    mapMgr.removeLookAtBossCam();
    signposts.leadTo(lessonHidePlace(match));
    void screens.playDarkPageAni(false, 400, 50);
    hider.buttons.canHide = true;
    hider.act();
  }

  private async stayHidden(course: Course): Promise<void> {
    const { hud } = this;
    const { match, signposts, hider, catcher } = this.mode;
    UmengPlatform.onceTrackEvent("guide_hide");
    signposts.stop();
    match.mapMgr.setBossHightLight(true);
    this.tellToWait(true);
    const { stateSystem } = match.roleEntity;
    await course.until(() => stateSystem.isHide || !hider.hides);
    if (hider.hides) catcher.comeBy();
    const isOver = () => catcher.isGone || !hider.hides;
    while (!isOver()) {
      const { frightens } = catcher;
      // The text would cover the catcher's face.
      this.tellToWait(!frightens);
      await course.until(() => isOver() || catcher.frightens !== frightens);
    }
    this.tellToWait(false);
    if (!hider.hides) return;
    hud.showGuideTxt(GuideCaption.comeOut, true);
    hud.setExitBtnStrongEffect(true);
    await course.until(() => !hider.hides);
    hud.showGuideTxt(GuideCaption.comeOut, false);
  }

  private tellToWait(show: boolean): void {
    this.hud.showGuideTxt(GuideCaption.wait, show);
    this.hud.breathGuideTxt(GuideCaption.wait, show);
  }

  private async startOver(): Promise<void> {
    const { match, catcher, hider, signposts, revivePlace } = this.mode;
    const player = match.roleEntity;
    this.course.end();
    signposts.stop();
    catcher.rest();
    hider.rest();
    await match.screens.playDarkPageAni(true, 200, 24);
    if (match.mapMgr.curMap.scene3d.destroyed) return;
    hudParts.hideAll(this.hud);
    this.hud.hideAllGuideTxt();
    catcher.backToStart();
    player.attrSystem.removeAllBuff();
    hider.orders.takeBack("TargetHidePoint", "ExTargetHidePoint", "SelSkill");
    player.mind.reset();
    player.transform.position = revivePlace;
    this.blows.reset();
    this.begin();
  }
}
