/*
 * Lets a crowd of characters wander over one of the game's maps without a match. `startWalkers`
 * opens the scene and its navigation mesh, adds the wanderers, draws the floor once, and then
 * starts the loops for rays, navigation, entities and systems. `WalkView` runs as one of these
 * systems and redraws paths and rays at each update. The managers are shared instances, so the
 * returned `stop` has to halt and empty them before the scene goes.
 */
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { pool } from "../../src/engine/base/pool.ts";
import { loader } from "../../src/engine/device/loader.ts";
import { LineSprite3D } from "../../src/engine/space/LineSprite3D.ts";
import type { Node3D } from "../../src/engine/space/Node3D.ts";
import { prefabs } from "../../src/engine/space/prefabs.ts";
import type { Scene3D } from "../../src/engine/space/Scene3D.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { EntityMgr } from "../../src/framework/entity/EntityMgr.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { SystemUpdater } from "../../src/framework/entity/SystemUpdater.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../src/framework/rays/RayCastQueue.ts";
import { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import { BehaviourTree } from "../../src/framework/tree/BehaviourTree.ts";
import { BTDataKey } from "../../src/framework/tree/BTDataKey.ts";
import { AttrSystem } from "../../src/systems/AttrSystem.ts";
import { GlobalSystem } from "../../src/systems/GlobalSystem.ts";
import { StateSystem } from "../../src/systems/StateSystem.ts";
import { groupColliders } from "../../src/world/map/groupColliders.ts";
import { openTables } from "../openTables.ts";
import { Wanderer } from "./Wanderer.ts";

const MAP_ID = 105;
const ROLE_ID = 1001;
const COLOURS = { floor: "#5088ff", path: "#40c8ff", floorRay: "#ffd040", sight: "#60ff60", blocked: "#ff4040" };
/** Metres from the floor to the drawn paths. */
const PATH_HEIGHT = 0.25;
/** Metres from a character's feet to its eyes. */
const EYE_HEIGHT = 1.5;

/** Draws each character's path, the ray that finds its floor, and its line of sight to the next character. */
class WalkView extends GlobalSystem {
  private readonly lines = new LineSprite3D("walks", 10_000);

  constructor(
    scene: Scene3D,
    private readonly wanderers: readonly Wanderer[],
  ) {
    super();
    scene.addChild(this.lines);
  }

  override update(): void {
    // Everything below is drawn anew at each update; without this, the lines of earlier updates
    // would pile up.
    this.lines.clear();
    this.wanderers.forEach((wanderer, i) => {
      const feet = wanderer.place;
      // The path's first point is left out because the line starts at the character's present
      // place instead. A wanderer that has no path yet gives an empty list.
      this.drawPath(feet, wanderer.pathMsg?.pathPoints.slice(1) ?? []);
      GeometryUtils.drawVerticalMarker(this.lines, feet, COLOURS.floorRay);
      // Pairs each character with the next, and the last with the first: of 30, index 29 looks at
      // index 0.
      this.drawSight(feet, this.wanderers[(i + 1) % this.wanderers.length].place);
    });
  }

  private drawPath(feet: Vector3, points: readonly Vector3[]): void {
    // The points belong to the path that the wanderer follows. Raising them without a clone would
    // change that path, and lift it by another 0.25 m at each update.
    const lifted = points.map((point) => point.clone().setY(point.y + PATH_HEIGHT));
    GeometryUtils.drawPolyline(this.lines, feet, lifted, COLOURS.path);
  }

  private drawSight(from: Vector3, to: Vector3): void {
    const [eyes, other] = [from, to].map((feet) => feet.clone().setY(feet.y + EYE_HEIGHT));
    const hit = RayCastQueue.instance.rayCastFromTo(eyes, other, CollisionGroups.AllWall, CollisionGroups.Obstacle);
    // A blocked sight is drawn only as far as the hit, so the end of the line shows where the
    // obstacle is.
    if (hit.succeeded) GeometryUtils.drawLine(this.lines, eyes, hit.point, COLOURS.blocked);
    else GeometryUtils.drawLine(this.lines, eyes, other, COLOURS.sight);
  }
}

/**
 * The steps depend on each other: the tables name the files to load, the scene can be built only
 * from loaded files, and the ray queue needs that scene's physics.
 */
async function openScene(): Promise<Scene3D> {
  await openTables();
  const tables = ConfigMgr.instance;
  await loader.load([
    ...tables.getSceneResArr(MAP_ID),
    { url: tables.getRoleModelUrlByRoleId(ROLE_ID), type: "prefab" },
  ]);
  const scene = prefabs.instantiateScene(tables.getSceneUrl(MAP_ID))!;
  const map = tables.getSceneCfgById(MAP_ID)!;
  groupColliders(scene, map);
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);
  NavMgr.instance.loadNavMesh(map.navMesh, tables.getSceneNavMeshCfgUrl(MAP_ID));
  // `anyPlace` and `drawFloor` both look things up by `curZoneKey`, so the zone has to be chosen
  // before either is called.
  NavMgr.instance.setCurZone(map.navMesh);
  return scene;
}

/**
 * Works only after `openScene`, since it takes `patrol` for granted. It gives a character its
 * starting place and is also handed to each `Wanderer`.
 */
const anyPlace = (): Vector3 => NavMgr.instance.patrol!.getRandomNode(NavMgr.instance.curZoneKey, 0);

/** Takes a model from the pool, or makes one. */
function takeModel(): Node3D {
  const address = ConfigMgr.instance.getRoleModelUrlByRoleId(ROLE_ID);
  // The pool's key is the model name of the role's first skin, while a new model is made from the
  // address.
  const name = ConfigMgr.instance.getSkinRoleCfgById(ConfigMgr.instance.getRoleCfgById(ROLE_ID)!.skinID[0])!.model;
  return pool.take(name, () => prefabs.instantiate(address)!);
}

/**
 * Puts together by hand the parts a walking character needs: a model in the scene, an entity with
 * its systems and record, and a behaviour tree.
 */
function addWanderer(scene: Scene3D): Wanderer {
  const model = takeModel();
  const entity = EntityMgr.instance.createEntity(GameEntity);
  const info = PlayerIconInfo.create();
  info.type = EntityType.Player;
  info.cfg = ConfigMgr.instance.getRoleCfgById(ROLE_ID)!;
  entity.attrSystem = entity.sysMgr.addSystem(AttrSystem);
  // Without a match there is nothing that changes this state.
  entity.stateSystem = new StateSystem(entity);
  // Gives the entity just enough of a match for code that reads the list of traps, which stays
  // empty here.
  Object.assign(entity, { match: { items: { traps: [] } } });
  scene.addChild(model).transform.position = anyPlace();

  const tree = new BehaviourTree();
  const wanderer = new Wanderer(anyPlace);
  // The wanderer itself is the root, so the tree has no other behaviour to choose from.
  tree._root = wanderer;
  // Stored before `activate`, so that the entity can be found as soon as the tree is active.
  tree.database.setData(BTDataKey.SelfEntity, entity);
  tree.activate();
  entity.setRoleData(info).setSpriteModel(model).setBTtree(tree);
  return wanderer;
}

function drawFloor(scene: Scene3D): void {
  const lines = scene.addChild(new LineSprite3D("floor", 10_000));
  const { vertices, groups } = NavMgr.instance.patrol!.zones.get(NavMgr.instance.curZoneKey)!;
  // The zone's groups are joined into one list of triangles, whose ids are indexes into the shared
  // `vertices`. Ids 4, 7 and 9, for instance, draw the triangle between `vertices[4]`,
  // `vertices[7]` and `vertices[9]`.
  for (const { vertexIds } of groups.flat()) {
    const [a, b, c] = vertexIds.map((id) => vertices[id]);
    GeometryUtils.drawTriangle(lines, a, b, c, COLOURS.floor);
  }
}

/** Starts a crowd that walks through the castle, and draws the floor mesh, paths and rays. */
export async function startWalkers(count = 100): Promise<{ scene: Scene3D; wanderers: Wanderer[]; stop(): void }> {
  const scene = await openScene();
  const wanderers = Array.from({ length: count }, () => addWanderer(scene));
  drawFloor(scene);

  // Drops systems left from earlier use of the shared updater. It has to come before `addSystem`,
  // or it would remove the new `WalkView` as well.
  SystemUpdater.instance.clearAllSystem();
  SystemUpdater.instance.addSystem(new WalkView(scene, wanderers));
  // The loops start only now, when the scene, the characters and the view are all in place.
  RayCastQueue.instance.startCheckOrder();
  NavMgr.instance.startCheck();
  EntityMgr.instance.startUpdate();
  SystemUpdater.instance.startUpdate();

  // Halts the four loops first, so that none of them works on entities that are being destroyed.
  const stop = () => {
    RayCastQueue.instance.stopCheckOrder();
    NavMgr.instance.stopCheck();
    EntityMgr.instance.stopUpdate();
    SystemUpdater.instance.stopUpdate(true);
    for (const entity of EntityMgr.instance.entities) {
      entity.destroy();
      // The record is given back only after its entity has been destroyed, as it is reached
      // through the entity.
      entity.roleData.recover();
    }
    // Comes after the loop, so that the list isn't emptied while it is being walked through.
    EntityMgr.instance.clearEntities();
    // The physics belong to the scene, so the shared ray queue lets go of them before the scene is
    // destroyed.
    RayCastQueue.instance.setPhysicsSimulation(undefined);
    scene.destroy();
  };
  return { scene, wanderers, stop };
}
