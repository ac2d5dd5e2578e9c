import { ConfigMgr } from "../core/ConfigMgr.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import type { PatternType } from "../framework/match/PatternType.ts";
import { waitsForLight } from "../framework/match/waitsForLight.ts";
import type { TargetSlotState } from "../framework/records/TargetSlotState.ts";
import type { Match } from "../world/Match.ts";
import { hudParts } from "../world/scenes/hudParts.ts";
import type { SceneMode } from "../world/scenes/SceneMode.ts";
import { CastleVeins } from "../world/veins/CastleVeins.ts";
import { createEverybody } from "./build/createEverybody.ts";
import { createPuppetEntity } from "./build/createPuppetEntity.ts";
import { DebugKeys } from "./debug/DebugKeys.ts";
import { DebugTools } from "./debug/DebugTools.ts";
import { GameModeBase } from "./GameModeBase.ts";
import { Grail } from "./play/Grail.ts";
import { GrailScene } from "./play/GrailScene.ts";
import type { TimeLimit } from "./play/TimeLimit.ts";

/** Time for which the player reads of it, in ms. */
const EASY_MODE_TIP_TIME = 6000;
/** Interval between two choices of the crystals to which the veins lead, in ms. */
const VEINS_INTERVAL = 1500;

/**
 * A whole match in the castle: four machines fill the grail, then the gate opens. Base class for hiders' and catchers'
 * matches.
 */
export abstract class CastlePattern extends GameModeBase implements SceneMode {
  /** Play has begun. */
  isGameStarted = false;
  abstract readonly timeLimit: TimeLimit;
  readonly grail: Grail;
  readonly grailScene: GrailScene;
  private veins!: CastleVeins;

  /** Whether the player has won, as soon as it is decided. */
  private ending: boolean | undefined;

  constructor(match: Match) {
    super(match);
    this.grail = new Grail(match);
    this.grailScene = new GrailScene(match, "portalKeep");
  }

  /** Whether all machines are lit. */
  get isEscapeToPortalState(): boolean {
    return this.match.mapMgr.curMap.endAniSp.active;
  }

  abstract startCheckObj(): void;
  abstract stopCheckObj(): void;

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

  /** Ends the match once. `delay` is the time until the screen gets dark, in ms. */
  async endInTheDark(won: boolean, delay: number): Promise<void> {
    if (this.ending !== undefined) return;
    this.ending = won;
    const { screens, gameViewMgr } = this.match;
    GlobalEvents.instance.event(EventName.MOVESOUND_END);
    await screens.playDarkPageAni(true, 1500, delay);
    gameViewMgr.showStrugleView(false);
    // The player may have passed the gate in the meantime.
    this.onGameEnd(won || this.match.roleEntity.stateSystem.isClear);
    await screens.playDarkPageAni(false, 200, 100);
  }

  /** Shows the full grail to the player, and continues the match. */
  async showGrail(): Promise<void> {
    this.stopCheckObj();
    this.removeRockerControl();
    this.removeCameraControl();
    const { gameViewMgr: hud } = this.match;
    hudParts.hideAll(hud);
    hud.showStrugleView(false);
    await this.grailScene.play(this.grailMessage);
    this.afterGrail();
    await this.openWay();
  }

  /** Creates all characters, and sets up the screen. */
  protected prepare(kind: PatternType): void {
    const { match } = this;
    const { player, gameViewMgr: hud } = match;
    player.CrystalNum = player.statueLitNum = 0;
    player.gameTimes++;
    player.curTryRoleSkin = -1;
    hud.setCrystalPro(0, 0);
    createEverybody(match, kind);
    hud.setHeadIcons(match.playerCampEntities);
    const [{ roleData }] = match.bossMonsterEntities;
    hud.setBossHeadIcon(roleData.headIconUrl);
    hud.setBossName(roleData.getName());
    hud.showMsgBox(true);
    this.veins = new CastleVeins(match);
    matchTimer.loop(VEINS_INTERVAL, this, this.updateVeins);
    match.listen(EventName.CHECK_PLAYER_CAMP_STATE, this, this.checkPlayerCampState);
    match.listen(EventName.RoleTreatSuc, this, this.onRoleTreat);
    match.listen(EventName.RoleBecomePuppet, this, (hider) => createPuppetEntity(match, hider));
  }

  /** Leads the veins to the crystals that wait, as soon as they are visible. */
  private updateVeins(): void {
    const { machineMStates, mapMgr } = this.match;
    if (!mapMgr.curMap.bossIsShow) return;
    const waiting = machineMStates.filter(({ entity }) => waitsForLight(entity));
    const wanted = waiting.filter((machine) => this.isOfUse(machine));
    this.veins.leadTo((wanted.length ? wanted : waiting).map(({ entity }) => entity.checkPos));
  }

  /** Whether an unlit crystal is worth a way for the player. */
  protected isOfUse(_machine: TargetSlotState<MachineObject>): boolean {
    return true;
  }

  protected override get outcome(): boolean | undefined {
    return super.outcome ?? this.ending;
  }

  protected override settle(_won: boolean): void {
    this.grailScene.stopSound();
  }

  protected beginUpdates(): void {
    this.match.startUpdates();
    matchTimer.frameLoop(1, this, this.check);
    const tools = new DebugTools(this);
    if (AppConfig.gua) tools.bindPanel();
    if (AppConfig.Debug) new DebugKeys(this, tools).start();
  }

  /** Whether the full grail can be shown now. */
  protected mayShowGrail(): boolean {
    return true;
  }

  /** The message while the grail is shown. */
  protected abstract readonly grailMessage: string;

  /** Opens the way to the gate. */
  protected abstract openWay(): void | Promise<void>;

  /** Restores the player's controls after the film. */
  protected abstract afterGrail(): void;

  /** Called when no hider stands, and fallen ones can't change the result. */
  protected abstract onHidersGone(): void;

  /** Called in each tick until the grail has been shown. */
  private check(): void {
    this.grail.refresh();
    const isLit = this.grail.isFull || AppConfig.debug_oneJewelToOpenDoor;
    if (!isLit || !this.isGameStarted || !this.mayShowGrail()) return;
    matchTimer.clear(this, this.check);
    void this.showGrail();
  }

  private onRoleTreat(hider: GameEntity): void {
    const { stateSystem, mind } = hider;
    mind.reset();
    stateSystem.isDead = stateSystem.isFall = stateSystem.isAbsorb = false;
    stateSystem.removeAbsorbEff();
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
  }

  /** Called when a hider falls, dies or escapes. */
  private checkPlayerCampState(): void {
    if (this.ending !== undefined) return;
    const { match } = this;
    const { hiderEntities, mapMgr, screens } = match;
    const { curMap } = mapMgr;
    const states = hiderEntities.map(({ stateSystem }) => stateSystem);
    if (!states.some(({ isUp }) => isUp)) {
      // With an open gate, fallen hiders may still escape.
      if (!curMap.doorOpen || states.every(({ isOut }) => isOut)) this.onHidersGone();
      return;
    }
    const { easyModeHiders } = ConfigMgr.instance.getGlobalCfg();
    if (curMap.isEasyMode || states.filter(({ isDead }) => !isDead).length > easyModeHiders.value) return;
    curMap.isEasyMode = true;
    if (!match.roleEntity.stateSystem.isOut) screens.showTips("只剩下几个人了，水晶变得更容易点亮", EASY_MODE_TIP_TIME);
  }
}
