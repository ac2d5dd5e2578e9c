import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";

/** Line of the debug panel that shows the robot's time. */
const ROBOT_LINE = 1;

/** Removes a called character at the end of its time. */
export class Lifetime {
  /** ms since its call. */
  private passed = 0;

  constructor(private readonly entity: GameEntity) {}

  update(): void {
    const { survivalTime, stateSystem } = this.entity;
    if (survivalTime <= 0) return;
    if (this.passed === 0) this.announceCreature();
    this.passed += matchTimer.delta;
    this.showTime(true);
    if (this.passed > survivalTime * 1000) stateSystem.toStandby();
  }

  /** Resets the time for the next call. */
  end(): void {
    this.passed = 0;
    this.showTime(false);
  }

  /** Shows developers the time. */
  private showTime(lives: boolean): void {
    const { roleData, survivalTime, match } = this.entity;
    const seconds = this.passed / 1000;
    if (roleData.type !== EntityType.robot) match.gameViewMgr.showMonsterSurvivalTime(survivalTime, seconds);
    else if (AppConfig.showbuffDesc) match.gameViewMgr.showSkillDebug(lives, ROBOT_LINE, survivalTime, seconds);
  }

  private announceCreature(): void {
    if (this.entity.roleData.type !== EntityType.Monster) return;
    GlobalEvents.instance.event(EventName.START_TIMES);
    announce(this.entity.match, { desc: "召唤物来到了古堡", type: 1 });
  }
}
