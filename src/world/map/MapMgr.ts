import { AppConfig } from "../../core/AppConfig.ts";
import { EffectPath } from "../../core/EffectPath.ts";
import { assign } from "../../engine/base/assign.ts";
import { sounds } from "../../engine/device/sounds.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import type { MapService } from "../../framework/match/MapService.ts";
import { CameraScript } from "../camera/CameraScript.ts";
import { LookThrough } from "../looks/LookThrough.ts";
import type { Match } from "../Match.ts";
import { CastleAir } from "../sounds/CastleAir.ts";
import { CameraMask } from "./CameraMask.ts";
import { DebugLines } from "./DebugLines.ts";
import { GuideModels } from "./GuideModels.ts";
import { LevelMap } from "./LevelMap.ts";

/** Mask of a hidden player: strength, and duration of its transition in ms. */
const HIDDEN_MASK = { strength: 0.5, ms: 1000 };
/** Mask of an invisible player. */
const INVISIBLE_MASK = { strength: 0.5, ms: 500 };
/** Viewing distance on weak devices, in metres. */
const WEAK_DEVICE_DISTANCE = 200;

/** The map of a match, with the player's camera and all effects. */
export class MapMgr extends GuideModels implements MapService {
  readonly curMap: LevelMap;
  readonly scene3d: Scene3D;
  readonly cameraRoot: Node3D;
  readonly camera: Camera3D;
  readonly cameraScript: CameraScript;
  private readonly masks: Readonly<Record<"mask" | "invisible" | "perceive" | "screen", CameraMask>>;
  private perceived = 0;

  constructor(readonly gameMgr: Match) {
    super();
    this.curMap = new LevelMap(this);
    this.scene3d = this.curMap.scene3d;
    this.cameraRoot = this.scene3d.addChild(prefabs.instantiate(EffectPath.roleCamera)!);
    this.camera = this.cameraRoot.findByName("camera") as Camera3D;
    if (AppConfig.IS_CHEAP_PHONE) this.camera.farPlane = WEAK_DEVICE_DISTANCE;
    const mask = (name: string, fitted?: Camera3D) => new CameraMask(this.camera.findByName(name)!, fitted);
    this.masks = {
      mask: mask("mask", this.camera),
      invisible: mask("invisible"),
      perceive: mask("perceive"),
      screen: mask("screen"),
    };
    this.cameraScript = this.cameraRoot.addComponent(CameraScript);
    this.cameraScript.setTouchView(gameMgr.gameViewMgr.touchArea);
    this.toMainCamera();
    sounds.scene = this.scene3d;
    new CastleAir(gameMgr, this.curMap.sceneCfg.air);
    new DebugLines(this);
    new LookThrough(this);
  }

  toMainCamera(): void {
    this.curMap.changeToCamera(this.camera);
  }

  playCameraMaskAni(on: boolean): void {
    this.masks.mask.fade(on, HIDDEN_MASK.strength, HIDDEN_MASK.ms);
  }

  setInvisibleMask(on: boolean): void {
    this.masks.invisible.fade(on, INVISIBLE_MASK.strength, INVISIBLE_MASK.ms);
  }

  /** The mask is shown until each call with `true` has been followed by one with `false`. */
  setPerceiveMask(on: boolean): void {
    this.perceived += on ? 1 : -1;
    this.masks.perceive.show(this.perceived > 0);
  }

  setScreenMask(on: boolean): void {
    this.masks.screen.show(on, 0.5);
  }

  destroy(): void {
    assign(sounds, { scene: undefined, isBehindDoor: false });
    this.silenceSteps();
    this.recoverAll();
    this.curMap.destroy();
  }
}
