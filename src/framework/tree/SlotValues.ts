import type { GameEntity } from "../entity/GameEntity.ts";
import type { BuffRecord } from "../records/BuffRecord.ts";
import type { TargetSlotState } from "../records/TargetSlotState.ts";

/** What the slots of a blackboard hold; any of them may be null. Slots that aren't named here hold unknown values. */
export interface SlotValues {
  Reset: boolean;

  SelfEntity: GameEntity;
  AllEntities: GameEntity[];
  MainRoleEntity: GameEntity;
  AIRoleEntities: GameEntity[];
  PlayerCampEntities: GameEntity[];
  MonsterCampEntities: GameEntity[];
  BossEntities: GameEntity[];
  CallRobotCampEntities: GameEntity[];
  CallEntity: GameEntity;

  HidePointMemoryState: TargetSlotState[];
  MachineMemoryState: TargetSlotState[];
  RoleMemoryState: TargetSlotState[];

  ArriveAtTargetHidePoint: boolean;
  ArriveAtTargetMachine: boolean;
  ArriveAtTargetPortal: boolean;
  ArriveAtTrueDoor: boolean;

  AbsortTarget: GameEntity;
  TreatTarget: GameEntity;
  BeControlByTarget: GameEntity;
  lockAttkTarget: GameEntity;
  fallTarget: GameEntity;
  pretracTarget: GameEntity;
  tracTarget: GameEntity;
  transTarget: GameEntity;
  RobotFollowBoss: GameEntity;

  IsPickAni: boolean;
  SelSkill: BuffRecord;
  roleSelfSkill: BuffRecord;
  canCall: boolean;
  DangerousStateVisible: boolean;
}

export type SlotValue<Name extends string> = Name extends keyof SlotValues ? SlotValues[Name] : unknown;

/** Place of a slot on its blackboard, from 0. Knows what the slot holds. */
export type SlotId<Name extends string = string> = number & { readonly slot?: Name };
