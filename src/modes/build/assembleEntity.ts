/*
 * Builds a character up to the point where a caller can give it a camp, a place and a tree. The
 * record passed in drives the result: it supplies the model and the settings of the systems, and
 * its player flag decides whether the new entity becomes the match's main role. The entity enters
 * `match.allEntities` at the end, so callers get one that already has its number there.
 */
import { assign } from "../../engine/base/assign.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { EntityMgr } from "../../framework/entity/EntityMgr.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { RoundStats } from "../../framework/records/RoundStats.ts";
import { BehaviourTree } from "../../framework/tree/BehaviourTree.ts";
import { AttrSystem } from "../../systems/AttrSystem.ts";
import { PropSystem } from "../../systems/PropSystem.ts";
import { SkillSystem } from "../../systems/SkillSystem.ts";
import { StateSystem } from "../../systems/StateSystem.ts";
import type { Match } from "../../world/Match.ts";

/** Whether the player hears a character's steps: its own ones, and those of opponents. Puppets have another sound. */
function hasSteps({ isPlayerRole, type }: PlayerIconInfo, match: Match): boolean {
  // With CatcherIII, a computer hider (type Player) is given steps and a computer Boss isn't; with
  // other patterns it is the other way round.
  if (match.isPattern(PatternType.CatcherIII)) return isPlayerRole || type === EntityType.Player;
  return isPlayerRole || type === EntityType.Boss || type === EntityType.Monster;
}

/** Creates a character with its model and its common systems. It has no tree yet; see `think`. */
export function assembleEntity(match: Match, info: PlayerIconInfo): GameEntity {
  const entity = EntityMgr.instance.createEntity(GameEntity);
  entity.setRoleData(info).setGameInfo(assign(RoundStats.create(), { roleData: info }));
  entity
    .setSpriteModel(match.mapMgr.createRole(info, hasSteps(info, match) ? entity : undefined))
    .setBTtree(new BehaviourTree());
  if (info.type === EntityType.Player && match.isPattern(PatternType.CatcherIII)) bodyLooks.gild(entity.sp);
  entity.createAssistSprites();
  entity.overlabSys = match.overlapSys;
  entity.visionSystem = match.visionSys;

  const { sysMgr } = entity;
  entity.attrSystem = sysMgr.addSystem(AttrSystem);
  entity.propSystem = sysMgr.addSystem(PropSystem);
  entity.skillSystem = sysMgr.addSystem(SkillSystem);
  entity.stateSystem = sysMgr.addSystem(StateSystem);
  // All four systems are on the entity before the first is initialised, so initialising code that
  // looks up a sibling through the entity finds it.
  entity.attrSystem.initByCfg(info.cfg);
  entity.skillSystem.initByCfg(info.skinCfg);
  entity.propSystem.initSuitProps();

  if (info.isPlayerRole) {
    entity.isMainRole = true;
    match.roleEntity = entity;
  }
  // `push` returns the new length, so the first character gets 1 - 1 = 0. The number equals the
  // position in the list only while nothing is removed from it or inserted before it.
  entity._globalIndex = match.allEntities.push(entity) - 1;
  return entity;
}
