import { platform } from "../../account/platform.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { HitReaction } from "./HitReaction.ts";

/** Pace at which the last blow throws somebody to the floor: who still seems to stand would be struck again. */
const HEAVY = 1.4;

/** A hider that was struck, or thrown off by a machine. */
export class BeHitAction200101 extends HitReaction {
  /** Its health is gone: it won't catch its balance again. */
  private collapses = false;

  override enter(): void {
    this.collapses = false;
    if (this.isMainRole()) this.tellPlayer();
    this.entity.stateSystem.isBeHit = true;
    super.enter();
  }

  /** What a blow takes arrives a moment after it. */
  override execute(): BTStatus {
    if (!this.collapses && this.entity.attrSystem.healthPoint <= 0) {
      this.collapses = true;
      if (this.isMainRole()) this.match.mapMgr.cameraScript.setTarget(this.entity.model, "fall");
      this.entity.playAni(AnimationTable.role.hit_down, true, 0, false, true, HEAVY);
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

  /** Whatever the blow interrupted had hidden the buttons. */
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
