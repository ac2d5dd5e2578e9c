import { platform } from "../../account/platform.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { HitReaction } from "./HitReaction.ts";

/** Speed of the clip of a fall, as a factor. */
const FALL_CLIP_SPEED = 1.4;

/** A hider's reaction to a blow or to a failed machine. */
export class BeHitAction200101 extends HitReaction {
  /** The hit took the last health. */
  private isFalling = false;

  override enter(): void {
    this.isFalling = false;
    if (this.isMainRole()) this.tellPlayer();
    this.entity.stateSystem.isBeHit = true;
    super.enter();
  }

  override execute(): BTStatus {
    // The harm of a blow arrives a moment after its hit.
    if (!this.isFalling && this.entity.attrSystem.healthPoint <= 0) {
      this.isFalling = true;
      if (this.isMainRole()) this.match.mapMgr.cameraScript.setTarget(this.entity.model, "fall");
      this.entity.playAni(AnimationTable.role.hit_down, true, 0, false, true, FALL_CLIP_SPEED);
    }
    return super.execute();
  }

  override exit(): void {
    super.exit();
    this.entity.stateSystem.isBeHit = false;
  }

  protected override playHit(): void {
    this.entity.restartAni(AnimationTable.role.hit1);
  }

  /** Shows the buttons again that the interrupted action had hidden. */
  private tellPlayer(): void {
    platform.vibrateShort();
    const { gameMgr, gameViewMgr } = this.match;
    if (gameMgr.isPattern(PatternType.Guide)) return;
    gameViewMgr.showSkillBtn(true);
    gameViewMgr.showroleSelfSkillBtn(true);
    gameViewMgr.showPropBox(true);
    gameViewMgr.showSneakBtn(true);
  }
}
