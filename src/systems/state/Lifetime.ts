import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";

/** Sends a called character away when its time is up. */
export class Lifetime {
  /** ms since it was called */
  private passed = 0;

  constructor(private readonly entity: GameEntity) {}

  update(): void {
    const { survivalTime, stateSystem, match } = this.entity;
    if (survivalTime <= 0) return;
    if (this.passed === 0) this.announceCreature();
    this.passed += matchTimer.delta;
    match.gameViewMgr.showMonsterSurvivalTime(survivalTime, this.passed / 1000);
    if (this.passed > survivalTime * 1000) stateSystem.toStandby();
  }

  /** The next call gives it its whole time again. */
  end(): void {
    this.passed = 0;
  }

  private announceCreature(): void {
    if (this.entity.roleData.type !== EntityType.Monster) return;
    GlobalEvents.instance.event(EventName.START_TIMES);
    announce(this.entity.match, { desc: "召唤物来到了古堡", type: 1 });
  }
}
