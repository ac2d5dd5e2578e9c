import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SceneRow } from "../../core/tables/scene.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { LevelService } from "../../framework/match/MapService.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

/** The castle of one match. */
export class LevelMap implements LevelService {
  readonly sceneCfg: SceneRow;
  readonly scene3d: Scene3D;
  readonly portal: Node3D;
  readonly endAniSp: Node3D;
  curCamera: Camera3D | undefined;
  isEasyMode = false;
  /** The catcher has been born. */
  bossIsShow = false;
  doorOpen = false;
  doorOpenAniPlay = false;

  constructor(mapId: number) {
    const tables = ConfigMgr.instance;
    this.sceneCfg = tables.getSceneCfgById(mapId)!;
    this.scene3d = prefabs.instantiateScene(tables.getSceneUrl(mapId))!;
    this.initColliders();
    this.initNavMesh(tables.getSceneNavMeshCfgUrl(mapId));
    this.portal = this.scene3d.findByName("portal")!;
    this.endAniSp = this.portal.findByName("grail_light")!.findByName("glow")!;
    this.endAniSp.active = false;
  }

  changeToCamera(camera: Camera3D): void {
    if (this.curCamera) this.curCamera.active = false;
    camera.active = true;
    this.curCamera = camera;
  }

  /** The gate breaks open. */
  openDoor(): void {
    this.doorOpen = this.doorOpenAniPlay = true;
  }

  playNewEndAni(): void {}

  destroy(): void {
    RayCastQueue.instance.setPhysicsSimulation(undefined);
    this.scene3d.destroy();
  }

  private initColliders(): void {
    const { scene3d, sceneCfg } = this;
    const { NavMesh, AllWall, Obstacle, CameraWall1 } = CollisionGroups;
    GeometryUtils.setColliderMsg(scene3d.findByName(sceneCfg.navMesh), NavMesh, NavMesh);
    GeometryUtils.setColliderMsg(scene3d.findByName(sceneCfg.navMeshWall), AllWall, Obstacle);
    GeometryUtils.setColliderMsg(scene3d.findByName(sceneCfg.camerawall), AllWall, CameraWall1);
    RayCastQueue.instance.setPhysicsSimulation(scene3d.physics);
  }

  private initNavMesh(address: string): void {
    const { navMesh } = this.sceneCfg;
    NavMgr.instance.loadNavMesh(navMesh, address);
    NavMgr.instance.setCurZone(navMesh);
  }
}
