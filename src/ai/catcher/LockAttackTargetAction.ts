import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { GuideCaption } from "../../framework/match/GuideCaption.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { StagedAction } from "../StagedAction.ts";

/** Time from the start of the clip until the blow, in ms. */
const BLOW_DELAY = 1000;
/** Number of attacks after which the hints disappear. */
const ATTACKS_WITH_HINTS = 3;
/** Timelines of the arrows that point at the skill and at the prop. */
const ARROW_TIMELINES = [18, 9];

/** Blow of the catcher in the guided match. It is completed even if the target leaves. */
export class LockAttackTargetAction extends StagedAction {
  private readonly locked = this.slot("lockAttkTarget");
  private attacks = 0;

  override exit(): void {
    this.locked.value = undefined;
  }

  protected override async act(): Promise<void> {
    if (++this.attacks % ATTACKS_WITH_HINTS === 0) this.hideHints();
    this.locked.value = this.entity.hatredSystem.target;
    playFrom(this.entity, "guideBossAttack");
    this.entity.restartAni(AnimationTable.monster.attack1);
    await this.wait(BLOW_DELAY);
    GlobalEvents.instance.event(EventName.BossHit);
    await this.wait(AnimationTable.monster.attack1.time - BLOW_DELAY);
  }

  private hideHints(): void {
    const hud = this.match.gameViewMgr;
    hud.showGuideBg(false);
    hud.showGuideTxt(GuideCaption.skill, false);
    for (const timeline of ARROW_TIMELINES) hud.playGuideAni(timeline, false);
  }
}
