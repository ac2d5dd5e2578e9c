import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import { mayUseProps } from "./mayUseProps.ts";

/** Locks the props while the player can't use them, and counts how long each hider keeps a catcher busy. */
export class PropBtnLockSystem extends GlobalSystem {
  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    this.updatePinTime();
    this.match.gameViewMgr.showPropBtnAllMask(!mayUseProps(this.match.roleEntity));
  }

  /** Who is after the player turns the screen red; who has only noticed it makes the screen glow. */
  private updatePinTime(): void {
    const { monsterCampEntities, roleEntity, gameViewMgr } = this.match;
    const hunter = hunterOf(roleEntity);
    let hasNoticed = false;
    for (const monster of monsterCampEntities) {
      const { target, totalHatreds } = monster.hatredSystem;
      if (monster.isPause || !target) continue;
      target.gameInfo.pinMonsterTime += matchTimer.delta;
      if (monster === hunter) return gameViewMgr.showRedScreenEffect(true);
      hasNoticed ||= totalHatreds[0] > 0;
    }
    if (hasNoticed) gameViewMgr.showRedScreen();
    else gameViewMgr.showRedScreenEffect(false);
  }
}
