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

/** ms for which a buff is seen that does all at once */
const MOMENT = 1500;

/**
 * What a character carries for a while. Alone it only lasts, and others ask whether it is there. Whatever a class changes
 * in `enter` it hands to `undo` with the way back, so that the end takes off its own share and nobody else's.
 *
 * A record of a skill holds templates, which are cloned for whom they reach and never enter themselves.
 */
export class BuffDataBase implements Buff {
  cfg!: BuffRow;
  /** Who gave it. */
  originEntity!: GameEntity;
  /** Who carries it. */
  targetEntity!: GameEntity;

  /** ms of the game's clock */
  enterTime = -1;
  /** ms; -1: without end. */
  durationTime = -1;
  /** The buff's own clock: it stands still while its carrier does. */
  curTime = -1;
  buffPer = 0;
  iconIndex = 0;
  private readonly wayBack: (() => void)[] = [];

  /** The name by which its class is found. */
  get ClassName(): string {
    return `BuffData${this.cfg.id}`;
  }

  get isFinished(): boolean {
    return this.durationTime !== -1 && this.passed > this.durationTime;
  }

  /** ms since it began */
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

  /** Numbers that tune it. */
  protected get effects(): EffectRow[] {
    return this.cfg.createEffectID.flatMap((id) => ConfigMgr.instance.getEffectCfgById(id) ?? []);
  }

  /** Begins, or begins anew after `exit`. */
  enter(): void {
    this.enterTime = this.curTime = matchTimer.now;
    this.durationTime = this.cfg.buffDuration;
    this.updateBuffPer();
    debugLog(this.cfg.buffName, "进入状态");
  }

  /** Once a tick. */
  update(): void {
    this.curTime += matchTimer.delta;
    this.updateBuffPer();
    const { targetEntity, durationTime, passed, debugLine } = this;
    if (debugLine?.values) this.tell(debugLine.type, ...debugLine.values(targetEntity, durationTime, passed));
  }

  /** Ends, for whatever reason. */
  exit(): void {
    debugLog(this.cfg.buffName, "退出状态");
    if (this.debugLine) this.gameViewMgr.showSkillDebug(false, this.debugLine.type);
    for (let back = this.wayBack.pop(); back; back = this.wayBack.pop()) back();
  }

  updateBuffPer(): void {
    const { durationTime } = this;
    if (durationTime === -1) this.buffPer = -1;
    else this.buffPer = durationTime > 0 ? Math.min(1, this.passed / durationTime) : 1;
  }

  /** For another carrier: `targetEntity` is to be set before it enters. */
  clone(): BuffDataBase {
    const copy = new (this.constructor as new () => BuffDataBase)();
    copy.cfg = this.cfg;
    copy.originEntity = this.originEntity;
    copy.targetEntity = this.targetEntity;
    return copy;
  }

  /** Writes into a line of the debug panel, while the settings ask for it. */
  protected tell(line: number, ...values: unknown[]): void {
    if (this.debugLine) this.gameViewMgr.showSkillDebug(true, line, ...values);
  }

  /** Called at the end, the last one first. */
  protected undo(back: () => void): void {
    this.wayBack.push(back);
  }

  /** Adds to the factor on the carrier's speed until the end: 0.5 makes it half as fast again. */
  protected changeSpeed(share: number): void {
    const { attrSystem } = this.targetEntity;
    attrSystem.speedPer += share;
    this.undo(() => (attrSystem.speedPer -= share));
  }

  /** Shows the row's effect on the carrier until the end: at its feet, or higher by some metres. `part`: on a part of it. */
  protected showSpecialEffect(lift = 0, part?: Node3D): void {
    const effect = effectOf.buff(this.cfg.id);
    if (this.cfg.buffDuration === 0) this.attach(...effect, lift, MOMENT, part);
    else this.attachUntilEnd(...effect, lift, part);
  }

  protected attachUntilEnd(name: string, path: string, lift = 0, part?: Node3D): Node3D | undefined {
    const effect = this.attach(name, path, lift, -1, part);
    if (effect) this.undo(() => this.mapMgr.fadeEffect(effect));
    return effect;
  }

  /** Shows an effect that goes along with the carrier, for some ms; -1: until it is given back. */
  protected attach(name: string, path: string, lift: number, ms: number, part = this.targetEntity.sp): Node3D | undefined {
    if (!part || !name) return undefined;
    const { position } = part.transform;
    position.y += lift;
    return this.mapMgr.showEffectInRootByName(name, path, position, part, ms, this.targetEntity.transform.rotationEuler);
  }

  /** Plays the row's sound when it ends. */
  protected soundAtEnd(): void {
    this.undo(() => playFrom(this.targetEntity, this.cfg.buffEndSound));
  }

  private get debugLine() {
    return AppConfig.showbuffDesc ? showDebugBufftype[this.cfg.id] : undefined;
  }
}
