import { EffectPath } from "../../core/EffectPath.ts";
import { pool } from "../../engine/base/pool.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { EffectKey, MapService } from "../../framework/match/MapService.ts";
import { FadingEffect } from "./FadingEffect.ts";

type EffectService = Pick<
  MapService,
  | "showEffectByKey"
  | "showEffectForTime"
  | "showEffectByName"
  | "showEffectForTimeByName"
  | "showEffectInRootByName"
  | "fadeEffect"
  | "recoverEffect"
>;

/** Effects in a map. They are pooled by their names. */
export abstract class PooledEffects implements EffectService {
  protected abstract readonly scene3d: Scene3D;
  /** A new object for each use of an effect, by which late calls notice that it is in use again. */
  private readonly uses = new Map<Node3D, object>();
  private readonly fading = new Map<Node3D, FadingEffect>();

  showEffectByKey(key: EffectKey, position: Vector3, rotation?: Quaternion, active = true): Node3D {
    return this.place(this.take(key, EffectPath[key]), position, rotation, active);
  }

  async showEffectForTime(
    key: EffectKey,
    position: Vector3,
    time: number,
    rotation?: Quaternion,
    active = true,
    onCreated?: (effect: Node3D) => void,
  ): Promise<void> {
    const effect = this.showEffectByKey(key, position, rotation, active);
    onCreated?.(effect);
    await this.recoverAfter(time, effect);
  }

  showEffectByName(
    name: string,
    path: string,
    position: Vector3,
    rotation?: Quaternion,
    active = true,
  ): Node3D | undefined {
    return name ? this.place(this.take(name, path), position, rotation, active) : undefined;
  }

  showEffectForTimeByName(
    name: string,
    path: string,
    position: Vector3,
    time: number,
    rotation?: Quaternion,
    active = true,
  ): Promise<void> | undefined {
    const effect = this.showEffectByName(name, path, position, rotation, active);
    return effect && this.recoverAfter(time, effect);
  }

  showEffectInRootByName(
    name: string,
    path: string,
    position: Vector3,
    parent: Node3D,
    time: number,
    rotation?: Vector3,
  ): Node3D | undefined {
    if (!name) return undefined;
    const effect = parent.addChild(this.take(name, path));
    effect.transform.position = position;
    if (rotation) effect.transform.rotationEuler = rotation;
    effect.active = true;
    if (time >= 0) this.recoverEffect(effect, time);
    return effect;
  }

  fadeEffect(effect: Node3D | undefined): void {
    if (!effect || effect.destroyed || this.fading.has(effect)) return;
    const end = new FadingEffect(effect);
    this.fading.set(effect, end);
    this.recoverEffect(effect, end.duration);
  }

  /** Returns an effect to the pool, at once or after `delay` ms. If it has been reused by then, it stays. */
  recoverEffect(effect: Node3D | undefined, delay = -1): void {
    if (!effect) return;
    if (delay >= 0) return void this.recoverAfter(delay, effect);
    this.uses.delete(effect);
    const end = this.fading.get(effect);
    this.fading.delete(effect);
    if (effect.destroyed) return;
    end?.end();
    effect.active = false;
    effect.removeSelf();
    pool.give(effect.name, effect);
  }

  /** Called at the end of the match. */
  protected recoverAll(): void {
    for (const effect of this.uses.keys()) this.recoverEffect(effect);
  }

  /** Takes an effect from the pool. It is inactive, and has no parent. */
  protected take(name: string, path: string): Node3D {
    const effect = pool.take(name, () => prefabs.instantiate(path)!);
    effect.removeSelf();
    effect.active = false;
    // Some uses change the size.
    effect.transform.localScale = { x: 1, y: 1, z: 1 };
    effect.name = name;
    this.uses.set(effect, {});
    return effect;
  }

  private place(effect: Node3D, position: Vector3, rotation: Quaternion | undefined, active: boolean): Node3D {
    this.scene3d.addChild(effect);
    effect.transform.position = position;
    if (rotation) effect.transform.rotation = rotation;
    effect.active = active;
    return effect;
  }

  private async recoverAfter(time: number, effect: Node3D): Promise<void> {
    const use = this.uses.get(effect);
    await matchTimer.wait(time, this);
    if (this.uses.get(effect) === use) this.recoverEffect(effect);
  }
}
