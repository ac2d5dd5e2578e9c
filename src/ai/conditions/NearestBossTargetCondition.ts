import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether a called robot has found a catcher. It keeps the nearest one until it is towed or gone. */
export class NearestBossTargetCondition extends SelfConditionNode {
  private readonly catcher = this.slot("RobotFollowBoss");

  override check(): boolean {
    const present = this.catcher.value?.stateSystem;
    if (present && !present.beTraction && !present.isDead) return true;
    const nearest = this.entity.stateSystem.isDead ? undefined : this.nearest();
    if (nearest) this.catcher.value = nearest;
    return nearest !== undefined;
  }

  private nearest(): GameEntity | undefined {
    const place = this.entity.transform.position;
    const distance = (catcher: GameEntity) => catcher.transform.position.distanceTo(place);
    const seen = this.match.gameMgr.monsterCampEntities.filter(
      ({ sp, stateSystem }) => sp?.active && !stateSystem.isDead,
    );
    return seen.sort((a, b) => distance(a) - distance(b))[0];
  }
}
