import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";

/** Of the debug panel. */
const ROBOT_LINE = 1;

/** Sends a called character away when its time is up. */
export class Lifetime {
  /** ms since it was called */
  private passed = 0;

  constructor(private readonly entity: GameEntity) {}

  update(): void {
    const { survivalTime, stateSystem } = this.entity;
    if (survivalTime <= 0) return;
    if (this.passed === 0) this.announceCreature();
    this.passed += matchTimer.delta;
    this.tell(true);
    if (this.passed > survivalTime * 1000) stateSystem.toStandby();
  }

  /** The next call gives it its whole time again. */
  end(): void {
    this.passed = 0;
    this.tell(false);
  }

  /** For developers. */
  private tell(lives: boolean): void {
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
