/*
 * Sets up a small world in which a test can run characters and their behaviour trees without the
 * real map. `openRoom` comes first: it opens the tables and points the shared ray queue and
 * navigation at a square floor. `matchOf` supplies the match around the characters, `addHiders`
 * fills its entity list, and `think` gives one of them a tree. The ray queue and `NavMgr` are
 * single instances, so opening another room redirects them for characters made earlier, too.
 */
import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import { Scene3D } from "../../src/engine/space/Scene3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import type { MatchServices } from "../../src/framework/match/MatchServices.ts";
import { NavDataBuilder } from "../../src/framework/navigation/NavDataBuilder.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { Pathfinding } from "../../src/framework/navigation/Pathfinding.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../src/framework/rays/RayCastQueue.ts";
import { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import { RoundStats } from "../../src/framework/records/RoundStats.ts";
import { BehaviourTree } from "../../src/framework/tree/BehaviourTree.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";
import { AttrSystem } from "../../src/systems/AttrSystem.ts";
import { HatredSystem } from "../../src/systems/HatredSystem.ts";
import { MemorySystem } from "../../src/systems/MemorySystem.ts";
import { PropSystem } from "../../src/systems/PropSystem.ts";
import { SkillSystem } from "../../src/systems/SkillSystem.ts";
import { StateSystem } from "../../src/systems/StateSystem.ts";
import { silent } from "./silent.ts";

const HIDER = 1001;
/** Metres from the middle to the walls. */
const HALF = 21;

/** A level floor around the origin, in place of the map of the test before. */
export async function openRoom(): Promise<Scene3D> {
  // `addHiders` later looks up roles and skins in `ConfigMgr`, so the tables must be open before
  // characters are made.
  await openTablesFromDisk();
  const scene = new Scene3D();
  // The floor measures 42 by 42 metres: the factors are 42 / 0.85, about 49.4, and 42 / 0.6 = 70.
  // Its height shrinks to 0.08 millimetres, so its top lies practically at y = 0, where the
  // navigation corners are.
  const floor = scene.addChild(new Node3D("floor"));
  GeometryUtils.addBoxCollider(floor);
  GeometryUtils.setColliderMsg(floor, CollisionGroups.NavMesh, CollisionGroups.NavMesh);
  // The box is 0.85 by 0.8 by 0.6 metres.
  floor.transform.localScale = { x: (HALF * 2) / 0.85, y: 0.0001, z: (HALF * 2) / 0.6 };
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);

  // The corners go around the square from (-21, -21) over (-21, 21) and (21, 21) to (21, -21). The
  // two triangles below share the diagonal from corner 0 to corner 2 and so cover the whole floor.
  const corners = [[-1, -1], [-1, 1], [1, 1], [1, -1]].map(([x, z]) => new Vector3(x * HALF, 0, z * HALF));
  const nav = NavMgr.instance;
  nav.patrol = new Pathfinding();
  nav.patrol.setZoneData("room", Pathfinding.createZone(new NavDataBuilder(corners, [{ a: 0, b: 1, c: 2 }, { a: 0, b: 2, c: 3 }])));
  // The zone must have been stored under this name before it is chosen.
  nav.setCurZone("room");
  return scene;
}

/** What stands in a match of which only the given parts exist; whatever else is called does nothing. */
export function matchOf(gameMgr: object = {}, mapMgr: object = {}, calls: string[] = []): MatchServices {
  // Camera moves end at once, so code that waits for them goes on.
  const arrived = () => Promise.resolve();
  const cameraScript = silent({ moveToFixedPosWithRt: arrived, toMarkPos: arrived }, calls);
  // The lists are new for each match, so entities of one test don't turn up in another. The given
  // parts are spread after them and replace entries of the same name.
  const lists = { allEntities: [], monsterCampEntities: [], bossMonsterEntities: [], CallRobotCampEntities: [], props: [], globalMsg: [] };
  return {
    gameMgr: silent({ ...lists, ...gameMgr }, calls),
    mapMgr: silent({ camera: new Node3D("camera"), cameraScript, ...mapMgr }, calls),
    gameViewMgr: silent({}, calls),
    player: silent({ isnoviciate: false, dailyHideTimes: 0 }, calls),
    absorb: { getTransPos: () => undefined, getAbsorbRadius: () => 0, getTransHasTime: () => 0 },
    items: { traps: [], add() {} },
    screens: silent({}, calls),
    // Listeners are dropped, so nothing sent through the match reaches them.
    listen: () => {},
  };
}

/** Hiders on the floor's middle, who hunt if need be. */
export function addHiders(count: number, match = matchOf()): GameEntity[] {
  // This is the match's own list, so a second call with the same match adds to the hiders already
  // there.
  const all = match.gameMgr.allEntities;
  return Array.from({ length: count }, () => {
    const entity = new GameEntity(all.length);
    const info = PlayerIconInfo.create();
    info.type = EntityType.Player;
    info.cfg = ConfigMgr.instance.getRoleCfgById(HIDER)!;
    info.skinCfg = ConfigMgr.instance.getSkinRoleCfgById(info.cfg.skinID[0])!;
    entity.setRoleData(info).setGameInfo(RoundStats.create()).setSpriteModel(new Node3D("hider"));
    // Index and place in the list agree: with two entities present, the next hiders get 2 and 3.
    entity._globalIndex = entity._index = all.length;
    entity.match = match;
    entity.attrSystem = entity.sysMgr.addSystem(AttrSystem);
    entity.attrSystem.initByCfg(info.cfg);
    entity.stateSystem = entity.sysMgr.addSystem(StateSystem);
    entity.skillSystem = entity.sysMgr.addSystem(SkillSystem);
    entity.propSystem = entity.sysMgr.addSystem(PropSystem);
    entity.hatredSystem = entity.sysMgr.addSystem(HatredSystem);
    entity.memorySystem = entity.sysMgr.addSystem(MemorySystem);
    all.push(entity);
    return entity;
  });
}

/** Gives the character a tree that begins with this node. */
export function think(entity: GameEntity, root: BTNode): BehaviourTree {
  const tree = new BehaviourTree();
  // The nodes find their character under this key, so it is set before the tree is activated.
  tree.database.setData("SelfEntity", entity);
  tree._root = root;
  entity.setBTtree(tree);
  // Activation comes last, when root, data and character are all in place.
  tree.activate();
  return tree;
}
