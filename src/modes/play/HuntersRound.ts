import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";

type Machine = TargetSlotState<MachineObject>;

/** Metres from which a hunter sees that nobody is at a machine, and up to the middle of its crystal. */
const SEEN = 9;
const CRYSTAL = 1;
/** Metres from a machine within which somebody has to do with it. */
const BESIDE = 7;
/** ms for which it stays worth a visit after somebody has left it. */
const TRACES = 8000;
/** Metres from which a hunter has met somebody, ms after which it has lost everybody, and for which it goes to where somebody was. */
const MET = 9;
const LOST = 15_000;
const COLD = 25_000;

/** Where a hunter looks for prey: at machines with somebody near them, else where it hasn't been for the longest time. */
export class HuntersRound {
  private readonly busyAt = new Map<Machine, number>();
  private readonly seenAt = new Map<Machine, number>();
  private metAt: number | undefined;
  private trace: Vector3 | undefined;
  private traceAt = -Infinity;

  constructor(private readonly match: Match) {}

  /** For a hunter who has met nobody for long: where the nearest one was a moment ago. It stays until the hunter is there. */
  private freshTrace(): Vector3 | undefined {
    const { hiderEntities, roleEntity } = this.match;
    const { now } = matchTimer;
    const here = roleEntity.transform.position;
    const metres = ({ transform: { position } }: GameEntity) => roughWay(here, position);
    const prey = hiderEntities.filter(({ stateSystem }) => stateSystem.isUp).sort((a, b) => metres(a) - metres(b));
    const nearest = prey.find(({ stateSystem }) => !stateSystem.isHide) ?? prey[0];
    this.metAt = nearest && metres(nearest) >= MET ? (this.metAt ?? now) : now;
    if (!nearest || now - this.metAt < LOST) return (this.trace = undefined);
    const isCold = now - this.traceAt > COLD || (this.trace && here.distanceTo(this.trace) < MET);
    if (!this.trace || isCold) [this.trace, this.traceAt] = [nearest.transform.position, now];
    return this.trace;
  }

  choose(machines: readonly Machine[]): readonly Vector3[] {
    const { now } = matchTimer;
    const busyAt = (machine: Machine) => this.busyAt.get(machine) ?? -Infinity;
    const seenAt = (machine: Machine) => this.seenAt.get(machine) ?? -Infinity;
    for (const machine of machines) {
      if (this.isBusy(machine.entity)) this.busyAt.set(machine, now);
      else if (this.sees(machine.entity)) this.seenAt.set(machine, now);
    }
    const busy = machines.filter((machine) => now - busyAt(machine) < TRACES && seenAt(machine) < busyAt(machine));
    const trace = this.freshTrace();
    if (trace && !busy.length) return [trace];
    const longestAgo = Math.min(...machines.map(seenAt));
    const best = busy.length ? busy : machines.filter((machine) => seenAt(machine) === longestAgo);
    return best.map(({ entity }) => entity.checkPos);
  }

  /** Somebody is there, or will be before the hunter. */
  private isBusy(machine: MachineObject): boolean {
    const { hiderEntities, roleEntity } = this.match;
    const metres = ({ transform }: GameEntity) => roughWay(transform.position, machine.checkPos);
    return hiderEntities.some((hider) => {
      const { isUp, isHide } = hider.stateSystem;
      if (!isUp || isHide) return false;
      const isAim = hider.mind.database.getDataByName("TargetMahine") === machine;
      return metres(hider) < (isAim ? Math.max(BESIDE, metres(roleEntity)) : BESIDE);
    });
  }

  private sees({ checkPos }: MachineObject): boolean {
    const { roleEntity } = this.match;
    return isInReach(roleEntity.transform.position, checkPos, SEEN) && seesPlace(eyesOf(roleEntity), checkPos.clone().setY(checkPos.y + CRYSTAL));
  }
}
