import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { RoleRow } from "../../core/tables/role.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SystemUpdater } from "../../framework/entity/SystemUpdater.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { PatternKind } from "../../framework/match/PatternKind.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { MemoryState, type TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import type { Participants } from "../../world/Participants.ts";
import { createCatchers } from "../build/createCatchers.ts";
import { createComputerHiders } from "../build/createComputerHiders.ts";
import { createCreatures } from "../build/createCreatures.ts";
import { createHelpers } from "../build/createHelpers.ts";
import { createMapObjects } from "../build/createMapObjects.ts";
import { createPlayersHider } from "../build/createPlayersHider.ts";
import { hiderPlaces } from "../build/hiderPlaces.ts";
import { GameModeBase } from "../GameModeBase.ts";
import { Grail } from "../play/Grail.ts";
import { GrailScene } from "../play/GrailScene.ts";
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
/** Hiders left at which the others have it easier, and how long that is said, in ms. */
const FEW = 2;
const EASIER_TIP = 6000;

/** The player is one of the hiders. */
export class NormalPattern extends GameModeBase {
  /** The catcher has been born. */
  isGameStarted = false;
  readonly grail: Grail;
  readonly grailScene: GrailScene;
  private readonly wayOut = new WayOut(this);
  private readonly timeLimit: TimeLimit;
  private buttons!: HiderButtons;
  private hiddenWatch!: HiddenWatch;
  /** The player works at a machine, in front of the timing game. */
  private isAtMachine = false;

  constructor(match: Match) {
    super(match);
    this.grail = new Grail(match);
    this.grailScene = new GrailScene(match);
    this.timeLimit = new TimeLimit(match, ConfigMgr.instance.getModeCfgById(MODE)!.gameTime, () => this.onGameEnd(false));
  }

  static chooseParticipants(player: PlayerService): Participants {
    return chooseNormalCast(player, MODE);
  }

  /** All machines are lit. */
  get isEscapeToPortalState(): boolean {
    return this.match.mapMgr.curMap.endAniSp.active;
  }

  startGame(): void {
    const { match } = this;
    const { player, gameViewMgr: hud } = match;
    player.CrystalNum = player.statueLitNum = 0;
    player.gameTimes++;
    player.curTryRoleSkin = -1;
    hud.setCrystalPro(0, 0);
    const role = this.createEverybody();
    this.listen();

    new SkillButtons(match, role).bind();
    new PropButtons(match, role).unpack();
    hud.setExHideBtnClick(() => this.onRoleExHidePoint());
    hud.setHeadIcons(match.playerCampEntities);
    const [{ roleData }] = match.bossMonsterEntities;
    hud.setBossHeadIcon(roleData.headIconUrl);
    hud.setBossName(roleData.getName());
    hud.showMsgBox(true);

    match.startUpdates();
    SystemUpdater.instance.addSystem(new PropBtnLockSystem(match));
    matchTimer.frameLoop(1, this, this.check);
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

  addRockerControl(): void {
    this.controls.addRockerControl();
  }

  removeRockerControl(): void {
    this.controls.removeRockerControl();
  }

  addCameraControl(): void {
    this.controls.addCameraControl();
  }

  removeCameraControl(): void {
    this.controls.removeCameraControl();
  }

  /** Times in ms. */
  async endInTheDark(won: boolean, delay: number): Promise<void> {
    const { screens, gameViewMgr } = this.match;
    await screens.playDarkPageAni(true, 1500, delay);
    gameViewMgr.showStrugleView(false);
    this.onGameEnd(won);
    await screens.playDarkPageAni(false, 200, 100);
  }

  /** Whoever leaves keeps what it brought and found; the others lose it. */
  protected override settle(won: boolean): void {
    const { player, tempProps, roleEntity } = this.match;
    this.grailScene.stopSound();
    SoundMgr.instance.stopSoundByName((roleEntity!.roleData.cfg as RoleRow).fallSound);
    player.suiProps = player.suiProps.map(() => "");
    if (!won) return;
    roleEntity!.stateSystem.isClear = true;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, roleEntity!);
    for (const [id, count] of Object.entries(tempProps)) player.addProp(Number(id), count);
  }

  private createEverybody(): GameEntity {
    const { match } = this;
    createMapObjects(match);
    const places = hiderPlaces(match.mapId, match.participants.playerDatas.length);
    const role = createPlayersHider(match, PatternKind.Normal, places[0]);
    createComputerHiders(match, PatternKind.Normal, places);
    createCatchers(match);
    createCreatures(match);
    createHelpers(match);
    const prey = [...match.playerCampEntities, ...match.CallRobotCampEntities];
    for (const { hatredSystem } of match.monsterCampEntities) hatredSystem.setTagets(prey);
    match.overlapSys.setEntities(match.allEntities);
    this.buttons = new HiderButtons(match, role);
    return role;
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
    match.listen(EventName.CHECK_PLAYER_CAMP_STATE, this, this.checkPlayerCampState);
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

  /** In each tick, until everybody has seen the grail shine. */
  private check(): void {
    this.grail.refresh();
    const isLit = this.grail.isFull || AppConfig.debug_oneJewelToOpenDoor;
    if (!isLit || this.isAtMachine || this.grailScene.hasPlayed) return;
    matchTimer.clear(this, this.check);
    void this.showGrail();
  }

  private async showGrail(): Promise<void> {
    const hud = this.match.gameViewMgr;
    this.buttons.stop();
    this.removeRockerControl();
    this.removeCameraControl();
    hud.hideAll();
    await this.grailScene.play("圣杯已经满了，触摸圣杯打开时空禁锢！");
    this.backToPlay();
  }

  private backToPlay(): void {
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

  /** Somebody fell, died or escaped. */
  private checkPlayerCampState(): void {
    const { hiderEntities, mapMgr, screens } = this.match;
    const { curMap } = mapMgr;
    const states = hiderEntities.map(({ stateSystem }) => stateSystem);
    if (!states.some(({ isDead, isFall, isClear }) => !(isDead || isFall || isClear))) {
      // Who lies down while the gate is open may still be saved, or lost.
      if (curMap.doorOpen && states.some(({ isDead, isClear }) => !isDead && !isClear)) return;
      screens.showTips("所有躲藏者都倒下了");
      GlobalEvents.instance.event(EventName.MOVESOUND_END);
      void this.endInTheDark(false, 4000);
      return;
    }
    if (curMap.isEasyMode || states.filter(({ isDead }) => !isDead).length > FEW) return;
    curMap.isEasyMode = true;
    screens.showTips("只剩下几个人了，水晶变得更容易点亮", EASIER_TIP);
  }
}
