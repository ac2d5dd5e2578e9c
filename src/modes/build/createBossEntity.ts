/*
 * Turns each catcher record into a character with its camp, skills, memory, patrol and tree, then
 * leaves it paused and hidden. The catchers are collected in `match.bossMonsterEntities`, where
 * the creation of creatures later looks for the first one. Finally the map's birth effect is moved
 * to where that first catcher is born.
 */
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { CatcherMemorySystem } from "../../systems/CatcherMemorySystem.ts";
import type { Match } from "../../world/Match.ts";
import { catcherTree } from "../trees/catcherTree.ts";
import { guidedCatcherTree } from "../trees/guidedCatcherTree.ts";
import { playerCatcherTree } from "../trees/playerCatcherTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { joinCatchers } from "./joinCatchers.ts";
import { takePatrol } from "./takePatrol.ts";
import { think } from "./think.ts";

function createOne(match: Match, info: PlayerIconInfo): GameEntity {
  const catcher = assembleEntity(match, info);
  joinCatchers(match, catcher);
  catcher.skillSystem.AddTractionSkill();
  catcher.skillSystem.AddTransSkill();
  catcher.memorySystem = catcher.sysMgr.addSystem(CatcherMemorySystem);
  takePatrol(match, catcher, "boss");
  match.bossMonsterEntities.push(catcher);
  const skin = info.monsterSkin;
  // The guided match takes precedence over who controls the catcher. Otherwise `isMainRole`
  // decides, which `assembleEntity` has set from the record.
  if (match.isPattern(PatternType.Guide)) think(catcher, guidedCatcherTree(skin));
  else think(catcher, catcher.isMainRole ? playerCatcherTree(skin) : catcherTree(skin));
  catcher.playAni(AnimationTable.monster.stand, false);
  return catcher;
}

/** Creates the catchers, which are invisible until the match begins. */
export function createBossEntity(match: Match): void {
  for (const info of match.participants.bossDatas) {
    const catcher = createOne(match, info);
    catcher.checkOb = false;
    catcher.setPause(true);
    catcher.model.active = false;
  }
  // Needs at least one catcher, since the effect takes its position from the first; further ones
  // have no influence on it.
  match.mapMgr.curMap.getBossBornEffect().transform.position = match.bossMonsterEntities[0].bornPosData.pos;
}
