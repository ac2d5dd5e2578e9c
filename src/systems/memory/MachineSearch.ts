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

/** Metres from which it sees a machine. */
const SEES_MACHINE = 5;
/** Time for which it keeps away from where it met a hunter, and from a machine that it had to give up, in ms. */
const CAUTION = { time: 20_000, machine: 60_000 };

/** The whole castle hears when a crystal is lit. What only looks like one from afar isn't told apart. */
const isLit = ({ ismachine, state }: MachineObject): boolean => ismachine && state === MachineState.triggered;

/** Finds a computer hider a machine to work at, and sees on the way whether it still waits for somebody. */
export class MachineSearch {
  /** The machine that it had in mind last. */
  private last: MachineObject | undefined;
  /** Where it met a hunter last, and when; when it had to give up each machine for one. */
  private danger: { place: Vector3; time: number } | undefined;
  private readonly givenUp = new Map<MachineObject, number>();

  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { value: MachineObject | undefined },
    private readonly isThere: { value: boolean | undefined },
  ) {}

  /** Keeps away from there for a while, and looks for another machine: else it would meet the same catcher for minutes. */
  avoid(place: Vector3): void {
    this.danger = { place, time: matchTimer.now };
    if (this.last) this.givenUp.set(this.last, matchTimer.now);
    this.target.value = undefined;
  }

  /** The last crystal that waits, if a hunter has driven this hider away from it. Nothing else is left to do. */
  get lastHope(): MachineObject | undefined {
    const [machine, another] = this.memory.machineMState.map(({ entity }) => entity).filter(waitsForLight);
    return !another && this.givenUp.has(machine) ? machine : undefined;
  }

  /** One that seems to wait for somebody: by its memory, now and then by the truth. Without one it looks anywhere. */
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

  /** Sees that somebody else works at its machine, or that it is full, and looks for another one. */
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

  /** The player is on the way there, or has begun to fill it. */
  private isPlayers({ _index }: MachineObject): boolean {
    const { entity, machineMState } = this.memory;
    return machineMState[_index].aimedByEntities.includes(entity.match.gameMgr.roleEntity._index);
  }

  /** A team-mate is at it, or on its way there. */
  private isClaimed(machine: MachineObject): boolean {
    const { playerEntities, entity } = this.memory;
    return playerEntities.some(
      (mate) => mate !== entity && mate.bttree?.database.getDataByName("TargetMahine") === machine,
    );
  }

  /** Without those that it had to give up not long ago; if it had to give up all, the one that is left in peace for longest. */
  private withoutGivenUp(machines: readonly MachineObject[]): readonly MachineObject[] {
    const time = (machine: MachineObject) => this.givenUp.get(machine) ?? -Infinity;
    const others = machines.filter((machine) => matchTimer.now - time(machine) > CAUTION.machine);
    return others.length ? others : [...machines].sort((a, b) => time(a) - time(b)).slice(0, 1);
  }

  /** The way there leads past where it met a hunter not long ago. */
  private isPastDanger({ checkPos }: MachineObject): boolean {
    if (!this.danger || matchTimer.now - this.danger.time > CAUTION.time) return false;
    return clearanceBetween(this.memory.entity.transform.position, checkPos, [this.danger.place]) < 0;
  }

  private sees({ sp }: MachineObject): boolean {
    return isInReach(this.memory.entity.transform.position, sp.transform.position, SEES_MACHINE);
  }
}
