import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { clearanceBetween } from "./clearance.ts";

/** Distance from which a hider sees the state of a machine, in metres. */
const VIEW_DISTANCE = 5;

/** Whether a crystal is lit, which all hiders know. Fakes never count as lit. */
const isLit = ({ ismachine, state }: MachineObject): boolean => ismachine && state === MachineState.triggered;

/** Chooses a computer hider's machine, and gives it up if it is in use or full. */
export class MachineSearch {
  /** The last machine that it chose. */
  private last: MachineObject | undefined;
  /** Where and when it last met a hunter. */
  private danger: { place: Vector3; time: number } | undefined;
  /** When it gave up each machine because of a hunter. */
  private readonly givenUp = new Map<MachineObject, number>();

  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { value: MachineObject | undefined },
    private readonly isThere: { value: boolean | undefined },
  ) {}

  /** Avoids a place for a while, and gives up the present machine. */
  avoid(place: Vector3): void {
    this.danger = { place, time: matchTimer.now };
    if (this.last) this.givenUp.set(this.last, matchTimer.now);
    this.target.value = undefined;
  }

  /** The last unlit crystal, if a hunter has driven this hider away from it. */
  get lastHope(): MachineObject | undefined {
    const [machine, another] = this.memory.machineMState.map(({ entity }) => entity).filter(waitsForLight);
    return !another && this.givenUp.has(machine) ? machine : undefined;
  }

  /** A machine that seems free. The hider mostly relies on its memory, and sometimes knows the truth. */
  choose(): MachineObject | undefined {
    const { entity, selfMachineMState } = this.memory;
    const { machineMemoryTrust } = ConfigMgr.instance.getSceneCfgById(entity.match.gameMgr.mapId)!;
    const trustsMemory = random.next() < machineMemoryTrust && !entity.attrSystem.hasBuff(BuffId.Clairvoyant);
    const machines = selfMachineMState
      .map((state) => state.entity)
      .filter((machine) => !isLit(machine) && !this.isPlayers(machine));
    const seemsFree = ({ _index, state }: MachineObject) =>
      (trustsMemory ? selfMachineMState[_index].memoryState : state) === MachineState.StandBy;
    const free = machines.filter(seemsFree);
    const isLastOneTaken = free.length === 1 && free[0].state === MachineState.triggering;
    const choice = free.length && !isLastOneTaken ? free : machines;
    const others = this.withoutGivenUp(choice.filter((machine) => !this.isClaimed(machine)));
    const safe = others.filter((machine) => !this.isPastDanger(machine));
    return chance.randomInArray([safe, others].find(({ length }) => length) ?? choice);
  }

  /** Gives up the machine if the hider sees that it is in use or full. */
  checkVisionMemo(): void {
    const { entity, machineMState, selfMachineMState } = this.memory;
    const machine = this.target.value;
    this.last = machine ?? this.last;
    const remembered = machine && selfMachineMState[machine._index];
    if (!remembered || entity.stateSystem.isControlMachine) return;
    if (this.isPlayers(machine)) return this.forget();
    if (!this.sees(machine)) return;
    const state = machineMState[machine._index];
    const isInUse = state.isUsed() && !state.isUsedBy(entity._index);
    if (machine.state === MachineState.StandBy && !isInUse) return;
    remembered.memoryState =
      machine.state === MachineState.triggered ? MachineState.triggered : MachineState.triggering;
    state.release(entity._index);
    this.forget();
  }

  private forget(): void {
    this.isThere.value = false;
    this.target.value = undefined;
    this.memory.entity.mind.reset();
  }

  /** Whether the player works at a machine, or is on the way there. */
  private isPlayers({ _index }: MachineObject): boolean {
    const { entity, machineMState } = this.memory;
    return machineMState[_index].aimedByEntities.includes(entity.match.gameMgr.roleEntity._index);
  }

  /** Whether another hider works at a machine, or is on its way there. */
  private isClaimed(machine: MachineObject): boolean {
    const { playerEntities, entity } = this.memory;
    return playerEntities.some(
      (mate) => mate !== entity && mate.bttree?.database.getDataByName("TargetMahine") === machine,
    );
  }

  /** The machines that it hasn't given up lately, or else the one that it gave up first. */
  private withoutGivenUp(machines: readonly MachineObject[]): readonly MachineObject[] {
    const time = (machine: MachineObject) => this.givenUp.get(machine) ?? -Infinity;
    const { machineAvoidanceTime } = ConfigMgr.instance.getGlobalCfg();
    const others = machines.filter((machine) => matchTimer.now - time(machine) > machineAvoidanceTime.value);
    return others.length ? others : [...machines].sort((a, b) => time(a) - time(b)).slice(0, 1);
  }

  /** Whether the way leads past the place where it last met a hunter. */
  private isPastDanger({ checkPos }: MachineObject): boolean {
    const { dangerAvoidanceTime } = ConfigMgr.instance.getGlobalCfg();
    if (!this.danger || matchTimer.now - this.danger.time > dangerAvoidanceTime.value) return false;
    return clearanceBetween(this.memory.entity.transform.position, checkPos, [this.danger.place]) < 0;
  }

  private sees({ sp }: MachineObject): boolean {
    return isInReach(this.memory.entity.transform.position, sp.transform.position, VIEW_DISTANCE);
  }
}
