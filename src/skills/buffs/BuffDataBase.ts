import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { debugLog } from "../../core/debugLog.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { BuffRow } from "../../core/tables/buff.ts";
import type { EffectRow } from "../../core/tables/effect.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { GameService } from "../../framework/match/GameService.ts";
import type { HudService } from "../../framework/match/HudService.ts";
import type { MapService } from "../../framework/match/MapService.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { showDebugBufftype } from "./showDebugBufftype.ts";

/** How long the effect of a buff without duration is shown, in ms. */
const INSTANT_EFFECT_TIME = 1500;

/**
 * A temporary state of a character. On its own it only lasts: other code asks `hasBuff`. A subclass that changes
 * something in `enter` registers the reverse change with `undo`.
 *
 * Skill records hold templates, which are cloned for each target and never enter.
 */
export class BuffDataBase implements Buff {
  cfg!: BuffRow;
  /** The character that gave the buff. */
  originEntity!: GameEntity;
  /** The character that carries the buff. */
  targetEntity!: GameEntity;

  /** Start on the clock of the match, in ms. */
  enterTime = -1;
  /** In ms; -1: without end. */
  durationTime = -1;
  /** The buff's own clock, in ms. Stops while the carrier is paused. */
  curTime = -1;
  buffPer = 0;
  iconIndex = 0;
  private readonly undoStack: (() => void)[] = [];

  /** Name of its class in the class registry. */
  get ClassName(): string {
    return `BuffData${this.cfg.id}`;
  }

  get isFinished(): boolean {
    return this.durationTime !== -1 && this.passed > this.durationTime;
  }

  /** Time since the start, in ms. */
  protected get passed(): number {
    return this.curTime - this.enterTime;
  }

  protected get gameMgr(): GameService {
    return this.targetEntity.match.gameMgr;
  }

  protected get mapMgr(): MapService {
    return this.targetEntity.match.mapMgr;
  }

  protected get gameViewMgr(): HudService {
    return this.targetEntity.match.gameViewMgr;
  }

  /** The rows with its values. */
  protected get effects(): EffectRow[] {
    return this.cfg.createEffectID.flatMap((id) => ConfigMgr.instance.getEffectCfgById(id) ?? []);
  }

  /** Starts the buff. May be called again after `exit`. */
  enter(): void {
    this.enterTime = this.curTime = matchTimer.now;
    this.durationTime = this.cfg.buffDuration;
    this.updateBuffPer();
    debugLog(this.cfg.buffName, "进入状态");
  }

  /** Called in each tick. */
  update(): void {
    this.curTime += matchTimer.delta;
    this.updateBuffPer();
    const { targetEntity, durationTime, passed, debugLine } = this;
    if (debugLine?.values) this.tell(debugLine.type, ...debugLine.values(targetEntity, durationTime, passed));
  }

  /** Ends the buff. */
  exit(): void {
    debugLog(this.cfg.buffName, "退出状态");
    if (this.debugLine) this.gameViewMgr.showSkillDebug(false, this.debugLine.type);
    while (this.undoStack.length) this.undoStack.pop()!();
  }

  updateBuffPer(): void {
    const { durationTime } = this;
    if (durationTime === -1) this.buffPer = -1;
    else this.buffPer = durationTime > 0 ? Math.min(1, this.passed / durationTime) : 1;
  }

  /** A copy for another carrier. Set its `targetEntity` before `enter`. */
  clone(): BuffDataBase {
    const copy = new (this.constructor as new () => BuffDataBase)();
    copy.cfg = this.cfg;
    copy.originEntity = this.originEntity;
    copy.targetEntity = this.targetEntity;
    return copy;
  }

  /** Writes a line of the debug panel, if that is switched on. */
  protected tell(line: number, ...values: unknown[]): void {
    if (this.debugLine) this.gameViewMgr.showSkillDebug(true, line, ...values);
  }

  /** Registers a function to call at the end. The last one is called first. */
  protected undo(revert: () => void): void {
    this.undoStack.push(revert);
  }

  /** Adds a share to the carrier's speed until the end: 0.5 makes it 50 % faster. */
  protected changeSpeed(share: number): void {
    const { attrSystem } = this.targetEntity;
    attrSystem.speedPer += share;
    this.undo(() => (attrSystem.speedPer -= share));
  }

  /** Shows the row's effect until the end. `lift`: height above the feet, in metres. `part`: body part that carries it. */
  protected showSpecialEffect(lift = 0, part?: Node3D): void {
    const effect = effectOf.buff(this.cfg.id);
    if (this.cfg.buffDuration === 0) this.attach(...effect, lift, INSTANT_EFFECT_TIME, part);
    else this.attachUntilEnd(...effect, lift, part);
  }

  protected attachUntilEnd(name: string, path: string, lift = 0, part?: Node3D): Node3D | undefined {
    const effect = this.attach(name, path, lift, -1, part);
    if (effect) this.undo(() => this.mapMgr.fadeEffect(effect));
    return effect;
  }

  /** Shows an effect that moves with the carrier. `ms`: how long; -1: until `fadeEffect`. */
  protected attach(
    name: string,
    path: string,
    lift: number,
    ms: number,
    part = this.targetEntity.sp,
  ): Node3D | undefined {
    if (!part || !name) return undefined;
    const { position } = part.transform;
    position.y += lift;
    return this.mapMgr.showEffectInRootByName(
      name,
      path,
      position,
      part,
      ms,
      this.targetEntity.transform.rotationEuler,
    );
  }

  /** Plays the row's sound at the end. */
  protected soundAtEnd(): void {
    this.undo(() => playFrom(this.targetEntity, this.cfg.buffEndSound));
  }

  private get debugLine() {
    return AppConfig.showbuffDesc ? showDebugBufftype[this.cfg.id] : undefined;
  }
}
