import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { Participants } from "../../world/Participants.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { CastlePattern } from "../CastlePattern.ts";
import { TimeLimit } from "../play/TimeLimit.ts";
import { CatcherButtons } from "./CatcherButtons.ts";
import { chooseCatcherCast } from "./chooseCatcherCast.ts";
import { FirstHunt } from "./FirstHunt.ts";
import { PreyWatch } from "./PreyWatch.ts";

/** Row of this kind of match in `mode`. */
const MODE_ID = 2;
/** Id of the tip after a conversion. */
const CONVERSION_TIP = 2002;
/** Time until the screen gets dark, in ms. */
const END_DELAY = 2000;

const DAWN = { lastMinute: "只剩一分钟！天亮前至少要击倒一个躲藏者", dawn: "天亮了，狩猎结束" };

/** The player is the catcher. */
export class CatcherPattern extends CastlePattern {
  protected readonly grailMessage = "圣杯已经被充满了，躲藏者正在逃往大门！";
  private watch!: PreyWatch;
  private firstHunt!: FirstHunt;
  /** At dawn the remaining hiders have escaped. */
  readonly timeLimit = new TimeLimit(this.match, ConfigMgr.instance.getModeCfgById(MODE_ID)!.gameTime, DAWN, () =>
    this.onHidersGone(),
  );

  static chooseParticipants(player: PlayerService): Participants {
    return chooseCatcherCast(player, MODE_ID);
  }

  startGame(): void {
    const { match } = this;
    this.prepare(PatternType.CatcherIII);
    const player = match.roleEntity;
    this.watch = new PreyWatch(match, player);
    this.firstHunt = new FirstHunt(match, this.watch);
    match.listen(EventName.RoleFallDown, this, this.onRoleFallDown);
    match.listen(EventName.RoleDead, this, this.onRoleDead);
    new CatcherButtons(match, player).bind();

    this.beginUpdates();
    match.mapMgr.cameraScript.setTarget(player.model, "boss");
    void match.mapMgr.curMap.catcherstart(this);
  }

  startCheckObj(): void {
    this.timeLimit.start();
    this.watch.start();
    this.firstHunt.start();
  }

  stopCheckObj(): void {
    this.watch.stop();
    this.firstHunt.stop();
  }

  /** The gate opens by itself, so that hiders needn't come to the grail. */
  protected async openWay(): Promise<void> {
    this.startCheckObj();
    await this.match.mapMgr.curMap.openDoor();
  }

  protected afterGrail(): void {
    hudParts.showHunt(this.match.gameViewMgr);
    this.addCameraControl();
    this.addRockerControl();
  }

  /** The player wins with at least one hider that didn't escape. */
  protected onHidersGone(): void {
    const won = this.match.hiderEntities.some(({ stateSystem }) => stateSystem.isDead || stateSystem.isFall);
    this.stopCheckObj();
    void this.endInTheDark(won, END_DELAY);
  }

  private onRoleFallDown(hider: GameEntity): void {
    announce(this.match, { desc: "你击倒了玩家", name1: hider.roleData.getName(), headType: 1, type: 2 });
    this.match.player.dailyKnockDown++;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
  }

  private onRoleDead(hider: GameEntity): void {
    announce(this.match, { desc: "玩家", name1: hider.roleData.getName(), desc1: "变成了木偶", headType: 1 });
    this.match.player.dailyConvertPuppetTimes++;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
    this.match.showTipDialogWithAd(CONVERSION_TIP);
  }
}
