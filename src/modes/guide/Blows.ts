import { EventName } from "../../core/EventName.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { cry } from "../../systems/cry.ts";
import { playFrom } from "../../systems/playFrom.ts";
import type { GuidePattern } from "./GuidePattern.ts";

/** Number of blows until the lesson starts over. */
const MAX_BLOWS = 3;
/** Duration of the health ring's animation in ms. */
const RING_TIME = 1000;
/** Time for which the player reels, in ms. */
const REELING_TIME = 1500;
/** Time until the catcher follows again, in ms. */
const HEAD_START = 500;

/** Blows of the catcher in the guided match. They don't kill, but after the third one the lesson starts over. */
export class Blows {
  private count = 0;
  private readonly health = { share: 1 };

  constructor(
    private readonly mode: GuidePattern,
    private readonly onThird: () => void,
  ) {
    mode.match.listen(EventName.BossHit, this, this.take);
  }

  reset(): void {
    matchTimer.clearAll(this);
    this.mode.match.player.isstand = true;
    this.count = 0;
    this.showHealth(1, 0);
  }

  private take(): void {
    const { isHide, isClear } = this.mode.match.roleEntity.stateSystem;
    if (isHide || isClear) return;
    if (++this.count < MAX_BLOWS) void this.reel();
    else this.onThird();
  }

  private async reel(): Promise<void> {
    const { match, controls, catcher, hider } = this.mode;
    const player = match.roleEntity;
    this.showHealth(1 - this.count / MAX_BLOWS, RING_TIME);
    match.player.isstand = false;
    controls.removeRockerControl();
    player.restartAni(AnimationTable.role.hit1);
    cry(player);
    catcher.entity.setPause(true);
    catcher.entity.restartAni(AnimationTable.monster.taunt);
    playFrom(catcher.entity, "voiceLaughR2001", { ducksOthers: true });
    await matchTimer.wait(REELING_TIME, this);
    match.player.isstand = true;
    if (!hider.hides) controls.addRockerControl();
    await matchTimer.wait(HEAD_START, this);
    catcher.entity.setPause(false);
  }

  private showHealth(share: number, ms: number): void {
    const { health, mode } = this;
    matchTweens.stopAll(health);
    matchTweens.to(health, { share }, ms, { onStep: () => mode.match.gameViewMgr.setGuideHealth(health.share) });
  }
}
