import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { announce } from "../../framework/match/announce.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { distantHunter } from "../distantHunter.ts";
import { isLastPrey } from "../isLastPrey.ts";
import type { MemorySystem } from "../MemorySystem.ts";
import { clearanceBetween } from "./clearance.ts";
import { roughWay } from "./roughWay.ts";
import { somewhereNear } from "./somewhereNear.ts";

/** Metres from which it sees a machine, and from where one works there at which it makes room for the player. */
const SEES_MACHINE = 5;
const BESIDE = 2;
/** Metres from which the player doesn't see that somebody leaves a machine to him: who gets each one from a friend's hands feels that nobody wants to work with him. */
const UNSEEN = 14;
/** ms for which it keeps away from where it met a hunter, and metres; ms for which it goes to any machine but one that it had to give up. */
const CAUTION = { time: 20_000, distance: 15, machine: 60_000 };

/** Metres from which a machine is far from its hunter, and by which another one is nearer, so that it goes there; ms between two looks, and for which it keeps to its choice. */
const REMOTE = { far: 45, nearer: 25, look: 1000, stays: 15_000 };

/** Ways that are thought of. */
const TRIES = 5;

/** Finds a computer hider a machine to work at, and sees on the way whether it still waits for somebody. */
export class MachineSearch {
  /** The machine that it had in mind last. */
  private last: MachineObject | undefined;
  /** Where it met a hunter last, and when; when it had to give up each machine for one. */
  private danger: { place: Vector3; time: number } | undefined;
  private readonly givenUp = new Map<MachineObject, number>();
  /** ms of the match's clock until which it doesn't ask whether its hunter is far. */
  private settledUntil = 0;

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

  /** One that seems to wait for somebody: by its memory, now and then by the truth. Without one it looks anywhere. */
  choose(): MachineObject | undefined {
    const { entity, selfMachineMState } = this.memory;
    const { machineMemoryTrust } = ConfigMgr.instance.getSceneCfgById(entity.match.gameMgr.mapId)!;
    const trustsMemory = random.next() < machineMemoryTrust && !entity.attrSystem.hasBuff(BuffId.Clairvoyant);
    const machines = selfMachineMState.map((state) => state.entity).filter((machine) => !this.isPlayers(machine));
    const seemsFree = ({ _index, state }: MachineObject) =>
      (trustsMemory ? selfMachineMState[_index].memoryState : state) === MachineState.StandBy;
    const free = machines.filter(seemsFree);
    const isLastOneTaken = free.length === 1 && free[0].state === MachineState.triggering;
    const choice = free.length && !isLastOneTaken ? free : machines;
    const unclaimed = choice.filter((machine) => !this.isClaimed(machine));
    const others = this.withoutGivenUp(unclaimed);
    const quiet = others.filter((machine) => !this.isInDanger(machine));
    const safe = this.chooseSafely(quiet) ?? this.chooseSafely(others);
    return safe ?? this.somewhere([quiet, others].find(({ length }) => length) ?? choice);
  }

  /** Sees that somebody else works at its machine, or that it is full, and looks for another one. */
  checkVisionMemo(): void {
    const { entity, machineMState, selfMachineMState } = this.memory;
    const machine = this.target.value;
    this.last = machine ?? this.last;
    const remembered = machine && selfMachineMState[machine._index];
    if (!remembered) return;
    if (this.isPlayers(machine)) return this.leaveToPlayer();
    if (this.isRemote(machine)) return this.forget();
    if (entity.stateSystem.isControlMachine || !this.sees(machine)) return;
    const state = machineMState[machine._index];
    const isInUse = state.isUsed() && !state.isUsedBy(entity._index);
    if (machine.state === MachineState.StandBy && !isInUse) return;
    remembered.memoryState = machine.state === MachineState.triggered ? MachineState.triggered : MachineState.triggering;
    state.release(entity._index);
    this.forget();
  }

  /** Who has worked there says so: else one would think that it flees. */
  private leaveToPlayer(): void {
    const { memory: { entity: { match, stateSystem, roleData }, machineMState }, target } = this;
    const isLast = machineMState.every(({ entity }) => entity === target.value || entity.state === MachineState.triggered);
    const desc1 = isLast ? "把最后一颗水晶留给你" : "把这颗水晶留给你，去找下一颗";
    if (stateSystem.isControlMachine && this.metresToPlayer(target.value!) < UNSEEN) announce(match, { name1: roleData.getName(), desc1, headType: 1 });
    this.forget();
  }

  private forget(): void {
    this.isThere.value = false;
    this.target.value = undefined;
    this.memory.entity.mind.reset();
  }

  /** The player is on the way there: whoever works there leaves before the player sees it, or goes on until he stands beside it. */
  private isPlayers(machine: MachineObject): boolean {
    const { entity, machineMState } = this.memory;
    if (!machineMState[machine._index].aimedByEntities.includes(entity.match.gameMgr.roleEntity._index)) return false;
    const metres = this.metresToPlayer(machine);
    return !entity.stateSystem.isControlMachine || metres > UNSEEN || metres <= Math.sqrt(machine.radiusSqua) + BESIDE;
  }

  /** Its hunter has nobody near him, and another machine is much nearer to him. */
  private isRemote(machine: MachineObject): boolean {
    if (matchTimer.now < this.settledUntil) return false;
    const { entity, machineMState } = this.memory;
    const hunter = distantHunter(entity)?.transform.position;
    const metres = hunter ? roughWay(hunter, machine.checkPos) : 0;
    const isMuchNearer = ({ checkPos }: MachineObject) => roughWay(hunter!, checkPos) < metres - REMOTE.nearer;
    const isRemote = metres > REMOTE.far && machineMState.some(({ entity: other }) => other.state === MachineState.StandBy && isMuchNearer(other));
    this.settledUntil = matchTimer.now + (isRemote ? REMOTE.stays : REMOTE.look);
    return isRemote;
  }

  private metresToPlayer({ checkPos }: MachineObject): number {
    return this.memory.entity.match.gameMgr.roleEntity.transform.position.distanceTo(checkPos);
  }

  /** Near itself, or near a hunter who would else have long empty ways to it. */
  private somewhere(machines: readonly MachineObject[]): MachineObject | undefined {
    const { entity } = this.memory;
    return somewhereNear((distantHunter(entity) ?? entity).transform.position, machines);
  }

  /** One to which it doesn't have to go past where it met a hunter. */
  private chooseSafely(machines: readonly MachineObject[], tries = TRIES): MachineObject | undefined {
    const own = this.memory.entity.transform.position;
    const choice = this.somewhere(machines);
    if (!choice || !this.isAlert || clearanceBetween(own, choice.checkPos, [this.danger!.place]) >= 0) return choice;
    return tries > 1 ? this.chooseSafely(machines.filter((machine) => machine !== choice), tries - 1) : undefined;
  }

  /** A team-mate is at it, or on its way there. */
  private isClaimed(machine: MachineObject): boolean {
    const { playerEntities, entity } = this.memory;
    return playerEntities.some((mate) => mate !== entity && mate.bttree?.database.getDataByName("TargetMahine") === machine);
  }

  /** Without those that it had to give up not long ago; if it had to give up all, the one that is left in peace for longest. */
  private withoutGivenUp(machines: readonly MachineObject[]): readonly MachineObject[] {
    const time = (machine: MachineObject) => this.givenUp.get(machine) ?? -Infinity;
    const others = machines.filter((machine) => matchTimer.now - time(machine) > CAUTION.machine);
    return others.length ? others : [...machines].sort((a, b) => time(a) - time(b)).slice(0, 1);
  }

  private isInDanger({ checkPos }: MachineObject): boolean {
    return this.isAlert && roughWay(this.danger!.place, checkPos) < CAUTION.distance;
  }

  /** It met a hunter not long ago. The last one works on close by: its hunter would have long empty ways to it. */
  private get isAlert(): boolean {
    return this.danger !== undefined && matchTimer.now - this.danger.time < CAUTION.time && !isLastPrey(this.memory.entity);
  }

  private sees({ sp }: MachineObject): boolean {
    return isInReach(this.memory.entity.transform.position, sp.transform.position, SEES_MACHINE);
  }
}
