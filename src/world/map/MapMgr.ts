import { EffectPath } from "../../core/EffectPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { pool } from "../../engine/base/pool.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { EffectKey, GhostService, MapService } from "../../framework/match/MapService.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { CameraScript } from "../camera/CameraScript.ts";
import type { Match } from "../Match.ts";
import { LevelMap } from "./LevelMap.ts";

/** The map of one match, its camera, and what is shown in it. */
export class MapMgr implements MapService {
  readonly curMap: LevelMap;
  readonly cameraRoot: Node3D;
  readonly camera: Camera3D;
  readonly cameraScript: CameraScript;

  constructor(readonly gameMgr: Match) {
    this.curMap = new LevelMap(gameMgr.mapId);
    this.cameraRoot = this.curMap.scene3d.addChild(prefabs.instantiate(EffectPath.roleCamera)!);
    this.camera = this.cameraRoot.findByName("camera") as Camera3D;
    this.cameraScript = new CameraScript(this.cameraRoot);
    this.curMap.changeToCamera(this.camera);
  }

  /** A character's model, standing in the map. */
  createRole(info: PlayerIconInfo): Node3D {
    const { model } = info.skinCfg;
    const sp = pool.take(model, () => prefabs.instantiate(ConfigMgr.instance.getSkinModelUrl(info.skinCfg.id))!);
    sp.name = model;
    sp.active = true;
    sp.transform.position = new Vector3();
    sp.transform.localRotationEuler = new Vector3();
    return this.curMap.scene3d.addChild(sp);
  }

  showEffectByKey(key: EffectKey, position: Vector3, rotation?: Quaternion, active = true): Node3D {
    return this.showEffectByName(key, EffectPath[key], position, rotation, active)!;
  }

  async showEffectForTime(key: EffectKey, position: Vector3, time: number, rotation?: Quaternion, active = true): Promise<void> {
    const effect = this.showEffectByKey(key, position, rotation, active);
    await matchTimer.wait(time, this);
    this.recoverEffect(effect);
  }

  showEffectByName(name: string, path: string, position: Vector3, rotation?: Quaternion, active = true): Node3D | undefined {
    if (!name) return undefined;
    const effect = this.takeEffect(name, path);
    this.curMap.scene3d.addChild(effect);
    effect.transform.position = position;
    if (rotation) effect.transform.rotation = rotation;
    effect.active = active;
    return effect;
  }

  async showEffectForTimeByName(
    name: string,
    path: string,
    position: Vector3,
    time: number,
    rotation?: Quaternion,
    active = true,
  ): Promise<void> {
    const effect = this.showEffectByName(name, path, position, rotation, active);
    if (!effect) return;
    await matchTimer.wait(time, this);
    this.recoverEffect(effect);
  }

  showEffectInRootByName(
    name: string,
    path: string,
    position: Vector3,
    parent: Node3D,
    time: number,
    rotation?: Vector3,
    timed = true,
  ): Node3D | undefined {
    if (!name) return undefined;
    const effect = parent.addChild(this.takeEffect(name, path));
    effect.active = true;
    effect.transform.position = position;
    if (rotation) effect.transform.rotationEuler = rotation;
    if (timed) this.recoverEffect(effect, time);
    return effect;
  }

  recoverEffect(effect: Node3D | undefined, delay = -1): void {
    if (!effect) return;
    if (delay >= 0) {
      matchTimer.once(delay, effect, () => this.recoverEffect(effect));
      return;
    }
    effect.active = false;
    effect.removeSelf();
    pool.give(effect.name, effect);
  }

  createPropModel(propId: number): Node3D {
    const key = `prop${propId}` as EffectKey;
    return this.takeEffect(key, EffectPath[key]);
  }

  createGhostRole(_info: PlayerIconInfo): GhostService {
    return { showGhost: () => {} };
  }

  playCameraMaskAni(_on: boolean): void {}
  setInvisibleMask(_on: boolean): void {}
  setPerceiveMask(_on: boolean): void {}
  setScreenMask(_on: boolean): void {}

  destroy(): void {
    this.curMap.destroy();
  }

  private takeEffect(name: string, path: string): Node3D {
    const effect = pool.take(name, () => prefabs.instantiate(path) ?? new Node3D(name));
    effect.name = name;
    return effect;
  }
}
