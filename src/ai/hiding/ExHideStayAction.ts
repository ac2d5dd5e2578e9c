import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { ComeOutAction } from "./ComeOutAction.ts";

/** Interval between two looks out of the hide point, in ms. */
const CHECK_INTERVAL = 100;

/** Waits in the hide point until no catcher is near or its air is used up, and comes out. */
export class ExHideStayAction extends ComeOutAction {
  protected override async act(): Promise<void> {
    const end = this.stayTime() * 1000;
    const breath = this.entity.roleData.role.breathHoldTime * 1000;
    for (let [stayed, calm] = [0, 0]; calm < end && stayed < breath; stayed += CHECK_INTERVAL) {
      await this.wait(CHECK_INTERVAL);
      if (!this.seesDanger()) calm += CHECK_INTERVAL;
    }
    await this.comeOut(1500);
  }

  /** In seconds. It gets longer with the streak of a player who is the catcher. */
  private stayTime(): number {
    const { gameMgr, player } = this.match;
    const row = gameMgr.isPattern(PatternType.CatcherIII) ? player.getDynamicDifficultyCfgByStreak() : undefined;
    return row?.safeBoxStayTime ?? ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "safeBoxStayTime_default")!;
  }

  /** Whether a catcher stands before the hide point. */
  private seesDanger(): boolean {
    const camera = this.hidePoint.value?.camera;
    if (!camera) return false;
    const [range, angle] = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "fieldOfVisionInSafeBoxForPlayer")!;
    const { forward, position } = camera.transform;
    const isAhead = ({ transform }: GameEntity) =>
      VectorMath.sectorRangeDectect(forward.negate(), position, transform.position, range, angle / 2);
    return this.match.gameMgr.monsterCampEntities.some((catcher) => !catcher.isPause && isAhead(catcher));
  }
}
