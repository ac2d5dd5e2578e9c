import { keepArmsLength } from "../../ai/player/keepArmsLength.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { Participants } from "../../world/Participants.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { CastlePattern } from "../CastlePattern.ts";
import { TimeLimit } from "../play/TimeLimit.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { CatcherButtons } from "./CatcherButtons.ts";
import { chooseCatcherCast } from "./chooseCatcherCast.ts";
import { PreyWatch } from "./PreyWatch.ts";
import { showLastCatch } from "./showLastCatch.ts";
import { WayToPrey } from "./WayToPrey.ts";

const MODE = 2;
const CONVERTED = 2002;
/** ms until the gate is heard to shut for good, and until it grows dark. */
const SHUTS = 1000;
const LAST_LOOK = 3200;

/** Share of the player's strength once the first one is lost: the others sell their lives dearly. */
const TOUGHER = 0.8;
/** ms that a hunter has to get to the gate before it opens. */
const HEAD_START = 15_000;

const GATE_TIP = "大门开了！跟着蓝光去守住大门，别让他们逃走";
const GATE_TIP_LATER = "大门开了！这个变成木偶后，跟着蓝光去守大门";

const DAWN = { lastMinute: "只剩一分钟！天亮前至少要击倒一个躲藏者", dawn: "天亮了，狩猎结束" };

/** The player is the catcher. */
export class CatcherPattern extends CastlePattern {
  protected readonly grailMessage = `圣杯满了，大门${HEAD_START / 1000}秒后打开！跟着蓝光去守住它`;
  private watch!: PreyWatch;
  private wayToPrey!: WayToPrey;
  /** At dawn the hunt is over as if the others had got away. */
  readonly timeLimit = new TimeLimit(
    this.match,
    ConfigMgr.instance.getModeCfgById(MODE)!.gameTime,
    DAWN,
    () => this.onHidersGone(),
  );

  static chooseParticipants(player: PlayerService): Participants {
    return chooseCatcherCast(player, MODE);
  }

  startGame(): void {
    const { match } = this;
    this.prepare(PatternType.CatcherIII);
    const wayToPrey = (this.wayToPrey = new WayToPrey(match));
    const player = match.roleEntity;
    this.watch = new PreyWatch(match, player, wayToPrey);
    match.listen(EventName.RoleFallDown, this, this.onRoleFallDown);
    match.listen(EventName.RoleDead, this, this.onRoleDead);
    new CatcherButtons(match, player).bind();

    this.beginUpdates();
    matchTimer.frameLoop(1, player, keepArmsLength, [player]);
    match.mapMgr.cameraScript.setTarget(player.model, "boss");
    void match.mapMgr.curMap.catcherstart(this).then(() => wayToPrey.begin());
  }

  startCheckObj(): void {
    this.timeLimit.start();
    this.watch.start();
  }

  stopCheckObj(): void {
    this.watch.stop();
  }

  /** Also round a corner: prey that one runs after would be gone after a film. */
  protected override get isChase(): boolean {
    return super.isChase || this.wayToPrey.isChase;
  }

  /** The gate opens by itself: hiders would have to come to the grail, where the player waits. */
  protected async openWay(): Promise<void> {
    const { curMap } = this.match.mapMgr;
    this.startCheckObj();
    await matchTimer.wait(HEAD_START, curMap);
    if (!this.match.hiderEntities.some(({ stateSystem }) => stateSystem.isUp)) return;
    const isBesideVictim = nearestFallen(this.match.roleEntity) !== undefined;
    this.watch.advice.say(isBesideVictim ? GATE_TIP_LATER : GATE_TIP);
    await curMap.openDoor();
  }

  protected afterGrail(): void {
    hudParts.showHunt(this.match.gameViewMgr);
    this.addCameraControl();
    this.addRockerControl();
  }

  /** One who didn't get away is enough. */
  protected onHidersGone(): void {
    const caught = this.match.hiderEntities.filter(({ stateSystem }) => stateSystem.isDead || stateSystem.isFall).length;
    const won = caught > 0;
    // No more advice: it is over.
    this.stopCheckObj();
    this.match.gameViewMgr.showTip(false);
    if (won) {
      this.removeRockerControl();
      this.removeCameraControl();
      showLastCatch(this.match);
      SoundMgr.instance.playSoundByName("gateShut", SHUTS);
    }
    // Faces are above.
    this.match.screens.showTipsDown(won ? `狩猎成功！你留住了${caught}人` : "失败，一个也没留住", LAST_LOOK);
    void this.endInTheDark(won, LAST_LOOK);
  }

  private onRoleFallDown(hider: GameEntity): void {
    const striker = this.watch.hitNews.strikerOf(hider);
    const isHelpers = striker !== undefined && striker !== this.match.roleEntity;
    announce(this.match, { desc: isHelpers ? "你的帮手击倒了玩家" : "你击倒了玩家", name1: hider.roleData.getName(), headType: 1, type: 2 });
    this.match.player.dailyKnockDown++;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
  }

  private onRoleDead(hider: GameEntity): void {
    announce(this.match, { desc: "玩家", name1: hider.roleData.getName(), desc1: "变成了木偶，会替你追人", headType: 1 });
    this.match.player.dailyConvertPuppetTimes++;
    const { attrSystem, roleData } = this.match.roleEntity;
    attrSystem.attackPoint = (roleData.monster.playerAttackPoint ?? attrSystem.attackPoint) * TOUGHER;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
    this.match.showTipDialogWithAd(CONVERTED);
  }
}
