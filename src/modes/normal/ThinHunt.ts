import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../../ai/walking/WalkAction.ts";

/** Metres, and ms between two blows. */
const REACH = 1.6;
const PAUSE = 2800;

/** Runs after the nearest hider and strikes it. */
export class ThinHunt extends WalkAction {
  protected override readonly renewal = 30;
  private nextBlow = 0;

  protected override goal(): Node3D | undefined {
    return this.prey()?.sp;
  }

  override execute(): BTStatus {
    const prey = this.prey();
    if (prey && this.distanceTo(prey) < REACH && matchTimer.now >= this.nextBlow) this.strike(prey);
    return super.execute();
  }

  private strike(prey: GameEntity): void {
    this.nextBlow = matchTimer.now + PAUSE;
    prey.attrSystem.countHp(-this.entity.attrSystem.attackPoint);
    if (prey.attrSystem.healthPoint === 0) prey.stateSystem.isDead = true;
  }

  private prey(): GameEntity | undefined {
    const alive = this.match.gameMgr.playerCampEntities.filter((hider) => hider.stateSystem.canBeAttack());
    return alive.sort((a, b) => this.distanceTo(a) - this.distanceTo(b))[0];
  }

  private distanceTo(other: GameEntity): number {
    return other.transform.position.distanceTo(this.entity.transform.position);
  }
}
