import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { SlotValues } from "../../framework/tree/SlotValues.ts";
import type { Match } from "../../world/Match.ts";

/**
 * What every blackboard says of the match. Lists are shared: who joins later stands in all of them. These slots are agreed
 * names; the game's own nodes read most of it from `this.match`.
 */
export function bindDataBase(match: Match, entity: GameEntity): void {
  const values: Partial<SlotValues> = {
    SelfEntity: entity,
    MainRoleEntity: match.roleEntity,
    AllEntities: match.allEntities,
    PlayerCampEntities: match.playerCampEntities,
    MonsterCampEntities: match.monsterCampEntities,
    BossEntities: match.bossMonsterEntities,
    CallRobotCampEntities: match.CallRobotCampEntities,
    AIRoleEntities: match.roleAIEntities,
    PropEntities: match.props,
    Machines: match.machines,
    HidePoints: match.hidePoints,
    HidePointMemoryState: match.hidePointMStates,
    MachineMemoryState: match.machineMStates,
    RoleMemoryState: match.roleMStates,
    GameManager: match,
    MapMgr: match.mapMgr,
    GameViewMgr: match.gameViewMgr,
    MainCamera: match.mapMgr.camera,
    KeyBoradInput: match.keyBoardInput,
  };
  const { database } = entity.mind;
  for (const [name, value] of Object.entries(values)) database.setData(name, value);
}
