import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { RoleRow } from "../../core/tables/role.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SystemUpdater } from "../../framework/entity/SystemUpdater.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { PatternKind } from "../../framework/match/PatternKind.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { MemoryState, type TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Participants } from "../../world/Participants.ts";
import type { Match } from "../../world/Match.ts";
import { CastlePattern } from "../CastlePattern.ts";
import { TimeLimit } from "../play/TimeLimit.ts";
import { chooseNormalCast } from "./chooseNormalCast.ts";
import { HiddenWatch } from "./HiddenWatch.ts";
import { HiderButtons } from "./HiderButtons.ts";
import { HiderNews } from "./HiderNews.ts";
import { PropBtnLockSystem } from "./PropBtnLockSystem.ts";
import { PropButtons } from "./PropButtons.ts";
import { SkillButtons } from "./SkillButtons.ts";
import { WayOut } from "./WayOut.ts";

const MODE = 1;

/** The player is one of the hiders. */
export class NormalPattern extends CastlePattern {
  protected readonly grailMessage = "圣杯已经满了，触摸圣杯打开时空禁锢！";
  private readonly wayOut = new WayOut(this);
  private readonly timeLimit: TimeLimit;
  private buttons!: HiderButtons;
  private hiddenWatch!: HiddenWatch;
  /** The player works at a machine, in front of the timing game. */
  private isAtMachine = false;

  constructor(match: Match) {
    super(match);
    this.timeLimit = new TimeLimit(match, ConfigMgr.instance.getModeCfgById(MODE)!.gameTime, () => this.onGameEnd(false));
  }

  static chooseParticipants(player: PlayerService): Participants {
    return chooseNormalCast(player, MODE);
  }

  startGame(): void {
    const { match } = this;
    this.prepare(PatternKind.Normal);
    const role = match.roleEntity!;
    this.buttons = new HiderButtons(match, role);
    this.listen();

    new SkillButtons(match, role).bind();
    new PropButtons(match, role).unpack();
    match.gameViewMgr.setExHideBtnClick(() => this.onRoleExHidePoint());

    this.beginUpdates();
    SystemUpdater.instance.addSystem(new PropBtnLockSystem(match));
    match.mapMgr.cameraScript.setTarget(role.sp!);
    void match.mapMgr.curMap.normalStart(this);
  }

  /** What lies about begins to matter to the player. */
  startCheckObj(): void {
    this.timeLimit.start();
    this.buttons.start();
    this.wayOut.startCheckPortal();
  }

  /** Once the grail is lit, the way out stays open to who can still walk. */
  stopCheckObj(): void {
    this.buttons.stop();
    if (!this.isEscapeToPortalState) this.wayOut.stopCheckPortal();
  }

  /** Whoever leaves keeps what it brought and found; the others lose it. */
  protected override settle(won: boolean): void {
    const { player, tempProps, roleEntity } = this.match;
    super.settle(won);
    SoundMgr.instance.stopSoundByName((roleEntity!.roleData.cfg as RoleRow).fallSound);
    player.suiProps = player.suiProps.map(() => "");
    if (!won) return;
    roleEntity!.stateSystem.isClear = true;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, roleEntity!);
    for (const [id, count] of Object.entries(tempProps)) player.addProp(Number(id), count);
  }

  private listen(): void {
    const { match } = this;
    new HiderNews(this);
    this.hiddenWatch = new HiddenWatch(match);
    match.listen(EventName.HideSuc, this, this.onHideSuc);
    match.listen(EventName.RoleExHideSuc, this, this.onRoleExHideSuc);
    match.listen(EventName.TIME_OFF_BYHIDE, this, this.onRoleExHidePoint);
    match.listen(EventName.AddRockControl, this, this.addRockerControl);
    match.listen(EventName.CONTROL_MACHINE, this, this.onControlMachine);
  }

  private onHideSuc(): void {
    this.match.showTipDialogWithAd(1001);
    this.hiddenWatch.start();
  }

  /** The player wants to leave its hide point, or has to. */
  private onRoleExHidePoint(): void {
    const { roleEntity, gameViewMgr } = this.match;
    const { database } = roleEntity!.bttree!;
    const hidePoint = database.getDataByName("TargetHidePoint");
    if (!hidePoint || !roleEntity!.stateSystem.isHide) return;
    database.setData("ExTargetHidePoint", hidePoint);
    gameViewMgr.showPropBtnAllMask(false);
    gameViewMgr.showExHideBtn(false);
    this.hiddenWatch.stop();
  }

  private onRoleExHideSuc(): void {
    const hud = this.match.gameViewMgr;
    hud.showRocker(true);
    hud.showSneakBtn(true);
    hud.showPropBox(true);
    hud.showSkillBtn(true);
    hud.showroleSelfSkillBtn(true);
    this.addRockerControl();
  }

  /** The player has come to a machine: the rest is the timing game's, until it ends. */
  private onControlMachine(entity: GameEntity, state: TargetSlotState<MachineObject>): void {
    const { match } = this;
    if (entity !== match.roleEntity) return;
    const hud = match.gameViewMgr;
    this.isAtMachine = true;
    match.mapMgr.cameraScript.markCamPos();
    hud.showRocker(false);
    hud.showSneakBtn(false);
    hud.showSkillBtn(false);
    hud.showroleSelfSkillBtn(false);
    hud.setControlMachineFinish(() => this.leaveMachine(entity, state), entity, state);
    hud.showControlMachineView(true);
  }

  /** Who is hit at a machine reels first: its tree lets go of the machine by itself. */
  private leaveMachine(entity: GameEntity, state: TargetSlotState<MachineObject>): void {
    const hud = this.match.gameViewMgr;
    this.isAtMachine = false;
    hud.showControlMachineView(false);
    if (state.entity.state === MemoryState.triggered) SoundMgr.instance.playSoundByName("machineLit");
    state.removeUsedBy(entity._index);
    state.removeAimedBy(entity._index);
    if (!entity.skillSystem.lastBeAttkSkill) {
      entity.bttree!.database.setData("TargetMahine", null);
      entity.bttree!.reset();
    }
    hud.showRocker(true);
    this.addRockerControl();
    if (entity.attrSystem.healthPoint === 0) return;
    hud.showSneakBtn(true);
    hud.showSkillBtn(true);
    hud.showroleSelfSkillBtn(true);
    this.startCheckObj();
  }

  /** Not before the player's timing game. */
  protected override mayShowGrail(): boolean {
    return !this.isAtMachine;
  }

  protected afterGrail(): void {
    const { gameViewMgr: hud, roleEntity } = this.match;
    const { isDead, isAbsorb, isFall, isHide } = roleEntity!.stateSystem;
    hud.showHeadContainer(true);
    hud.showBossHeadIcon(true);
    hud.showJewelBox(true);
    hud.showMsgBox(true);
    if (isHide) hud.showExHideBtn(true);
    else this.addCameraControl();
    if (isDead || isAbsorb) return;
    this.wayOut.startCheckPortal();
    if (isHide) return;
    hud.showRocker(true);
    hud.showSneakBtn(true);
    this.addRockerControl();
    if (isFall) return;
    hud.showPropBox(true);
    hud.showBuffBox(true);
    hud.showBtnBox(true);
    hud.showSkillBtn(true);
    hud.showroleSelfSkillBtn(true);
    this.startCheckObj();
  }

  protected onHidersGone(): void {
    this.match.screens.showTips("所有躲藏者都倒下了");
    void this.endInTheDark(false, 4000);
  }
}
