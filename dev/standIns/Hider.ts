import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { MemoryState } from "../../src/framework/records/TargetSlotState.ts";
import type { StartedMatch } from "../startMatch.ts";
import { Walker } from "./Walker.ts";

const GATE = new Vector3();

/** Plays a hider: fills one machine after the other, and leaves. */
export class Hider {
  private readonly walker: Walker;

  constructor(private readonly started: StartedMatch) {
    this.walker = new Walker(started.match, started.hud);
  }

  /** Called in each tick. */
  play(): void {
    const { machines, roleEntity } = this.started.match;
    const place = roleEntity!.transform.position;
    const machine = machines.find(({ state }) => state !== MemoryState.triggered);
    if (!machine) this.walker.walkTo(GATE);
    else if (machine.checkPos.distanceToSquared(place) < machine.radiusSqua) this.walker.stop();
    else this.walker.walkTo(machine.checkPos);
  }
}
