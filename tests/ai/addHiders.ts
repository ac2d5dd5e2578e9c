/*
 * Builds hiders for tests without loading a map or a model: each gets role data from the tables,
 * an empty node as its body and a full set of systems. They join the entity list of the given
 * match, or of a new one made for this call. `ConfigMgr` must already have its tables, since role
 * and skin are looked up there.
 */
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import { RoundStats } from "../../src/framework/records/RoundStats.ts";
import { AttrSystem } from "../../src/systems/AttrSystem.ts";
import { HatredSystem } from "../../src/systems/HatredSystem.ts";
import { MemorySystem } from "../../src/systems/MemorySystem.ts";
import { PropSystem } from "../../src/systems/PropSystem.ts";
import { SkillSystem } from "../../src/systems/SkillSystem.ts";
import { StateSystem } from "../../src/systems/StateSystem.ts";
import { matchOf } from "./matchOf.ts";

const HIDER = 1001;

/** Adds hiders at the origin. They have all systems, also those of hunters. */
export function addHiders(count: number, match = matchOf()): GameEntity[] {
  const all = match.gameMgr.allEntities;
  return Array.from({ length: count }, () => {
    const entity = new GameEntity(all.length);
    const info = PlayerIconInfo.create();
    info.type = EntityType.Player;
    info.cfg = ConfigMgr.instance.getRoleCfgById(HIDER)!;
    info.skinCfg = ConfigMgr.instance.getSkinRoleCfgById(info.cfg.skinID[0])!;
    entity.setRoleData(info).setGameInfo(RoundStats.create()).setSpriteModel(new Node3D("hider"));
    // The index is the entity's place in the list: it is read before the push, so the first hider
    // in an empty list gets 0 and the next 1.
    entity._globalIndex = entity._index = all.length;
    entity.match = match;
    entity.attrSystem = entity.sysMgr.addSystem(AttrSystem);
    // Attributes get their starting values from the role before the other systems are added.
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
