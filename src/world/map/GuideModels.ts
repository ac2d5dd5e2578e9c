import { ExtraPrefabPath } from "../../core/ExtraPrefabPath.ts";
import { FootprintPath } from "../../core/FootprintPath.ts";
import { assign } from "../../engine/base/assign.ts";
import { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { bodyOf } from "../../framework/entity/bodyOf.ts";
import { modelMaterialSets } from "../../framework/entity/modelMaterialSets.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { CameraScript } from "../camera/CameraScript.ts";
import { SeeThroughMaterial } from "../looks/SeeThroughMaterial.ts";
import { MatchModels } from "./MatchModels.ts";

const ALARM = new Vector4(1, 0, 0, 1);

/** Objects and views of the guided match. */
export abstract class GuideModels extends MatchModels {
  abstract readonly cameraScript: CameraScript;
  /** The guided match's catcher. */
  guideBossEntity: Node3D | undefined;
  /** Node with the camera that approaches the catcher's face. It exists while that is shown. */
  lookAtBossNode: Node3D | undefined;

  /** Lets the catcher glow red, even through walls. */
  setBossHightLight(on: boolean): void {
    const boss = this.guideBossEntity;
    const body = bodyOf(boss);
    const own = boss && modelMaterialSets.get(boss.name)?.DefaultMat;
    if (!body || !own) return;
    if (!on) return bodyLooks.wear(boss, boss.name, "DefaultMat");
    const look = new SeeThroughMaterial(false).copyLook(own);
    look.pColor = ALARM.clone();
    look.renderQueue = own.renderQueue;
    body.renderer.sharedMaterial = look;
  }

  /** Shows the catcher from the front, until `removeLookAtBossCam`. */
  initLookAtBossCamNode(): void {
    const { position, rotation } = this.guideBossEntity!.transform;
    const shot = this.scene3d.addChild(prefabs.instantiate(ExtraPrefabPath.lookAtBoss)!);
    assign(shot.transform, { position, rotation });
    this.cameraScript.setSyncCamera(shot.findByName("camera"));
    this.lookAtBossNode = shot;
  }

  removeLookAtBossCam(): void {
    this.cameraScript.setSyncCamera(undefined);
    this.cameraScript.clearFixedAni();
    this.lookAtBossNode?.destroy();
    this.lookAtBossNode = undefined;
  }

  /** Creates a footprint with its own material, so that it can fade. `recoverEffect` releases it. */
  createFootprint(): Node3D {
    const print = this.take("footprint", FootprintPath.footprint);
    const mesh = GeometryUtils.getComponet(print, MeshRenderer)!;
    mesh.sharedMaterial = mesh.sharedMaterial.clone();
    mesh.sharedMaterial.albedoColor.w = 1;
    this.scene3d.addChild(print);
    assign(print.transform, { localPosition: new Vector3(), localRotationEuler: new Vector3() });
    print.active = true;
    return print;
  }
}
