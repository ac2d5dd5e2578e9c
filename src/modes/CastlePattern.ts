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

/** Hiders left at which they have it easier, and how long that is said, in ms. */
const FEW = 2;
const EASIER_TIP = 6000;
/** Time between two choices of the crystals to which the castle's veins lead, in ms. */
const VEINS_INTERVAL = 1500;

/** A whole match in the castle, for hider and catcher: four machines fill the grail, the gate opens, and hiders fall or leave. */
export abstract class CastlePattern extends GameModeBase implements SceneMode {
  /** The catcher has been born. */
  isGameStarted = false;
  abstract readonly timeLimit: TimeLimit;
  readonly grail: Grail;
  readonly grailScene: GrailScene;
  private veins!: CastleVeins;

  /** Who has won, from the moment when it was decided. */
  private ending: boolean | undefined;

  constructor(match: Match) {
    super(match);
    this.grail = new Grail(match);
    this.grailScene = new GrailScene(match, "portalKeep");
  }

  /** All machines are lit. */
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

  /** The first call decides. `delay`: ms until it grows dark. */
  async endInTheDark(won: boolean, delay: number): Promise<void> {
    if (this.ending !== undefined) return;
    this.ending = won;
    const { screens, gameViewMgr } = this.match;
    GlobalEvents.instance.event(EventName.MOVESOUND_END);
    await screens.playDarkPageAni(true, 1500, delay);
    gameViewMgr.showStrugleView(false);
    // Who slipped through the gate at the last moment is still on the way out.
    this.onGameEnd(won || this.match.roleEntity.stateSystem.isClear);
    await screens.playDarkPageAni(false, 200, 100);
  }

  /** Everybody sees the grail shine, then play goes on. */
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

  /** Everybody is made, and what all players see is set. */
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
    matchTimer.loop(VEINS_INTERVAL, this, this.tendVeins);
    match.listen(EventName.CHECK_PLAYER_CAMP_STATE, this, this.checkPlayerCampState);
    match.listen(EventName.RoleTreatSuc, this, this.onRoleTreat);
    match.listen(EventName.RoleBecomePuppet, this, (hider) => createPuppetEntity(match, hider));
  }

  /** They glow from the moment when the crystals appear. */
  private tendVeins(): void {
    const { machineMStates, mapMgr } = this.match;
    if (!mapMgr.curMap.bossIsShow) return;
    const waiting = machineMStates.filter(({ entity }) => waitsForLight(entity));
    const wanted = waiting.filter((machine) => this.isOfUse(machine));
    this.veins.leadTo((wanted.length ? wanted : waiting).map(({ entity }) => entity.checkPos));
  }

  /** Whether the player has a reason to go to this crystal, which isn't lit yet. */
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

  /** The grail is full. Answers whether its scene can be shown now. */
  protected mayShowGrail(): boolean {
    return true;
  }

  /** What is said while everybody sees the grail shine. */
  protected abstract readonly grailMessage: string;

  /** Hiders can get to the gate now. */
  protected abstract openWay(): void | Promise<void>;

  /** Play goes on after the film: the player's buttons come back. */
  protected abstract afterGrail(): void;

  /** No hider stands any more, and nobody who lies down can still change the result. */
  protected abstract onHidersGone(): void;

  /** In each tick, until everybody has seen the grail shine. */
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

  /** Somebody fell, died or escaped. */
  private checkPlayerCampState(): void {
    if (this.ending !== undefined) return;
    const { match } = this;
    const { hiderEntities, mapMgr, screens } = match;
    const { curMap } = mapMgr;
    const states = hiderEntities.map(({ stateSystem }) => stateSystem);
    if (!states.some(({ isUp }) => isUp)) {
      // Who lies down while the gate is open may still be saved, or lost.
      if (!curMap.doorOpen || states.every(({ isOut }) => isOut)) this.onHidersGone();
      return;
    }
    if (curMap.isEasyMode || states.filter(({ isDead }) => !isDead).length > FEW) return;
    curMap.isEasyMode = true;
    if (!match.roleEntity.stateSystem.isOut) screens.showTips("只剩下几个人了，水晶变得更容易点亮", EASIER_TIP);
  }
}
