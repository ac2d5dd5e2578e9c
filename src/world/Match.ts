import type { grantRewards } from "../account/grantRewards.ts";
import { bossMove } from "../ai/walking/bossMove.ts";
import type { EventPayloads } from "../core/EventPayloads.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { reportError } from "../engine/base/reportError.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { matchTweens } from "../engine/time/matchTweens.ts";
import { ticks } from "../engine/time/ticks.ts";
import { EntityMgr } from "../framework/entity/EntityMgr.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { SystemUpdater } from "../framework/entity/SystemUpdater.ts";
import type { GameService } from "../framework/match/GameService.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import type { HudService } from "../framework/match/HudService.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import { MatchPhase } from "../framework/match/MatchPhase.ts";
import type { MatchServices } from "../framework/match/MatchServices.ts";
import type { PatternType } from "../framework/match/PatternType.ts";
import type { PlayerService } from "../framework/match/PlayerService.ts";
import type { PropObject } from "../framework/match/PropObject.ts";
import type { ScreenService } from "../framework/match/ScreenService.ts";
import { NavMgr } from "../framework/navigation/NavMgr.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";
import type { PlayerBehaviorMsg } from "../framework/records/PlayerBehaviorMsg.ts";
import type { TargetSlotState } from "../framework/records/TargetSlotState.ts";
import { SkillBulletMgr } from "../skills/items/SkillBulletMgr.ts";
import { OverlapSystem } from "../systems/OverlapSystem.ts";
import { VisionSystem } from "../systems/VisionSystem.ts";
import { checkForwardCollision } from "./checkForwardCollision.ts";
import { KeyBoardInput } from "./KeyBoardInput.ts";
import { MapMgr } from "./map/MapMgr.ts";
import type { Participants } from "./Participants.ts";

export interface MatchSettings {
  kind: PatternType;
  mapId: number;
  participants: Participants;
  hud: HudService;
  screens: ScreenService;
  player: PlayerService;
  grant: typeof grantRewards;
  showNotice: GameService["showTipDialogWithAd"];
  /** Removes the match. */
  leave(): void;
}

/** A match with everything that belongs to it, which ends with it. */
export class Match implements MatchServices, GameService {
  readonly gameMgr = this;
  readonly gameViewMgr: HudService;
  readonly screens: ScreenService;
  readonly player: PlayerService;
  /** Adds goods to the player's possessions. */
  readonly grant: typeof grantRewards;
  readonly mapMgr: MapMgr;
  readonly mapId: number;
  readonly participants: Participants;
  readonly showTipDialogWithAd: GameService["showTipDialogWithAd"];
  readonly bossMove = bossMove;
  readonly checkForwardCollision = checkForwardCollision;

  curPhase: MatchPhase = MatchPhase.game;
  readonly allEntities: GameEntity[] = [];
  readonly playerCampEntities: GameEntity[] = [];
  readonly hiderEntities: GameEntity[] = [];
  readonly roleAIEntities: GameEntity[] = [];
  readonly monsterCampEntities: GameEntity[] = [];
  readonly bossMonsterEntities: GameEntity[] = [];
  readonly monsterEntities: GameEntity[] = [];
  readonly CallRobotCampEntities: GameEntity[] = [];
  roleEntity!: GameEntity;

  readonly machines: MachineObject[] = [];
  readonly hidePoints: HidePointObject[] = [];
  readonly props: PropObject[] = [];
  portal!: GameService["portal"];

  readonly machineMStates: TargetSlotState<MachineObject>[] = [];
  readonly hidePointMStates: TargetSlotState<HidePointObject>[] = [];
  readonly roleMStates: TargetSlotState<GameEntity>[] = [];

  readonly globalMsg: PlayerBehaviorMsg[] = [];
  readonly tempProps: Record<number, number> = {};
  readonly keyBoardInput = new KeyBoardInput();
  readonly overlapSys = new OverlapSystem();
  readonly visionSys = new VisionSystem();
  readonly items = new SkillBulletMgr();
  readonly absorb = this.items;

  private readonly callers = new Set<unknown>();

  constructor(private readonly settings: MatchSettings) {
    ticks.realign();
    matchTimer.restart();
    this.mapId = settings.mapId;
    this.participants = settings.participants;
    this.gameViewMgr = settings.hud;
    this.screens = settings.screens;
    this.player = settings.player;
    this.grant = settings.grant;
    this.showTipDialogWithAd = settings.showNotice;
    EntityMgr.instance.match = this;
    this.mapMgr = new MapMgr(this);
  }

  isPattern(kind: PatternType): boolean {
    return this.settings.kind === kind;
  }

  listen<Name extends keyof EventPayloads>(
    name: Name,
    caller: unknown,
    handler: (...payload: EventPayloads[Name]) => unknown,
  ): void {
    GlobalEvents.instance.on(name, caller, handler);
    this.callers.add(caller);
  }

  /** Starts the updates: rays and paths, then characters, then systems of the whole match. */
  startUpdates(): void {
    SystemUpdater.instance.addSystem(this.overlapSys);
    SystemUpdater.instance.addSystem(this.visionSys);
    RayCastQueue.instance.startCheckOrder();
    NavMgr.instance.startCheck();
    EntityMgr.instance.startUpdate();
    SystemUpdater.instance.startUpdate();
  }

  /** Stops all characters. */
  stopUpdates(): void {
    RayCastQueue.instance.stopCheckOrder();
    NavMgr.instance.stopCheck();
    EntityMgr.instance.stopUpdate();
    SystemUpdater.instance.stopUpdate();
  }

  /** Stops everything at the end, including what was to happen later. */
  halt(): void {
    this.stopUpdates();
    this.screens.endPageAni();
    matchTweens.clear();
    matchTimer.clearEverything();
  }

  getPropNum(propId: number): number {
    return (this.tempProps[propId] ??= 0);
  }

  addPropNum(propId: number, count: number): void {
    this.tempProps[propId] = Math.floor(this.getPropNum(propId) + count);
  }

  reduceProp(propId: number, count: number): void {
    this.tempProps[propId] = Math.floor(Math.max(0, this.getPropNum(propId) - count));
  }

  /** Returns to the lobby without results. It also stops the match's timers. */
  leave(): void {
    this.settings.leave();
  }

  /** Removes everything, whatever state the match is in. */
  end(): void {
    this.curPhase = MatchPhase.end;
    this.halt();
    SystemUpdater.instance.clearAllSystem();
    this.attempt(() => this.items.recovery());
    for (const entity of this.allEntities) this.attempt(() => entity.destroy());
    for (const prop of this.props) this.attempt(() => prop.recover());
    EntityMgr.instance.clearEntities();
    for (const message of this.globalMsg) message.recover();
    this.attempt(() => this.mapMgr.destroy());
    for (const caller of this.callers) GlobalEvents.instance.offAllCaller(caller);
    matchTweens.clear();
    matchTimer.restart();
  }

  /** Reports an error, so that the following steps still happen. */
  private attempt(step: () => void): void {
    try {
      step();
    } catch (error) {
      reportError(this, error);
    }
  }
}
