import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { HatredSystem } from "../../systems/HatredSystem.ts";
import type { Match } from "../../world/Match.ts";
import { creatureTree } from "../trees/creatureTree.ts";
import { playerHiderTree } from "../trees/playerHiderTree.ts";
import { robotTree } from "../trees/robotTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { createAIHiderEntities } from "./createAIHiderEntities.ts";
import { createBossEntity } from "./createBossEntity.ts";
import { createMapObjects } from "./createMapObjects.ts";
import { hiderPlaces } from "./hiderPlaces.ts";
import { initroleSkill } from "./initroleSkill.ts";
import { joinCatchers } from "./joinCatchers.ts";
import { joinHiders } from "./joinHiders.ts";
import { takePatrol } from "./takePatrol.ts";
import { think } from "./think.ts";

/** Creates the helpers that hiders can call. They aren't in the match until then. */
function createCalledRobots(match: Match): void {
  for (const info of match.participants.callRoBotDatas) {
    const helper = assembleEntity(match, info);
    match.CallRobotCampEntities.push(helper);
    // Their numbers follow those of the hiders, but they aren't in their list.
    helper._index = match.hiderEntities.length;
    helper.survivalTime = info.role.survivalTime;
    helper.skillSystem.isAutoSelSkill = true;
    helper.hatredSystem = helper.sysMgr.addSystem(HatredSystem);
    helper.hatredSystem.setTagets(match.bossMonsterEntities);
    initroleSkill(helper);
    think(helper, robotTree(info.roleSkin));
    helper.playAni(AnimationTable.monster.stand, false);
    waitToBeCalled(helper);
    helper.stateSystem.isDead = true;
  }
}

/** Creates the creatures that catchers can call. They aren't in the match until then. */
function createMonsterEntity(match: Match): void {
  for (const info of match.participants.monsterDatas) {
    const creature = assembleEntity(match, info);
    joinCatchers(match, creature);
    match.monsterEntities.push(creature);
    takePatrol(match, creature, "creature");
    creature.survivalTime = info.monster.survivalTime;
    think(creature, creatureTree(info.monsterSkin, "creature"));
    creature.playAni(AnimationTable.monster.stand, false);
    waitToBeCalled(creature);
  }
  const [catcher] = match.bossMonsterEntities;
  const { database } = catcher.mind;
  database.setData("canCall", true);
  if (!catcher.isMainRole) database.setData("CallEntity", match.monsterEntities[0] ?? null);
}

/** Creates the player's hider, which the buttons and the stick control. */
function createPlayerEntity(match: Match, kind: PatternType, place: Vector3): void {
  const { roleData } = match.participants;
  const player = assembleEntity(match, roleData);
  joinHiders(match, player);
  const tables = ConfigMgr.instance;
  const { rotation } = tables.getSceneInfoCfgByKey(tables.getSceneAiRolePlaceKey(match.mapId)!);
  player.transform.position = place;
  player.transform.rotation = new Quaternion(...rotation);
  think(player, playerHiderTree(roleData.roleSkin, kind));
  player.playAni(AnimationTable.role.stand, false, 0, false, true);
}

/** Takes a character out of the match until it is called. */
function waitToBeCalled(entity: GameEntity): void {
  entity.checkOb = entity.inScene = entity.model.active = false;
  entity.setPause(true);
}

/**
 * Creates all characters and objects of a match. The player's character is created first, since all others refer to it.
 */
export function createEverybody(match: Match, kind: PatternType): void {
  createMapObjects(match);
  const places = hiderPlaces(match.mapId, match.participants.playerDatas.length);
  const isCatcher = kind === PatternType.CatcherIII;
  if (isCatcher) createBossEntity(match);
  else createPlayerEntity(match, kind, places[0]);
  createAIHiderEntities(match, kind, places);
  if (!isCatcher) createBossEntity(match);
  createMonsterEntity(match);
  createCalledRobots(match);

  const prey = [...match.playerCampEntities, ...match.CallRobotCampEntities];
  for (const { hatredSystem, isMainRole } of match.monsterCampEntities) {
    hatredSystem.setTagets(isMainRole ? match.playerCampEntities : prey);
  }
  match.overlapSys.setEntities(match.allEntities);
}
