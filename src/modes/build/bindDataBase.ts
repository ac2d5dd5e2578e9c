/*
 * Collects references from a character's match and from the character itself, and writes them into
 * its mind's database under fixed names. It reads each field once, when called, so a system
 * assigned to the entity later isn't picked up. Call it after the systems and the main role are in
 * place.
 */
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { SlotValues } from "../../framework/tree/SlotValues.ts";

/**
 * Fills a character's database with the match and its own systems. The names are agreed; most nodes of the game use
 * `this.match` and `this.entity` instead.
 */
export function bindDataBase(entity: GameEntity): void {
  const { gameMgr, mapMgr, gameViewMgr } = entity.match;
  const values: Partial<SlotValues> = {
    SelfEntity: entity,
    MainRoleEntity: gameMgr.roleEntity,
    AllEntities: gameMgr.allEntities,
    PlayerCampEntities: gameMgr.playerCampEntities,
    MonsterCampEntities: gameMgr.monsterCampEntities,
    BossEntities: gameMgr.bossMonsterEntities,
    CallRobotCampEntities: gameMgr.CallRobotCampEntities,
    AIRoleEntities: gameMgr.roleAIEntities,
    PropEntities: gameMgr.props,
    Machines: gameMgr.machines,
    HidePoints: gameMgr.hidePoints,
    HidePointMemoryState: gameMgr.hidePointMStates,
    MachineMemoryState: gameMgr.machineMStates,
    RoleMemoryState: gameMgr.roleMStates,
    GameManager: gameMgr,
    MapMgr: mapMgr,
    GameViewMgr: gameViewMgr,
    MainCamera: mapMgr.camera,
    KeyBoradInput: gameMgr.keyBoardInput,
    AttrSystem: entity.attrSystem,
    HatredSystem: entity.hatredSystem,
    PropSystem: entity.propSystem,
    SkillSystem: entity.skillSystem,
    StateSystem: entity.stateSystem,
  };
  const { database } = entity.mind;
  // A field that is still undefined keeps its name and is stored as null. A character without a
  // hatred system, for example, gets `HatredSystem` with null.
  for (const [name, value] of Object.entries(values)) database.setData(name, value ?? null);
}
