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

/** Smallest factor on a character's speed. */
const MIN_SPEED_FACTOR = 0.1;

/** Returns a node to the pool of its name. */
function recoverNode(node: Node3D): void {
  node.removeSelf();
  pool.give(node.name, node);
}

/** A character of a match. */
export class GameEntity extends AnimatedModel {
  /** False while it is inside a hide point, waits to enter, or has gone. */
  inScene = true;
  /** Whether it is the player's character. */
  isMainRole = false;
  isPause = false;

  /** Index in the list of all characters. */
  _globalIndex = 0;
  /** Index in its camp. */
  _index = 0;
  /** Index among the hiders. */
  hiderIndex = 0;
  /** @agreed */
  inPattern: PatternType = PatternType.Normal;
  match!: MatchServices;

  /** Whether it is checked for overlaps with others. */
  checkOb = true;
  /** `_globalIndex` of the characters that overlap with it. */
  overlapGroup: number[] = [];

  /** Skill of a computer hider, from 1 to 3. */
  AiLevel = 1;
  /** Time that the present machine takes, in seconds. */
  WaterTime = 0;
  /** Time until a called character leaves, in seconds; -1: it stays. */
  survivalTime = -1;
  /** Whether it flees from a catcher. Changes only while `changeEscape` is true. */
  willEscape = false;
  changeEscape = true;
  /** Length of a step in seconds. */
  Speedrate = 0.0166;

  CareerType: CareerKind | undefined;
  bornPosData = PooledPosition.create();
  sysMgr = new SystemContainer(this);
  bttree: BehaviourTree | undefined;
  roleData!: PlayerIconInfo;
  gameInfo!: RoundStats;

  // Systems. Each kind of character has some of them.
  attrSystem!: AttrSystem;
  stateSystem!: StateSystem;
  skillSystem!: SkillSystem;
  propSystem!: PropSystem;
  hatredSystem!: HatredSystem;
  memorySystem!: MemorySystem;
  drinkMedicineSystem!: DrinkMedicineSystem;
  continueSoundSystem!: SoundSystem;
  // These two are shared by all characters.
  overlabSys!: OverlapSystem;
  visionSystem!: VisionSystem;

  private assistLines: AssistLines | undefined;
  /** Reasons for which the player sees it through walls, with the material. */
  private readonly revealedBy = new Map<object, MaterialKind>();
  /** Reasons for which it is half see-through. */
  private readonly fadedBy = new Set<object>();
  private destroyed = false;

  constructor(readonly id: number) {
    super();
  }

  /** `bttree` of a character that has one. */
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

  /** Called in each tick. */
  update(): void {
    if (this.isPause) return;
    this.sysMgr.update();
    this.bttree?.update();
  }

  /** Locks `willEscape` for some time. */
  setEscape(ms: number): void {
    if (!this.changeEscape) return;
    this.changeEscape = false;
    matchTimer.once(ms, this, this.endEscape);
  }

  /** Speed in metres per tick. Below 0, since characters walk against the `forward` of their model. */
  getSpeed(): number {
    return -(this.ownSpeed() * this.Speedrate * Math.max(MIN_SPEED_FACTOR, this.attrSystem.speedPer));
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

  /** Like `playAniByName`. Replaces the common walk by the character's own. */
  playAni(
    entry: AnimationEntry,
    crossFade?: boolean,
    start?: number,
    waitEnd?: false,
    force?: boolean,
    speed?: number,
  ): void;
  playAni(
    entry: AnimationEntry,
    crossFade: boolean,
    start: number,
    waitEnd: true,
    force?: boolean,
    speed?: number,
  ): Promise<void>;
  playAni(
    entry: AnimationEntry,
    crossFade = true,
    start = 0,
    waitEnd = false,
    force = false,
    speed = 1,
  ): Promise<void> | undefined {
    const isWalk = entry === AnimationTable.role.run || entry === AnimationTable.monster.walk;
    const name = isWalk ? this.roleData.cfg.moveAction : entry.name;
    return this.playAniByName(name, crossFade, entry.time, start, waitEnd as true, force, speed);
  }

  /** Like `playAni`, but restarts a clip that plays already. */
  restartAni(entry: AnimationEntry): void {
    this.playAni(entry, true, 0, false, true);
  }

  /** Like `playAni`. `pace`: factor on the clip's speed, which may change in each tick. */
  playAniAtPace(entry: AnimationEntry, pace: number): void {
    this.playAni(entry, true, 0, false, false, pace);
  }

  /** Adds or removes a reason to show it half see-through. */
  setFade(on: boolean, reason: object = this): void {
    const wasFaint = this.fadedBy.size > 0;
    if (on) this.fadedBy.add(reason);
    else this.fadedBy.delete(reason);
    const isFaint = this.fadedBy.size > 0;
    if (isFaint !== wasFaint) bodyLooks.fade(this.sp, isFaint, this.isMainRole);
  }

  /** Hides a concealed character. The player's own becomes half see-through. */
  setStealthLook(on: boolean): void {
    const { model } = this.roleData.skinCfg;
    if (!on && !this.isMainRole) this.attrSystem.removeBuffById(BuffId.Concealed);
    bodyLooks.show(this.sp, !on || this.isMainRole);
    if (on) bodyLooks.wearStealth(this.sp, model);
    else this.wearUsualLook();
  }

  /** `useNormalTexture`: gives a puppet the texture of the living hider. */
  changeMat(kind: MaterialKind, useNormalTexture = false): void {
    const { skinCfg, type, zombieTexture } = this.roleData;
    bodyLooks.wear(this.sp, skinCfg.model, kind);
    const isDead = type === EntityType.Puppet && !useNormalTexture;
    if (kind === "DefaultMat" && isDead) bodyLooks.setTexture(this.sp, zombieTexture);
  }

  /** Adds or removes a reason to show it through walls. The last reason sets the material. */
  showThroughWalls(reason: object, on: boolean, look: MaterialKind = "PerXrayMat"): void {
    if (on === this.revealedBy.has(reason)) return;
    if (on) this.revealedBy.set(reason, look);
    else this.revealedBy.delete(reason);
    this.wearUsualLook();
  }

  /** Throws it off a machine that it handled wrongly. */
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

  /** Creates the debug lines, if they are switched on. */
  createAssistSprites(): void {
    if (this.sp && AssistLines.wanted) this.assistLines ??= new AssistLines(this.sp);
  }

  /** `radius`: in metres. `halfAngle`: in degrees. */
  setEyePixelLineSp(radius = 1, halfAngle = 10): void {
    this.assistLines?.drawSight(radius, halfAngle);
  }

  drawCircleAssist(radius = 1): void {
    this.assistLines?.drawHearing(radius);
  }

  /** Returns the model to its pool, without effects, and cancels all timers of the character. */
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
      recoverNode(node);
    }
    // Needs the blackboard, so it comes before the tree's end.
    this.stateSystem?.removeAbsorbEff();
    this.bttree?.reset();
    this.bttree = undefined;
    if (sp) {
      bodyLooks.reset(sp);
      recoverNode(sp);
    }
    this.sp = undefined;
    this.bornPosData.recover();
    this.gameInfo?.recover();
    matchTimer.clearAll(this);
  }

  private wearUsualLook(): void {
    this.changeMat([...this.revealedBy.values()].at(-1) ?? (this.isMainRole ? "PerspectiveMat" : "DefaultMat"));
  }

  /** In metres per second. */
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
