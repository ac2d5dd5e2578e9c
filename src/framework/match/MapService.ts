import type { EffectPath } from "../../core/EffectPath.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { PlayerIconInfo } from "../records/PlayerIconInfo.ts";
import type { TransformSnapshot } from "../records/TransformSnapshot.ts";
import type { CameraService } from "./CameraService.ts";
import type { GameService } from "./GameService.ts";

export type EffectKey = keyof typeof EffectPath;

/** The present map. Its gate stands at the world's origin. */
export interface LevelService {
  readonly scene3d: Scene3D;
  readonly portal: Node3D;
  /** Active since all machines are lit. */
  readonly endAniSp: Node3D;
  /** The catcher was born: the hunt has begun. */
  readonly bossIsShow: boolean;
  /** The gate has begun to open. */
  readonly doorOpenAniPlay: boolean;
  readonly doorOpen: boolean;
  /** Few hiders are left, so computer hiders work better at machines. */
  readonly isEasyMode: boolean;
  /** Called when a hider reaches the portal. */
  playNewEndAni(): void;
}

/** An afterimage of a character. */
export interface GhostService {
  /** `time`: in ms. */
  showGhost(pose: TransformSnapshot, time?: number): void;
}

/** The map and its effects. Effects are pooled: they return after their time in ms, or with `recoverEffect`. */
export interface MapService {
  readonly gameMgr: GameService;
  readonly curMap: LevelService;
  readonly camera: Camera3D;
  readonly cameraScript: CameraService;

  showEffectByKey(key: EffectKey, position: Vector3, rotation?: Quaternion, active?: boolean): Node3D;
  showEffectForTime(
    key: EffectKey,
    position: Vector3,
    time: number,
    rotation?: Quaternion,
    active?: boolean,
  ): Promise<void>;
  /** `path`: address of the prefab. Does nothing with an empty name. */
  showEffectByName(
    name: string,
    path: string,
    position: Vector3,
    rotation?: Quaternion,
    active?: boolean,
  ): Node3D | undefined;
  showEffectForTimeByName(
    name: string,
    path: string,
    position: Vector3,
    time: number,
    rotation?: Quaternion,
    active?: boolean,
  ): Promise<void> | undefined;
  /** Attaches the effect to a node. `position`: in the world. `rotation`: in degrees. `time`: in ms; -1: until `fadeEffect`. */
  showEffectInRootByName(
    name: string,
    path: string,
    position: Vector3,
    parent: Node3D,
    time: number,
    rotation?: Vector3,
  ): Node3D | undefined;
  /** Fades an effect out and returns it to the pool. */
  fadeEffect(effect: Node3D | undefined): void;
  recoverEffect(effect: Node3D | undefined, delay?: number): void;

  createPropModel(propId: number): Node3D;
  createGhostRole(info: PlayerIconInfo): GhostService;

  // Masks over the player's view
  playCameraMaskAni(on: boolean): void;
  setInvisibleMask(on: boolean): void;
  setPerceiveMask(on: boolean): void;
  setScreenMask(on: boolean): void;
}
