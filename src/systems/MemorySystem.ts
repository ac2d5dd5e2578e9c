import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import { SlotState, type TargetSlotState } from "../framework/records/TargetSlotState.ts";
import { bolt } from "./bolt.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { isLastPrey } from "./isLastPrey.ts";
import { isNearPlayersCatcher } from "./isNearPlayersCatcher.ts";
import { Dawdling } from "./memory/Dawdling.ts";
import { Haste } from "./memory/Haste.ts";
import { HidePointSearch } from "./memory/HidePointSearch.ts";
import { MachineSearch } from "./memory/MachineSearch.ts";
import { RescueDuty } from "./memory/RescueDuty.ts";
import { Weariness } from "./memory/Weariness.ts";

/** Metres from which the player's catcher still hunts somebody, and ms after which it has given up. */
const MET = 8;
const GIVEN_UP = 40_000;

type Slots<T> = readonly TargetSlotState<T>[];

/** What a computer hider knows of the places and people around it. It learns what it sees, and forgets nothing else. */
export class MemorySystem extends EntitySystem {
  playerEntities: readonly GameEntity[] = [];
  /** How things stand. */
  hidePointMState: Slots<HidePointObject> = [];
  machineMState: Slots<MachineObject> = [];
  roleMState: Slots<GameEntity> = [];
  /** How it remembers them. */
  selfHidePointMState: TargetSlotState<HidePointObject>[] = [];
  selfMachineMState: TargetSlotState<MachineObject>[] = [];
  /** The catcher that hunts this hider. */
  beHatredOriginMonster: GameEntity | undefined;
  /** Hunters whose steps it hears, or heard a moment ago. */
  heard: ReadonlySet<GameEntity> = new Set();
  /** ms of the match's clock at which the player's catcher was near. */
  private metAt = 0;

  private readonly hidePointSearch = new HidePointSearch(this, this.slot("TargetHidePoint"));
  private readonly machineSearch = new MachineSearch(this, this.slot("TargetMahine"), this.slot("ArriveAtTargetMachine"));
  private readonly weariness = new Weariness(this.entity);
  private readonly paces = [new Dawdling(this.entity), new Haste(this.entity)];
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

  /** Runs from a hunter, and remembers where it was. */
  fleeFrom(hunter: GameEntity): void {
    this.beHatredOriginMonster = hunter;
    if (hunter.isMainRole) this.metAt = matchTimer.now;
    if (!this.isLeftToHelpers) this.machineSearch.avoid(hunter.transform.position);
  }

  /** Hears a hunter come who isn't there yet, and hides near by. */
  hideBefore(hunter: GameEntity): void {
    this.beHatredOriginMonster = hunter;
    this.hidePointSearch.chooseNear();
  }

  /** Looks for a machine elsewhere, though nobody hunts it yet. */
  turnBackFrom(catcher: GameEntity): void {
    this.machineSearch.avoid(catcher.transform.position);
  }

  /** The last one, for whom the player doesn't come any more. */
  get isLeftToHelpers(): boolean {
    return isLastPrey(this.entity) && matchTimer.now - this.metAt > GIVEN_UP;
  }

  /** The player's catcher hasn't come near it for so many ms. */
  isUnmetFor(ms: number): boolean {
    return matchTimer.now - this.metAt > ms;
  }

  /** Runs faster by this share for a moment, if it still has the breath. */
  burst(haste: number): void {
    if (this.weariness.burst()) bolt(this.entity, haste);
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
    this.feelBlow();
    this.hidePointSearch.checkTargetHidePoint();
    this.rescueDuty.checkRescueTarget();
    this.machineSearch.checkVisionMemo();
    if (isNearPlayersCatcher(this.entity, MET)) this.metAt = matchTimer.now;
    this.weariness.update(this.beHatredOriginMonster !== undefined);
    for (const pace of this.paces) pace.update();
  }

  /** Who is struck runs from who did it, doesn't come back to be struck again, and chooses anew where to as soon as it stops reeling. */
  private feelBlow(): void {
    const { skillSystem, match } = this.entity;
    const striker = skillSystem.lastBeAttkSkill?.originEntity;
    if (!striker || !match.gameMgr.monsterCampEntities.includes(striker)) return;
    skillSystem.isSelfScape = false;
    this.fleeFrom(striker);
    this.hidePointSearch.forget();
    this.weariness.forget();
  }
}
