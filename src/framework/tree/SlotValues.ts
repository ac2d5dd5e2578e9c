import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { AttrSystem } from "../../systems/AttrSystem.ts";
import type { HatredSystem } from "../../systems/HatredSystem.ts";
import type { PropSystem } from "../../systems/PropSystem.ts";
import type { SkillSystem } from "../../systems/SkillSystem.ts";
import type { StateSystem } from "../../systems/StateSystem.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { GameService } from "../match/GameService.ts";
import type { HidePointObject } from "../match/HidePointObject.ts";
import type { HudService } from "../match/HudService.ts";
import type { MachineObject } from "../match/MachineObject.ts";
import type { MapService } from "../match/MapService.ts";
import type { PropObject } from "../match/PropObject.ts";
import type { StickInput } from "../match/StickInput.ts";
import type { BuffRecord } from "../records/BuffRecord.ts";
import type { TargetSlotState } from "../records/TargetSlotState.ts";

/** Types of the blackboard's slots. Each may also be null. Other slots hold unknown values. */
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

  PropEntities: PropObject[];
  Machines: MachineObject[];
  HidePoints: HidePointObject[];
  PatrolPathCfg: PatrolRow;
  MonsterStandBy: boolean;
  MapMgr: MapService;
  MainCamera: Camera3D;
  GameViewMgr: HudService;
  GameManager: GameService;
  KeyBoradInput: StickInput;

  HidePointMemoryState: TargetSlotState<HidePointObject>[];
  MachineMemoryState: TargetSlotState<MachineObject>[];
  RoleMemoryState: TargetSlotState<GameEntity>[];

  AttrSystem: AttrSystem;
  HatredSystem: HatredSystem;
  PropSystem: PropSystem;
  SkillSystem: SkillSystem;
  StateSystem: StateSystem;

  TargetHidePoint: HidePointObject;
  ExTargetHidePoint: HidePointObject;
  TargetMahine: MachineObject;

  ArriveAtTargetHidePoint: boolean;
  ArriveAtTargetMachine: boolean;
  ArriveAtTargetPortal: boolean;
  ArriveAtTrueDoor: boolean;

  AbsortTarget: GameEntity;
  TreatTarget: GameEntity;
  BeControlByTarget: GameEntity;
  lockAttkTarget: GameEntity;
  ScareTarget: GameEntity;
  fallTarget: GameEntity;
  pretracTarget: GameEntity;
  tracTarget: GameEntity;
  transTarget: GameEntity;
  RobotFollowBoss: GameEntity;

  IsPickAni: boolean;
  PickProp: PropObject;
  SelSkill: BuffRecord;
  PreReleaseSkill: BuffRecord;
  roleSelfSkill: BuffRecord;
  canCall: boolean;
  DangerousStateVisible: boolean;
}

export type SlotValue<Name extends string> = Name extends keyof SlotValues ? SlotValues[Name] : unknown;

/** Index of a slot on its blackboard, with the type of its value. */
export type SlotId<Name extends string = string> = number & { readonly slot?: Name };
