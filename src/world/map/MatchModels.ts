import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EffectPath } from "../../core/EffectPath.ts";
import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Material3D } from "../../engine/space/Material3D.ts";
import { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { bodyOf } from "../../framework/entity/bodyOf.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { type MaterialSet, modelMaterialSets } from "../../framework/entity/modelMaterialSets.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { EffectKey } from "../../framework/match/MapService.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { initModelMaterials } from "../looks/initModelMaterials.ts";
import { RimAddMaterial } from "../looks/RimAddMaterial.ts";
import { RoleMaterialSwitcher } from "../looks/RoleMaterialSwitcher.ts";
import { EntitySoundScript } from "../sounds/EntitySoundScript.ts";
import { PooledEffects } from "./PooledEffects.ts";

/** Render queue of the player, after other characters. */
const PLAYERS_QUEUE = 2003;
/** Render queue of props, before all characters, so that their outlines don't cover faces. */
const PROPS_QUEUE = 2001;

function newModel({ skinCfg }: PlayerIconInfo): Node3D {
  return prefabs.instantiate(ConfigMgr.instance.getSkinModelUrl(skinCfg.id))!;
}

function dress(model: Node3D, { skinCfg, isPlayerRole }: PlayerIconInfo): void {
  const body = bodyOf(model);
  if (!body) return;
  const looks = initModelMaterials(skinCfg.model, body);
  if (isPlayerRole)
    for (const kind of ["DefaultMat", "SeeThroughMat", "PerXrayMat"] as const) looks[kind]!.renderQueue = PLAYERS_QUEUE;
  bodyLooks.wear(model, skinCfg.model, isPlayerRole ? "PerspectiveMat" : "DefaultMat");
}

function propLooks(name: string, own: Material3D): MaterialSet {
  const known = modelMaterialSets.get(name);
  if (known) return known;
  const PerXrayMat = new RimAddMaterial().copyLook(own);
  PerXrayMat.renderQueue = PROPS_QUEUE;
  const set: MaterialSet = { DefaultMat: own, PerXrayMat };
  modelMaterialSets.set(name, set);
  return set;
}

/** Creates the models of characters and props with their materials. */
export abstract class MatchModels extends PooledEffects {
  private readonly heard: Node3D[] = [];
  private readonly ghosts = new Set<RoleMaterialSwitcher>();

  /** Creates a character's model in the map. With `entity` its steps are audible. */
  createRole(info: PlayerIconInfo, entity?: GameEntity): Node3D {
    const { model: name } = info.skinCfg;
    const model = pool.take(name, () => newModel(info));
    model.name = name;
    dress(model, info);
    if (entity) this.hearSteps(model.children[0], entity);
    model.active = true;
    this.scene3d.addChild(model);
    model.transform.localPosition = new Vector3();
    model.transform.localRotationEuler = new Vector3();
    return model;
  }

  /** Creates an afterimage of a character, which is invisible at first. */
  createGhostRole(info: PlayerIconInfo): RoleMaterialSwitcher {
    const name = `${info.skinCfg.model}_ghost`;
    const ghost = pool.take(name, () => {
      const model = newModel(info);
      GeometryUtils.getComponet(model, Animator3D)?.node.removeComponent(Animator3D);
      return new RoleMaterialSwitcher(name).bindModel(model);
    });
    this.ghosts.add(ghost);
    const { sp } = ghost.roleBone;
    sp.active = false;
    this.scene3d.addChild(sp);
    return ghost;
  }

  /** Creates the model of a prop. */
  createPropModel(propId: number): Node3D {
    const key = (ConfigMgr.instance.getPropCfgById(propId)?.model ?? `prop${propId}`) as EffectKey;
    const model = this.take(key, EffectPath[key]);
    const mesh = GeometryUtils.getComponet(model, MeshRenderer);
    if (mesh) mesh.sharedMaterial = propLooks(key, mesh.sharedMaterial).DefaultMat!;
    assign(model.transform, { localPosition: new Vector3(), localRotationEuler: new Vector3() });
    model.active = true;
    return model;
  }

  protected override recoverAll(): void {
    super.recoverAll();
    for (const ghost of this.ghosts) ghost.recover();
  }

  /** Removes the sounds of steps, before the models return to the pool. */
  protected silenceSteps(): void {
    for (const root of this.heard) root.removeComponent(EntitySoundScript);
  }

  private hearSteps(root: Node3D, entity: GameEntity): void {
    root.removeComponent(EntitySoundScript);
    root.attach(new EntitySoundScript(entity));
    this.heard.push(root);
  }
}
