import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { SystemUpdater } from "../../framework/entity/SystemUpdater.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Participants } from "../../world/Participants.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { lookOut } from "../../world/scenes/lookOut.ts";
import { CastlePattern } from "../CastlePattern.ts";
import { DreadSystem } from "../play/DreadSystem.ts";
import { MachineVisit } from "../play/MachineVisit.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";
import { TimeLimit } from "../play/TimeLimit.ts";
import { chooseNormalCast } from "./chooseNormalCast.ts";
import { HiddenWatch } from "./HiddenWatch.ts";
import { HiderButtons } from "./HiderButtons.ts";
import { HiderNews } from "./HiderNews.ts";
import { OwnCrystal } from "./OwnCrystal.ts";
import { PropBtnLockSystem } from "./PropBtnLockSystem.ts";
import { PropButtons } from "./PropButtons.ts";
import { SkillButtons } from "./SkillButtons.ts";
import { WayOut } from "./WayOut.ts";

/** Row of this kind of match in `mode`. */
const MODE_ID = 1;
/** Time until the screen gets dark, in ms. */
const END_DELAY = 4000;

const DAWN = { lastMinute: "只剩一分钟！天亮前逃不出大门就输了", dawn: "天亮了，古堡的大门关上了" };

/** The player is one of the hiders. */
export class NormalPattern extends CastlePattern {
  protected readonly grailMessage = "圣杯已经满了，触摸圣杯打开时空禁锢！";
  private readonly wayOut = new WayOut(this);
  readonly timeLimit = new TimeLimit(this.match, ConfigMgr.instance.getModeCfgById(MODE_ID)!.gameTime, DAWN, () =>
    this.endInTheDark(false, END_DELAY),
  );
  private buttons!: HiderButtons;
  private hiddenWatch!: HiddenWatch;
  private readonly machineVisit = new MachineVisit(this.match, () => this.onMachineLeft());

  static chooseParticipants(player: PlayerService): Participants {
    return chooseNormalCast(player, MODE_ID);
  }

  startGame(): void {
    const { match } = this;
    this.prepare(PatternType.Normal);
    new OwnCrystal(match);
    const role = match.roleEntity;
    this.buttons = new HiderButtons(match, role);
    this.listen();

    new SkillButtons(match, role).bind();
    new PropButtons(match, role).unpack();
    match.gameViewMgr.setExHideBtnClick(() => this.onRoleExHidePoint());

    this.beginUpdates();
    SystemUpdater.instance.addSystem(new PropBtnLockSystem(match));
    SystemUpdater.instance.addSystem(new DreadSystem(match));
    match.mapMgr.cameraScript.setTarget(role.model);
    void match.mapMgr.curMap.normalStart(this);
  }

  /** The player can't use a crystal at which a friend works. */
  protected override isOfUse(machine: TargetSlotState<MachineObject>): boolean {
    return !machine.isTakenFrom(this.match.roleEntity._index);
  }

  /** Starts the checks of the player's surroundings. */
  startCheckObj(): void {
    this.timeLimit.start();
    this.buttons.start();
    this.wayOut.startCheckPortal();
  }

  /** When the grail is full, the way out stays open. */
  stopCheckObj(): void {
    this.buttons.stop();
    if (!this.isEscapeToPortalState) this.wayOut.stopCheckPortal();
  }

  /** The player keeps the props after a victory, and loses them after a defeat. */
  protected override settle(won: boolean): void {
    const { player, tempProps, roleEntity } = this.match;
    super.settle(won);
    SoundMgr.instance.stopSoundByName(roleEntity.roleData.role.fallSound);
    player.suiProps = player.suiProps.map(() => "");
    if (!won) return;
    roleEntity.stateSystem.isClear = true;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, roleEntity);
    for (const [id, count] of Object.entries(tempProps)) player.addProp(Number(id), count);
  }

  private listen(): void {
    const { match } = this;
    new HiderNews(this);
    this.hiddenWatch = new HiddenWatch(match);
    match.listen(EventName.HideSuc, this, this.onHideSuc);
    match.listen(EventName.RoleExHideSuc, this, this.onRoleExHideSuc);
    match.listen(EventName.TIME_OFF_BYHIDE, this, this.onRoleExHidePoint);
    match.listen(EventName.AddRockControl, this, this.onRoleExHideSuc);
  }

  private onHideSuc(): void {
    this.match.showTipDialogWithAd(1001);
    this.hiddenWatch.start();
  }

  /** Lets the player's hider come out, by the button or without breath. */
  private onRoleExHidePoint(): void {
    const { roleEntity, gameViewMgr } = this.match;
    if (!new PlayerOrders(roleEntity).comeOut()) return;
    gameViewMgr.showPropBtnAllMask(false);
    gameViewMgr.showExHideBtn(false);
    this.hiddenWatch.stop();
  }

  /** Called when the player's hider has left its hide point. */
  private onRoleExHideSuc(): void {
    this.hiddenWatch.stop();
    this.goOn();
  }

  private onMachineLeft(): void {
    if (this.goOn()) this.startCheckObj();
  }

  /** Returns the controls to the player. False if the hider lies on the floor. */
  private goOn(): boolean {
    const { match } = this;
    const { attrSystem, stateSystem } = match.roleEntity;
    const stands = attrSystem.healthPoint > 0;
    this.addRockerControl();
    // A controlled hider gets the buttons when it is free again.
    if (stateSystem.isBeControl) return stands;
    match.gameViewMgr.showRocker(true);
    if (stands) hudParts.showLimbs(match);
    return stands;
  }

  /** The grail waits for the end of the player's timing game. */
  protected override mayShowGrail(): boolean {
    return !this.machineVisit.isRunning;
  }

  /** The player opens the gate at the grail. */
  protected openWay(): void {
    if (!this.match.roleEntity.stateSystem.isDead) this.wayOut.startCheckPortal();
  }

  protected afterGrail(): void {
    const { match } = this;
    const { isDead, isFall, isHide } = match.roleEntity.stateSystem;
    hudParts.showHider(match);
    if (!lookOut(match)) this.addCameraControl();
    if (isDead || isHide) return;
    this.addRockerControl();
    if (!isFall) this.startCheckObj();
  }

  protected onHidersGone(): void {
    this.match.screens.showTips("已经没有人能来救援了");
    void this.endInTheDark(false, END_DELAY);
  }
}
