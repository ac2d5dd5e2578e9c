import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { BuffRow } from "../../core/tables/buff.ts";
import type { EffectRow } from "../../core/tables/effect.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HudService } from "../../framework/match/HudService.ts";
import type { MapService } from "../../framework/match/MapService.ts";
import type { Buff } from "../../framework/records/Buff.ts";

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
  /** Kind of line in the debug panel; 0: none. */
  protected showDebugBufftype = 0;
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
  }

  /** Once a tick. */
  update(): void {
    this.curTime += matchTimer.delta;
    this.updateBuffPer();
    if (AppConfig.showbuffDesc && this.showDebugBufftype) {
      this.gameViewMgr.showSkillDebug(true, this.showDebugBufftype, ...this.debugValues());
    }
  }

  /** Ends, for whatever reason. */
  exit(): void {
    if (AppConfig.showbuffDesc) this.gameViewMgr.showSkillDebug(false, this.showDebugBufftype);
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

  /** What the debug panel shows in every tick. */
  protected debugValues(): unknown[] {
    return [this.durationTime, this.passed];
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

  /** Shows the row's lasting effect on the carrier until the end: at its feet, or elsewhere in the world. */
  protected showSpecialEffect(position?: Vector3): Node3D | undefined {
    const { id } = this.cfg;
    const { sp } = this.targetEntity;
    if (!sp) return undefined;
    const { mapMgr } = this;
    const name = ConfigMgr.instance.getBuffEffectName(id);
    const path = ConfigMgr.instance.getBuffEffectUrl(id);
    const { position: feet, rotationEuler } = sp.transform;
    const effect = mapMgr.showEffectInRootByName(name, path, position ?? feet, sp, -1, rotationEuler);
    if (effect) this.undo(() => mapMgr.recoverEffect(effect));
    return effect;
  }

  protected playEndSound(): void {
    this.undo(() => SoundMgr.instance.playSoundByName(this.cfg.buffEndSound));
  }
}
