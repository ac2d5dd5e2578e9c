import { chance } from "../core/common/chance.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { random } from "../engine/time/random.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import { MemoryState, SlotState, type TargetSlotState } from "../framework/records/TargetSlotState.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";
import { awayFrom } from "./memory/awayFrom.ts";
import { RescueDuty } from "./memory/RescueDuty.ts";
import { roughWay } from "./memory/roughWay.ts";
import { somewhereNear } from "./memory/somewhereNear.ts";

type Slots<T> = readonly TargetSlotState<T>[];

/** Squared metres from which it sees who is at a hide point, and from which somebody is about to slip in. */
const SEES_POINT = 3;
const AT_POINT = 0.6;
/** Metres from which it sees a machine, and of height between floors. */
const SEES_MACHINE = 5;
const SAME_FLOOR = 1;
/** Metres from a hunter who sees it within which it doesn't slip into a hide point. */
const AT_HEELS = 5;
/** ms for which it keeps away from where it met a hunter, and metres. */
const CAUTION = { time: 20_000, distance: 15 };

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

  private danger: { place: Vector3; end: number } | undefined;
  private readonly hidePoint = this.slot("TargetHidePoint");
  private readonly machine = this.slot("TargetMahine");
  private readonly isAtMachine = this.slot("ArriveAtTargetMachine");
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
    this.danger = { place: hunter.transform.position, end: matchTimer.now + CAUTION.time };
  }

  /** On the side away from the hunter; at random for who isn't hunted. Undefined when there is none left to choose. */
  chooseHidePoint(): HidePointObject | undefined {
    const taken = this.judgeHidePoint(this.hidePoint.value) ? undefined : this.hidePoint.value;
    const points = this.hidePointMState.map(({ entity }) => entity).filter((point) => point !== taken);
    const hunter = this.beHatredOriginMonster?.transform.position;
    const chosen = hunter ? awayFrom(hunter, this.entity.transform.position, points) : chance.randomInArray(points);
    if (!chosen) return undefined;
    for (const state of [this.hidePointMState[chosen._index], this.selfHidePointMState[chosen._index]]) state.addAimedBy(this.entity._index);
    this.selfHidePointMState[chosen._index].state = SlotState.CanSelect;
    return chosen;
  }

  /** One that seems to wait for somebody: by its memory, now and then by the truth. Without one it looks anywhere. */
  chooseMachine(): MachineObject | undefined {
    const { machineMemoryTrust } = ConfigMgr.instance.getSceneCfgById(this.entity.match.gameMgr.mapId)!;
    const trustsMemory = random.next() < machineMemoryTrust && !this.entity.attrSystem.hasBuff(BuffId.Clairvoyant);
    const machines = this.selfMachineMState.map(({ entity }) => entity);
    const seemsFree = ({ _index, state }: MachineObject) =>
      (trustsMemory ? this.selfMachineMState[_index].memoryState : state) === MemoryState.StandBy;
    const free = machines.filter(seemsFree);
    const isLastOneTaken = free.length === 1 && free[0].state === MemoryState.triggering;
    const choice = free.length && !isLastOneTaken ? free : machines;
    const unclaimed = choice.filter((machine) => !this.isClaimed(machine));
    const quiet = unclaimed.filter((machine) => !this.isInDanger(machine));
    return somewhereNear(this.entity.transform.position, [quiet, unclaimed].find(({ length }) => length) ?? choice);
  }

  judgeHidePoint(point: HidePointObject | undefined | null): boolean {
    return !!point && this.selfHidePointMState[point._index]?.state === SlotState.CanSelect;
  }

  isMachineSelectable(machine: MachineObject): boolean {
    return (this.selfMachineMState[machine._index]?.state ?? SlotState.CanSelect) === SlotState.CanSelect;
  }

  override _update(): void {
    this.checkTargetHidePoint();
    this.rescueDuty.update();
    this.checkVisionMemo();
  }

  /** Of two who want the same hide point the nearer one gets it. */
  private checkTargetHidePoint(): void {
    const point = this.hidePoint.value;
    const memory = point && this.selfHidePointMState[point._index];
    if (memory) memory.state = this.isTakenByOther(point) || this.isSeenAt(point) ? SlotState.SomeOneControl : SlotState.CanSelect;
  }

  /** Its hunter is so close behind that it would see where it hides: better run on. */
  private isSeenAt({ checkPos, _index }: HidePointObject): boolean {
    const { entity, beHatredOriginMonster: hunter } = this;
    const place = entity.transform.position;
    if (!hunter || this.hidePointMState[_index].isUsedBy(entity._index) || place.distanceToSquared(checkPos) >= SEES_POINT) return false;
    return hunter.transform.position.distanceTo(place) < AT_HEELS && hasFreeView(eyesOf(hunter), entity);
  }

  private isTakenByOther({ checkPos, _index }: HidePointObject): boolean {
    const distance = ({ transform }: GameEntity) => transform.position.distanceToSquared(checkPos);
    const { entity } = this;
    if (distance(entity) >= SEES_POINT) return false;
    const state = this.hidePointMState[_index];
    if (state.isUsed()) return !state.isUsedBy(entity._index);
    const rivals = state.aimedByEntities.filter((index) => index !== entity._index).map((index) => this.playerEntities[index]);
    const own = distance(entity);
    return rivals.some((rival) => distance(rival) < Math.min(AT_POINT, own));
  }

  /** Sees that somebody else works at its machine, or that it is full, and looks for another one. */
  private checkVisionMemo(): void {
    const { entity } = this;
    const machine = this.machine.value;
    const memory = machine && this.selfMachineMState[machine._index];
    if (!memory || entity.stateSystem.isControlMachine || !this.seesMachine(machine)) return;
    const state = this.machineMState[machine._index];
    const isInUse = state.isUsed() && !state.isUsedBy(entity._index);
    if (machine.state === MemoryState.StandBy && !isInUse) return;
    memory.memoryState = machine.state === MemoryState.triggered ? MemoryState.triggered : MemoryState.triggering;
    state.removeUsedBy(entity._index);
    state.removeAimedBy(entity._index);
    this.isAtMachine.value = false;
    this.machine.value = undefined;
    entity.bttree!.reset();
  }

  /** A team-mate is at it, or on its way there. */
  private isClaimed(machine: MachineObject): boolean {
    return this.playerEntities.some((mate) => mate !== this.entity && mate.bttree?.database.getDataByName("TargetMahine") === machine);
  }

  private isInDanger({ checkPos }: MachineObject): boolean {
    const { danger } = this;
    return danger !== undefined && matchTimer.now < danger.end && roughWay(danger.place, checkPos) < CAUTION.distance;
  }

  private seesMachine({ sp }: MachineObject): boolean {
    const [own, place] = [this.entity.transform.position, sp.transform.position];
    return own.distanceTo(place) < SEES_MACHINE && Math.abs(own.y - place.y) < SAME_FLOOR;
  }
}
