import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { loader } from "../../src/engine/device/loader.ts";
import type { Node3D } from "../../src/engine/space/Node3D.ts";
import { prefabs } from "../../src/engine/space/prefabs.ts";
import type { Scene3D } from "../../src/engine/space/Scene3D.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";

/** Gives a character from `addHiders` its real model, with bones and clips. */
export async function showModel(entity: GameEntity, scene: Scene3D): Promise<Node3D> {
  const address = ConfigMgr.instance.getSkinModelUrl(entity.roleData.skinCfg.id);
  await loader.load([{ url: address, type: "prefab" }]);
  const model = scene.addChild(prefabs.instantiate(address)!);
  entity.setSpriteModel(model);
  return model;
}
