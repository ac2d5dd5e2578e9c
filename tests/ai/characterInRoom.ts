import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { CfgPath } from "../../src/core/CfgPath.ts";
import { loader } from "../../src/engine/device/loader.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import { Scene3D } from "../../src/engine/space/Scene3D.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import type { MatchServices } from "../../src/framework/match/MatchServices.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../src/framework/rays/RayCastQueue.ts";
import { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import { BehaviourTree } from "../../src/framework/tree/BehaviourTree.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";

const HIDER = 1001;

/** A level floor, 40 metres wide, around the origin. Replaces the map of the test before. */
export async function openRoom(): Promise<void> {
  readFilesFromDisk();
  await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" })));
  ConfigMgr.instance.init();
  const scene = new Scene3D();
  const floor = scene.addChild(new Node3D("floor"));
  GeometryUtils.addBoxCollider(floor);
  GeometryUtils.setColliderMsg(floor, CollisionGroups.NavMesh, CollisionGroups.NavMesh);
  floor.transform.localScale = { x: 50, y: 0.0001, z: 70 };
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);
}

/** Hiders of one match, whose systems hold only what a test gives them. */
export function addHiders(count: number, match: object = {}): GameEntity[] {
  const allEntities: GameEntity[] = [];
  const services = { gameMgr: { allEntities, ...match } } as unknown as MatchServices;
  for (let i = 0; i < count; i++) {
    const entity = new GameEntity(i);
    const info = PlayerIconInfo.create();
    info.type = EntityType.Player;
    info.cfg = ConfigMgr.instance.getRoleCfgById(HIDER)!;
    entity.setRoleData(info).setSpriteModel(new Node3D("hider"));
    entity._globalIndex = entity._index = i;
    entity.match = services;
    entity.attrSystem = { speedPer: 1, hasBuff: () => false } as unknown as GameEntity["attrSystem"];
    entity.stateSystem = { cleanUp() {} } as unknown as GameEntity["stateSystem"];
    allEntities.push(entity);
  }
  return allEntities;
}

/** Gives the character a tree of this one node. */
export function think(entity: GameEntity, node: BTNode): BehaviourTree {
  const tree = new BehaviourTree();
  tree.database.setData("SelfEntity", entity);
  tree._root = node;
  entity.setBTtree(tree);
  tree.activate();
  return tree;
}
