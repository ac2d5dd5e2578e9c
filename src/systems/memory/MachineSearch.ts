import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { roughWay } from "./roughWay.ts";
import { somewhereNear } from "./somewhereNear.ts";

/** Metres from which it sees a machine, and of height between floors. */
const SEES_MACHINE = 5;
const SAME_FLOOR = 1;
/** ms for which it keeps away from where it met a hunter, and metres. */
const CAUTION = { time: 20_000, distance: 15 };

/** Finds a computer hider a machine to work at, and sees on the way whether it still waits for somebody. */
export class MachineSearch {
  private danger: { place: Vector3; end: number } | undefined;

  constructor(
    private readonly memory: MemorySystem,
    private readonly target: { value: MachineObject | undefined },
    private readonly isThere: { value: boolean | undefined },
  ) {}

  /**
   * Keeps away from there for a while. Of the last few, who hadn't reached its machine looks for another one: it would meet
   * the same catcher for minutes.
   */
  avoid(place: Vector3): void {
    this.danger = { place, end: matchTimer.now + CAUTION.time };
    if (this.memory.entity.match.mapMgr.curMap.isEasyMode && !this.isThere.value) this.target.value = undefined;
  }

  /** One that seems to wait for somebody: by its memory, now and then by the truth. Without one it looks anywhere. */
  choose(): MachineObject | undefined {
    const { entity, selfMachineMState } = this.memory;
    const { machineMemoryTrust } = ConfigMgr.instance.getSceneCfgById(entity.match.gameMgr.mapId)!;
    const trustsMemory = random.next() < machineMemoryTrust && !entity.attrSystem.hasBuff(BuffId.Clairvoyant);
    const machines = selfMachineMState.map((state) => state.entity);
    const seemsFree = ({ _index, state }: MachineObject) =>
      (trustsMemory ? selfMachineMState[_index].memoryState : state) === MachineState.StandBy;
    const free = machines.filter(seemsFree);
    const isLastOneTaken = free.length === 1 && free[0].state === MachineState.triggering;
    const choice = free.length && !isLastOneTaken ? free : machines;
    const unclaimed = choice.filter((machine) => !this.isClaimed(machine));
    const quiet = unclaimed.filter((machine) => !this.isInDanger(machine));
    return somewhereNear(entity.transform.position, [quiet, unclaimed].find(({ length }) => length) ?? choice);
  }

  /** Sees that somebody else works at its machine, or that it is full, and looks for another one. */
  checkVisionMemo(): void {
    const { entity, machineMState, selfMachineMState } = this.memory;
    const machine = this.target.value;
    const remembered = machine && selfMachineMState[machine._index];
    if (!remembered || entity.stateSystem.isControlMachine || !this.sees(machine)) return;
    const state = machineMState[machine._index];
    const isInUse = state.isUsed() && !state.isUsedBy(entity._index);
    if (machine.state === MachineState.StandBy && !isInUse) return;
    remembered.memoryState = machine.state === MachineState.triggered ? MachineState.triggered : MachineState.triggering;
    state.release(entity._index);
    this.isThere.value = false;
    this.target.value = undefined;
    entity.mind.reset();
  }

  /** A team-mate is at it, or on its way there. */
  private isClaimed(machine: MachineObject): boolean {
    const { playerEntities, entity } = this.memory;
    return playerEntities.some((mate) => mate !== entity && mate.bttree?.database.getDataByName("TargetMahine") === machine);
  }

  private isInDanger({ checkPos }: MachineObject): boolean {
    const { danger } = this;
    return danger !== undefined && matchTimer.now < danger.end && roughWay(danger.place, checkPos) < CAUTION.distance;
  }

  private sees({ sp }: MachineObject): boolean {
    return isInReach(this.memory.entity.transform.position, sp.transform.position, SEES_MACHINE, SAME_FLOOR);
  }
}
