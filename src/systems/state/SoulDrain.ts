import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { ProgressLine } from "../../framework/match/ProgressLine.ts";

/** Takes the soul of a hider in a circle. A hider without a soul becomes a puppet. */
export class SoulDrain {
  private progressingMsg: ProgressLine | undefined;

  constructor(private readonly entity: GameEntity) {}

  update(): void {
    const { entity } = this;
    const { stateSystem } = entity;
    if (!stateSystem.isAbsorb) {
      this.removeLine();
      return;
    }
    if (!stateSystem.isBeTreat) stateSystem.toPuppetEnergy -= (stateSystem.getDrain() * matchTimer.delta) / 1000;
    const lost = 1 - stateSystem.getPercentAnti();
    // Computer hiders give up hopeless rescues by this value, but never the player's.
    if (!entity.isMainRole) stateSystem.toPuppetProgress = lost;
    this.showBecomePuppetMsg(lost);
    if (entity.isMainRole) GlobalEvents.instance.event(EventName.MainRoleBeAbsorb);
    if (stateSystem.toPuppetEnergy <= 0 && !(entity.isMainRole && AppConfig.debug_god)) this.becomePuppet();
  }

  removeLine(): void {
    this.progressingMsg?.remove();
    this.progressingMsg = undefined;
  }

  private showBecomePuppetMsg(lost: number): void {
    this.progressingMsg ??= this.beginLine();
    this.progressingMsg.show(`${Math.round(lost * 100)}%`);
  }

  private beginLine(): ProgressLine {
    const { match, roleData } = this.entity;
    const isHunt = match.gameMgr.isPattern(PatternType.CatcherIII);
    return new ProgressLine({
      desc: isHunt ? "躲藏者" : "玩家",
      headType: isHunt ? 1 : 2,
      name1: roleData.getName(),
      desc1: "正在变成木偶",
    });
  }

  private becomePuppet(): void {
    const { entity } = this;
    const { stateSystem, bttree, sp } = entity;
    stateSystem.isDead = true;
    bttree?.reset();
    stateSystem.isAbsorb = false;
    stateSystem.removeAbsorbEff();
    // Its tree has another update in this tick.
    entity.setPause(true);
    if (sp) sp.active = false;
    const { instance: events } = GlobalEvents;
    events.event(EventName.UpdateHeadIcon, entity);
    events.event(EventName.RoleBecomePuppet, entity);
    events.event(EventName.CHECK_PLAYER_CAMP_STATE);
  }
}
