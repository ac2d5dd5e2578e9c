import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import type { SceneRow } from "../../core/tables/scene.ts";
import { assign } from "../../engine/base/assign.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { LevelService } from "../../framework/match/MapService.ts";
import { MatchPhase } from "../../framework/match/MatchPhase.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { BossBirth } from "../scenes/BossBirth.ts";
import { catcherstart } from "../scenes/catcherstart.ts";
import { Gate } from "../scenes/Gate.ts";
import { normalStart } from "../scenes/normalStart.ts";
import { openDoor } from "../scenes/openDoor.ts";
import type { SceneMode } from "../scenes/SceneMode.ts";
import { groupColliders } from "./groupColliders.ts";
import type { MapMgr } from "./MapMgr.ts";

/** Camera of the grail's film. */
const GRAIL_VIEW = { position: new Vector3(0, 2.4, 9.4), rotationEuler: new Vector3(0, 180, 0) };
/** Position of the light in the open gate. */
const GATE_LIGHT = fixedVector(0, 1, 0.5);
/** Range of the fog in metres. */
const FOG_RANGE = 90;

/** The castle of a match. */
export class LevelMap implements LevelService {
  readonly sceneCfg: SceneRow;
  readonly scene3d: Scene3D;
  curCamera: Camera3D | undefined;
  /** Few hiders are left, and their work is easier. */
  isEasyMode = false;
  /** The gate has begun to open. */
  doorOpenAniPlay = false;
  /** The gate is open. */
  doorOpen = false;

  /** Effect and camera of the catcher's birth. */
  readonly birth: BossBirth;
  readonly portal: Node3D;
  /** The grail's water. Its clip "water_level" shows all levels from empty to full. */
  readonly water: Animator3D;
  /** The glow of the full grail. */
  readonly endAniSp: Node3D;
  /** The glow of the full water. */
  readonly glow: Node3D;
  readonly endAniCamera = new Camera3D("endAniCamera");
  /** Light in the open gate. */
  readonly dooref: Node3D;
  readonly gate: Gate;
  /** The seal, which closes the gate. */
  readonly seal: Node3D;

  constructor(readonly mapMgr: MapMgr) {
    const { mapId } = mapMgr.gameMgr;
    const tables = ConfigMgr.instance;
    this.sceneCfg = tables.getSceneCfgById(mapId)!;
    const scene = (this.scene3d = prefabs.instantiateScene(tables.getSceneUrl(mapId))!);
    scene.fogRange = FOG_RANGE;
    this.initColliders();
    this.initNavMesh(tables.getSceneNavMeshCfgUrl(mapId));
    this.birth = new BossBirth(scene);

    this.portal = scene.findByName("portal")!;
    const grail = this.portal.findByName("grail")!;
    this.water = GeometryUtils.getComponet(grail, Animator3D)!;
    this.endAniSp = grail.findByName("grail_light")!.findByName("glow")!;
    this.glow = grail.findByName("water_surface")!.findByName("glow")!;
    this.endAniSp.active = this.glow.active = this.endAniCamera.active = false;
    assign(scene.addChild(this.endAniCamera).transform, GRAIL_VIEW);
    this.dooref = scene.addChild(prefabs.instantiate(LevelPrefabPath.dooref)!);
    this.dooref.transform.localPosition = GATE_LIGHT;
    this.dooref.active = false;
    this.gate = new Gate(scene);
    this.seal = scene.findByName("ef_door_fengyin_02")!;
  }

  /** The match has begun: catcher and crystals are visible. */
  bossIsShow = false;

  /** The node is moved to the catcher's position. */
  getBossBornEffect(): Node3D {
    return this.birth.sp;
  }

  changeToCamera(camera: Camera3D): void {
    if (this.curCamera) this.curCamera.active = false;
    camera.active = true;
    this.curCamera = camera;
  }

  toMainCamera(): void {
    this.changeToCamera(this.mapMgr.camera);
  }

  /** Opening of a match in which the player hides. It ends when play begins. */
  normalStart(mode: SceneMode): Promise<void> {
    return normalStart(this, mode);
  }

  /** Opening of a match in which the player is the catcher. */
  catcherstart(mode: SceneMode): Promise<void> {
    return catcherstart(this, mode);
  }

  /** Breaks the seal. A second call opens the gate at once. */
  openDoor(): Promise<void> {
    return openDoor(this);
  }

  /** Removes the seal, and opens the gate. */
  breakSeal(): void {
    this.seal.destroy();
    this.gate.open();
    this.dooref.active = true;
  }

  playNewEndAni(): void {}

  /** Waits for a transition of the screens. It never resolves if the match ends before. */
  async until(transition: Promise<void>): Promise<void> {
    await transition;
    if (this.mapMgr.gameMgr.curPhase === MatchPhase.end) await new Promise(() => undefined);
  }

  destroy(): void {
    RayCastQueue.instance.setPhysicsSimulation(undefined);
    this.scene3d.destroy();
  }

  private initColliders(): void {
    const { physics } = this.scene3d;
    groupColliders(this.scene3d, this.sceneCfg);
    physics.prepare();
    RayCastQueue.instance.setPhysicsSimulation(physics);
  }

  private initNavMesh(address: string): void {
    const { navMesh } = this.sceneCfg;
    NavMgr.instance.loadNavMesh(navMesh, address);
    NavMgr.instance.setCurZone(navMesh);
  }
}
