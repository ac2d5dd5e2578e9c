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

/** Where the film of the grail is shot from. */
const GRAIL_VIEW = { position: new Vector3(0, 2.4, 9.4), rotationEuler: new Vector3(0, 180, 0) };
/** Where the open gate shines. */
const GATE_LIGHT = fixedVector(0, 1, 0.5);
const FOG_RANGE = 90;

/** The castle of one match, and the films that are shot in it. */
export class LevelMap implements LevelService {
  readonly sceneCfg: SceneRow;
  readonly scene3d: Scene3D;
  curCamera: Camera3D | undefined;
  /** Two hiders or fewer are left. */
  isEasyMode = false;
  /** The gate begins to open, and is open. */
  doorOpenAniPlay = false;
  doorOpen = false;

  /** Where the catcher is born: modes move its node there. */
  readonly birth: BossBirth;
  readonly portal: Node3D;
  /** Its clip "water_level" is as long as the grail is deep. */
  readonly water: Animator3D;
  /** The lit grail, and the glow of its full water; both are dark at first. */
  readonly endAniSp: Node3D;
  readonly glow: Node3D;
  readonly endAniCamera = new Camera3D("endAniCamera");
  /** The light that comes in through the open gate. */
  readonly dooref: Node3D;
  readonly gate: Gate;
  /** Nobody leaves while it is there. */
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

  /** The catcher has been born. */
  bossIsShow = false;

  /** Modes move it to where the catcher is born. */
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

  /** The opening for a player who hides. It ends with the catcher's birth, when play begins. */
  normalStart(mode: SceneMode): Promise<void> {
    return normalStart(this, mode);
  }

  /** The opening for a player who hunts. */
  catcherstart(mode: SceneMode): Promise<void> {
    return catcherstart(this, mode);
  }

  /** The seal breaks. A second call opens the gate at once. */
  openDoor(): Promise<void> {
    return openDoor(this);
  }

  /** The seal is gone, the gate flies open, and light falls in. */
  breakSeal(): void {
    this.seal.destroy();
    this.gate.open();
    this.dooref.active = true;
  }

  playNewEndAni(): void {}

  /** Ends with a transition of the screens, which may outlast the match: then it never ends. */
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
