import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** Whether a hider can use props now. Only one prop can be used at a time. */
function mayUseProps({ stateSystem, bttree }: GameEntity): boolean {
  const isHeld =
    !stateSystem.isUp ||
    stateSystem.isHide ||
    stateSystem.isControlMachine ||
    stateSystem.isBeControl ||
    stateSystem.canBreakSkillBehavior();
  const use = bttree?.database.getDataByName("SelSkill");
  return !isHeld && (!use || use.isEffect);
}

/** Locks the player's props while they can't be used, and counts for how long each hider is hunted. */
export class PropBtnLockSystem extends GlobalSystem {
  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    this.updatePinTime();
    this.match.gameViewMgr.showPropBtnAllMask(!mayUseProps(this.match.roleEntity));
  }

  /** The screen gets red if the player is hunted, and glows if a catcher has noticed the player. */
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
