import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import { SlotState, type TargetSlotState } from "../framework/records/TargetSlotState.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { HidePointSearch } from "./memory/HidePointSearch.ts";
import { MachineSearch } from "./memory/MachineSearch.ts";
import { RescueDuty } from "./memory/RescueDuty.ts";

type Slots<T> = readonly TargetSlotState<T>[];

/** Memory of a computer hider: hide points, machines and friends. It learns from what it sees. */
export class MemorySystem extends EntitySystem {
  playerEntities: readonly GameEntity[] = [];
  /** True states of the hide points. */
  hidePointMState: Slots<HidePointObject> = [];
  /** True states of the machines. */
  machineMState: Slots<MachineObject> = [];
  roleMState: Slots<GameEntity> = [];
  /** Remembered states of the hide points. */
  selfHidePointMState: TargetSlotState<HidePointObject>[] = [];
  /** Remembered states of the machines. */
  selfMachineMState: TargetSlotState<MachineObject>[] = [];
  /** The catcher that hunts this hider. */
  beHatredOriginMonster: GameEntity | undefined;
  /** Hunters that it hears, or has heard a moment ago. */
  heard: ReadonlySet<GameEntity> = new Set();

  private readonly targetMachine = this.slot("TargetMahine");
  private readonly hidePointSearch = new HidePointSearch(this, this.slot("TargetHidePoint"));
  private readonly machineSearch = new MachineSearch(this, this.targetMachine, this.slot("ArriveAtTargetMachine"));
  private readonly rescueDuty = new RescueDuty(this, this.slot("TreatTarget"));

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
    return this;
  }

  /** Makes the hider run from a hunter, and avoid that place for a while. */
  fleeFrom(hunter: GameEntity): void {
    this.beHatredOriginMonster = hunter;
    this.machineSearch.avoid(hunter.transform.position);
  }

  /** Whether the hider goes to the last crystal although a hunter guards it. */
  get isDaring(): boolean {
    const { lastHope } = this.machineSearch;
    return lastHope !== undefined && !this.beHatredOriginMonster && this.targetMachine.value === lastHope;
  }

  chooseHidePoint(): HidePointObject | undefined {
    return this.hidePointSearch.choose();
  }

  chooseMachine(): MachineObject | undefined {
    return this.machineSearch.choose();
  }

  judgeHidePoint(point: HidePointObject | undefined | null): boolean {
    return !!point && this.selfHidePointMState[point._index]?.state === SlotState.CanSelect;
  }

  isMachineSelectable(machine: MachineObject): boolean {
    return (this.selfMachineMState[machine._index]?.state ?? SlotState.CanSelect) === SlotState.CanSelect;
  }

  override _update(): void {
    this.reactToBlow();
    this.hidePointSearch.checkTargetHidePoint();
    this.rescueDuty.checkRescueTarget();
    this.machineSearch.checkVisionMemo();
  }

  /** A hider that is struck runs from the attacker, and chooses a new hide point. */
  private reactToBlow(): void {
    const { skillSystem, match } = this.entity;
    const striker = skillSystem.lastBeAttkSkill?.originEntity;
    if (!striker || !match.gameMgr.monsterCampEntities.includes(striker)) return;
    skillSystem.isSelfScape = false;
    this.fleeFrom(striker);
    this.hidePointSearch.forget();
  }
}
