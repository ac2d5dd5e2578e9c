import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { ComeOutAction } from "./ComeOutAction.ts";

/** ms between two looks out of the hide point. */
const LOOK = 100;

/** Waits in its hide point until the danger has passed, or its air is used up, and comes out. */
export class ExHideStayAction extends ComeOutAction {
  protected override async act(): Promise<void> {
    const end = this.stayTime() * 1000;
    const breath = this.entity.roleData.role.breathHoldTime * 1000;
    for (let [stayed, calm] = [0, 0]; calm < end && stayed < breath; stayed += LOOK) {
      await this.wait(LOOK);
      if (!this.seesDanger()) calm += LOOK;
    }
    await this.comeOut(1500);
  }

  /** Seconds; the player's series of wins makes it longer, where the player is the catcher. */
  private stayTime(): number {
    const { gameMgr, player } = this.match;
    const row = gameMgr.isPattern(PatternType.CatcherIII) ? player.getDynamicDifficultyCfgByStreak() : undefined;
    return row?.safeBoxStayTime ?? ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "safeBoxStayTime_default")!;
  }

  /** A catcher who lurks before the hide point has to go away first: else waiting there would always pay. */
  private seesDanger(): boolean {
    const camera = this.hidePoint.value?.camera;
    if (!camera) return false;
    const [range, angle] = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "fieldOfVisionInSafeBoxForPlayer")!;
    const { forward, position } = camera.transform;
    const isAhead = ({ transform }: GameEntity) => VectorMath.sectorRangeDectect(forward.negate(), position, transform.position, range, angle / 2);
    return this.match.gameMgr.monsterCampEntities.some((catcher) => !catcher.isPause && isAhead(catcher));
  }
}
