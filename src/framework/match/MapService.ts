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

/** The present map. Its exit door stands at the world's origin. */
export interface LevelService {
  readonly scene3d: Scene3D;
  readonly portal: Node3D;
  /** Active from the moment when all machines are lit. */
  readonly endAniSp: Node3D;
  /** The catcher has been born: the hunt is on. */
  readonly bossIsShow: boolean;
  /** The gate begins to open, and is open. */
  readonly doorOpenAniPlay: boolean;
  readonly doorOpen: boolean;
  /** Few hiders are left: computer hiders do better at machines. */
  readonly isEasyMode: boolean;
  /** Somebody has reached the portal. */
  playNewEndAni(): void;
}

/** An afterimage of a character. */
export interface GhostService {
  /** In the pose of those bones, for some ms. */
  showGhost(pose: TransformSnapshot, time?: number): void;
}

/**
 * The map, and what is shown in it. Effects come from a pool and go back to it once: by themselves after their time in
 * ms, or by `recoverEffect`.
 */
export interface MapService {
  readonly gameMgr: GameService;
  readonly curMap: LevelService;
  readonly camera: Camera3D;
  readonly cameraScript: CameraService;

  showEffectByKey(key: EffectKey, position: Vector3, rotation?: Quaternion, active?: boolean): Node3D;
  /** Ends with its time. */
  showEffectForTime(
    key: EffectKey,
    position: Vector3,
    time: number,
    rotation?: Quaternion,
    active?: boolean,
  ): Promise<void>;
  /** By the prefab's address. Without a name nothing is shown. */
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
  /** Below another node; `position` is in the world, the rotation in degrees. -1 ms: until it is given back. */
  showEffectInRootByName(
    name: string,
    path: string,
    position: Vector3,
    parent: Node3D,
    time: number,
    rotation?: Vector3,
  ): Node3D | undefined;
  /** Lets it die away, then takes it back. */
  fadeEffect(effect: Node3D | undefined): void;
  recoverEffect(effect: Node3D | undefined, delay?: number): void;

  createPropModel(propId: number): Node3D;
  createGhostRole(info: PlayerIconInfo): GhostService;

  /** Dark fades over the player's view. */
  playCameraMaskAni(on: boolean): void;
  setInvisibleMask(on: boolean): void;
  setPerceiveMask(on: boolean): void;
  setScreenMask(on: boolean): void;
}
