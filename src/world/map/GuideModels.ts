import { ExtraPrefabPath } from "../../core/ExtraPrefabPath.ts";
import { FootprintPath } from "../../core/FootprintPath.ts";
import { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { bodyOf } from "../../framework/entity/bodyOf.ts";
import { modelMaterialSets } from "../../framework/entity/modelMaterialSets.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { SeeThroughMaterial } from "../looks/SeeThroughMaterial.ts";
import { MatchModels } from "./MatchModels.ts";

const ALARM = new Vector4(1, 0, 0, 1);

/** What is shown only in the guided match. */
export abstract class GuideModels extends MatchModels {
  /** The catcher from whom the player learns to hide. */
  guideBossEntity: Node3D | undefined;
  readonly guideMachinePoint = new Vector3();
  /** Has a camera that looks the catcher in the face. */
  lookAtBossNode: Node3D | undefined;

  /** The catcher glows red, through walls too. */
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

  initLookAtBossCamNode(): void {
    this.lookAtBossNode ??= prefabs.instantiate(ExtraPrefabPath.lookAtBoss)!;
    this.lookAtBossNode.active = false;
    this.scene3d.addChild(this.lookAtBossNode);
  }

  removeLookAtBossCam(): void {
    this.lookAtBossNode?.removeSelf();
  }

  /** One of a trail, with a look of its own, so that it can fade alone. `recoverEffect` takes it back. */
  createFootprint(): Node3D {
    const print = this.take("footprint", FootprintPath.footprint);
    const mesh = GeometryUtils.getComponet(print, MeshRenderer)!;
    mesh.sharedMaterial = mesh.sharedMaterial.clone();
    mesh.sharedMaterial.albedoColor.w = 1;
    this.scene3d.addChild(print);
    Object.assign(print.transform, { localPosition: new Vector3(), localRotationEuler: new Vector3() });
    print.active = true;
    return print;
  }
}
