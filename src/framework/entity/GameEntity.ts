import { debugLog } from "../../core/debugLog.ts";
import { pool } from "../../engine/base/pool.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { AttrSystem } from "../../systems/AttrSystem.ts";
import type { DrinkMedicineSystem } from "../../systems/DrinkMedicineSystem.ts";
import type { HatredSystem } from "../../systems/HatredSystem.ts";
import type { MemorySystem } from "../../systems/MemorySystem.ts";
import type { OverlapSystem } from "../../systems/OverlapSystem.ts";
import type { PropSystem } from "../../systems/PropSystem.ts";
import type { SkillSystem } from "../../systems/SkillSystem.ts";
import type { SoundSystem } from "../../systems/SoundSystem.ts";
import type { StateSystem } from "../../systems/StateSystem.ts";
import type { VisionSystem } from "../../systems/VisionSystem.ts";
import type { MatchServices } from "../match/MatchServices.ts";
import { PatternType } from "../match/PatternType.ts";
import { BuffId } from "../records/BuffId.ts";
import type { PlayerIconInfo } from "../records/PlayerIconInfo.ts";
import { PooledPosition } from "../records/PooledPosition.ts";
import type { RoundStats } from "../records/RoundStats.ts";
import type { BehaviourTree } from "../tree/BehaviourTree.ts";
import { AnimatedModel } from "./AnimatedModel.ts";
import { type AnimationEntry, AnimationTable } from "./AnimationTable.ts";
import { AssistLines } from "./AssistLines.ts";
import { bodyLooks } from "./bodyLooks.ts";
import type { CareerKind } from "./CareerKind.ts";
import { clipSpeed, mapStep } from "./clipSpeed.ts";
import { EntityType } from "./EntityType.ts";
import { machineFailure } from "./machineFailure.ts";
import type { MaterialKind } from "./modelMaterialSets.ts";
import { SystemContainer } from "./SystemContainer.ts";

/** Least share of their speed that slowed characters keep: below 0 they would walk backwards. */
const SLOWEST = 0.1;

/** Nodes wait in the pool under their names. */
function shelve(node: Node3D): void {
  node.removeSelf();
  pool.give(node.name, node);
}

/** A character of a match, whoever plays it. */
export class GameEntity extends AnimatedModel {
  /** Present in the world: not inside a hide point, not waiting to enter, not gone. */
  inScene = true;
  /** Played by the player. */
  isMainRole = false;
  isPause = false;

  /** Places in the list of all characters, in its camp, and among the hiders. */
  _globalIndex = 0;
  _index = 0;
  hiderIndex = 0;
  /** @agreed */
  inPattern: PatternType = PatternType.Normal;
  /** The match around it. */
  match!: MatchServices;

  /** Takes part in the search for characters that stand in each other. */
  checkOb = true;
  /** `_globalIndex` of those who stand where this one stands. */
  overlapGroup: number[] = [];

  /** 1 to 3: how well a computer hider plays. */
  AiLevel = 1;
  /** Seconds that the present filling of a machine takes. */
  WaterTime = 0;
  /** Seconds until a called character leaves; -1: stays. */
  survivalTime = -1;
  /** A catcher sees it, so it flees. Changes only while `changeEscape` is true. */
  willEscape = false;
  changeEscape = true;
  /** Seconds of one step. */
  Speedrate = 0.0166;

  CareerType: CareerKind | undefined;
  bornPosData = PooledPosition.create();
  sysMgr = new SystemContainer(this);
  bttree: BehaviourTree | undefined;
  roleData!: PlayerIconInfo;
  gameInfo!: RoundStats;

  /** Made by `sysMgr`; which ones there are depends on the kind of character. */
  attrSystem!: AttrSystem;
  stateSystem!: StateSystem;
  skillSystem!: SkillSystem;
  propSystem!: PropSystem;
  hatredSystem!: HatredSystem;
  memorySystem!: MemorySystem;
  drinkMedicineSystem!: DrinkMedicineSystem;
  continueSoundSystem!: SoundSystem;
  /** Shared by all characters. */
  overlabSys!: OverlapSystem;
  visionSystem!: VisionSystem;

  private assistLines: AssistLines | undefined;
  /** Why the player sees it through walls, and in which look. */
  private readonly revealedBy = new Map<object, MaterialKind>();
  /** Why it is half see-through. */
  private readonly fadedBy = new Set<object>();
  private destroyed = false;

  constructor(readonly id: number) {
    super();
  }

  /** `bttree`, for who has one: everybody, until it is destroyed. */
  get mind(): BehaviourTree {
    return this.bttree!;
  }

  setRoleData(roleData: PlayerIconInfo): this {
    this.roleData = roleData;
    return this;
  }

  setGameInfo(stats: RoundStats): this {
    this.gameInfo = stats;
    return this;
  }

  setBTtree(tree: BehaviourTree): this {
    this.bttree = tree;
    return this;
  }

  setCareer({ career }: { career: number }): void {
    if (career >= 1 && career <= 5) this.CareerType = (career - 1) as CareerKind;
  }

  setPause(paused: boolean): void {
    this.isPause = paused;
  }

  /** One tick. Pausing it from one of its systems holds the next tick, not the tree in this one. */
  update(): void {
    if (this.isPause) return;
    this.sysMgr.update();
    this.bttree?.update();
  }

  /** Keeps `willEscape` as it is for some ms. */
  setEscape(ms: number): void {
    if (!this.changeEscape) return;
    this.changeEscape = false;
    matchTimer.once(ms, this, this.endEscape);
  }

  /** Metres a tick, below 0: characters walk against the `forward` of their model. */
  getSpeed(): number {
    return -(this.ownSpeed() * this.Speedrate * Math.max(SLOWEST, this.attrSystem.speedPer));
  }

  getRoleActAnimatorSpeed(step: number, sneak = false, run = false): number {
    if (this.roleData.type === EntityType.Boss) return this.getBossActAnimatorSpeed(step, run);
    return clipSpeed(step, sneak ? "roleSneak" : "roleWalk");
  }

  getBossActAnimatorSpeed(step: number, run = false): number {
    if (this.roleData.type === EntityType.Puppet) return this.getPuppetAnimatorSpeed(step);
    return clipSpeed(step, run ? "monsterRun" : "monsterWalk");
  }

  getPuppetAnimatorSpeed(step: number): number {
    return clipSpeed(step, "puppetWalk");
  }

  /** @agreed */
  mapSpeedToAnimator(step: number, stepRange: [number, number], animatorRange: [number, number]): number {
    return mapStep(step, stepRange, animatorRange);
  }

  /** As `playAniByName`; for the common walk it takes the character's own. */
  playAni(entry: AnimationEntry, crossFade?: boolean, start?: number, waitEnd?: false, force?: boolean, speed?: number): void;
  playAni(entry: AnimationEntry, crossFade: boolean, start: number, waitEnd: true, force?: boolean, speed?: number): Promise<void>;
  playAni(entry: AnimationEntry, crossFade = true, start = 0, waitEnd = false, force = false, speed = 1): Promise<void> | undefined {
    const isWalk = entry === AnimationTable.role.run || entry === AnimationTable.monster.walk;
    const name = isWalk ? this.roleData.cfg.moveAction : entry.name;
    return this.playAniByName(name, crossFade, entry.time, start, waitEnd as true, force, speed);
  }

  /** As `playAni`, but a clip that plays already begins anew. */
  restartAni(entry: AnimationEntry): void {
    this.playAni(entry, true, 0, false, true);
  }

  /** As `playAni`, at this pace: 1 is the clip's own. It may change from tick to tick. */
  playAniAtPace(entry: AnimationEntry, pace: number): void {
    this.playAni(entry, true, 0, false, false, pace);
  }

  /** Half see-through for as long as one of the reasons holds. */
  setFade(on: boolean, reason: object = this): void {
    const wasFaint = this.fadedBy.size > 0;
    if (on) this.fadedBy.add(reason);
    else this.fadedBy.delete(reason);
    const isFaint = this.fadedBy.size > 0;
    if (isFaint !== wasFaint) bodyLooks.fade(this.sp, isFaint, this.isMainRole);
  }

  /** The player still sees the own body; others vanish. */
  setStealthLook(on: boolean): void {
    const { model } = this.roleData.skinCfg;
    if (!on && !this.isMainRole) this.attrSystem.removeBuffById(BuffId.Concealed);
    bodyLooks.show(this.sp, !on || this.isMainRole);
    if (on) bodyLooks.wearStealth(this.sp, model);
    else this.wearUsualLook();
  }

  /** A puppet wears its own texture, unless `useNormalTexture` asks for the living hider's. */
  changeMat(kind: MaterialKind, useNormalTexture = false): void {
    const { skinCfg, type, zombieTexture } = this.roleData;
    bodyLooks.wear(this.sp, skinCfg.model, kind);
    const isDead = type === EntityType.Puppet && !useNormalTexture;
    if (kind === "DefaultMat" && isDead) bodyLooks.setTexture(this.sp, zombieTexture);
  }

  /** The player sees it through walls for as long as one of the reasons holds, in the look of the latest. */
  showThroughWalls(reason: object, on: boolean, look: MaterialKind = "PerXrayMat"): void {
    if (on === this.revealedBy.has(reason)) return;
    if (on) this.revealedBy.set(reason, look);
    else this.revealedBy.delete(reason);
    this.wearUsualLook();
  }

  /** A machine throws off who handled it wrongly. */
  knockAway(): void {
    debugLog("打飞");
    this.skillSystem.beAttack(machineFailure());
  }

  addOverLap(globalIndex: number): void {
    if (!this.overlapGroup.includes(globalIndex)) this.overlapGroup.push(globalIndex);
  }

  removeOverLap(globalIndex: number): void {
    const place = this.overlapGroup.indexOf(globalIndex);
    if (place >= 0) this.overlapGroup.splice(place, 1);
  }

  /** Nothing is drawn unless somebody looks into the game. */
  createAssistSprites(): void {
    if (this.sp && AssistLines.wanted) this.assistLines ??= new AssistLines(this.sp);
  }

  /** Metres, and degrees to either side. */
  setEyePixelLineSp(radius = 1, halfAngle = 10): void {
    this.assistLines?.drawSight(radius, halfAngle);
  }

  drawCircleAssist(radius = 1): void {
    this.assistLines?.drawHearing(radius);
  }

  /** The model goes back to its pool, bare; every wait of the character ends unanswered. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = this.isPause = true;
    this.assistLines?.destroy();
    this.assistLines = undefined;
    const { sp } = this;
    this.animator?.straighten();
    const attached = [...(sp?.children[0]?.findByName("effects")?.children ?? []), ...(sp?.children.slice(1) ?? [])];
    for (const node of attached) {
      node.active = false;
      shelve(node);
    }
    // It reads the tree's blackboard.
    this.stateSystem?.removeAbsorbEff();
    this.bttree?.reset();
    this.bttree = undefined;
    if (sp) {
      bodyLooks.reset(sp);
      shelve(sp);
    }
    this.sp = undefined;
    this.bornPosData.recover();
    this.gameInfo?.recover();
    matchTimer.clearAll(this);
  }

  private wearUsualLook(): void {
    this.changeMat([...this.revealedBy.values()].at(-1) ?? (this.isMainRole ? "PerspectiveMat" : "DefaultMat"));
  }

  /** Metres a second. */
  private ownSpeed(): number {
    const { type, monster, role } = this.roleData;
    if (type === EntityType.Boss || type === EntityType.Monster) return monster.runSpeed;
    const { crawlSpeed, sneakSpeed, walkSpeed } = role;
    if (this.stateSystem.isFall) return crawlSpeed;
    return this.stateSystem.isSneak ? sneakSpeed : walkSpeed;
  }

  private endEscape(): void {
    this.changeEscape = true;
  }
}
