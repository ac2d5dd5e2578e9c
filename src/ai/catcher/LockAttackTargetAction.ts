import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { GuideCaption } from "../../framework/match/GuideCaption.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { StagedAction } from "../StagedAction.ts";

/** ms from the start of the clip to the blow. */
const BLOW = 1000;
/** After so many attacks the player needs no more hints. */
const LESSON = 3;
/** Timelines of the arrows at the skill and at the prop. The first one isn't drawn, and is skipped. */
const ARROWS = [18, 9];

/** The catcher of the guided match strikes. What it has begun it ends, even when its target runs away. */
export class LockAttackTargetAction extends StagedAction {
  private readonly locked = this.slot("lockAttkTarget");
  private attacks = 0;

  override exit(): void {
    this.locked.value = undefined;
  }

  protected override async act(): Promise<void> {
    if (++this.attacks % LESSON === 0) this.hideHints();
    this.locked.value = this.entity.hatredSystem.target;
    playFrom(this.entity, "guideBossAttack");
    this.entity.restartAni(AnimationTable.monster.attack1);
    await this.wait(BLOW);
    GlobalEvents.instance.event(EventName.BossHit);
    await this.wait(AnimationTable.monster.attack1.time - BLOW);
  }

  private hideHints(): void {
    const hud = this.match.gameViewMgr;
    hud.showGuideBg(false);
    hud.showGuideTxt(GuideCaption.skill, false);
    for (const timeline of ARROWS) hud.playGuideAni(timeline, false);
  }
}
