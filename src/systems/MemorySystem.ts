import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import { SlotState, type TargetSlotState } from "../framework/records/TargetSlotState.ts";
import { EntitySystem } from "./EntitySystem.ts";

type Slots<T> = readonly TargetSlotState<T>[];

/** What a computer player knows of the places and people around it. */
export class MemorySystem extends EntitySystem {
  playerEntities: readonly GameEntity[] = [];
  hidePointMState: Slots<HidePointObject> = [];
  machineMState: Slots<MachineObject> = [];
  roleMState: Slots<GameEntity> = [];
  absortRoleMStates: Slots<GameEntity> = [];
  /** The character's own memory of the same. */
  selfHidePointMState: TargetSlotState<HidePointObject>[] = [];
  selfMachineMState: TargetSlotState<MachineObject>[] = [];
  selfRoleMState: TargetSlotState<GameEntity>[] = [];
  isAutoSelAborbTarget = true;
  /** The catcher that hunts this hider. */
  beHatredOriginMonster: GameEntity | undefined;

  setPlayerEntities(entities: readonly GameEntity[]): this {
    this.playerEntities = entities;
    return this;
  }

  initHidePointMState(states: Slots<HidePointObject>): this {
    this.hidePointMState = states;
    this.selfHidePointMState = states.map((state) => state.clone());
    return this;
  }

  initMachineMState(states: Slots<MachineObject>): this {
    this.machineMState = states;
    this.selfMachineMState = states.map((state) => state.clone());
    return this;
  }

  initRoleMState(states: Slots<GameEntity>): this {
    this.roleMState = states;
    this.selfRoleMState = states.map((state) => state.clone());
    return this;
  }

  initAbsortRoleMState(states: Slots<GameEntity>): this {
    this.absortRoleMStates = states;
    return this;
  }

  /** Undefined when there is none left to choose. */
  chooseHidePoint(): HidePointObject | undefined {
    return this.hidePointMState.find((state) => !state.isUsed())?.entity;
  }

  chooseMachine(): MachineObject | undefined {
    return this.machineMState.find((state) => state.entity.ismachine && state.entity.waterPro < 1000)?.entity;
  }

  judgeHidePoint(point: HidePointObject | undefined | null): boolean {
    return !!point && this.selfHidePointMState[point._index]?.state === SlotState.CanSelect;
  }

  isMachineSelectable(machine: MachineObject): boolean {
    return (this.selfMachineMState[machine._index]?.state ?? SlotState.CanSelect) === SlotState.CanSelect;
  }
}
