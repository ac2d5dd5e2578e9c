import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";
import { yawOf } from "./yawOf.ts";

/** Metres a tick from which somebody runs, and degrees beside its prey that still lead after that one. */
const RUNS = 0.03;
const AFTER = 70;
/** Degrees between the view and the prey from which it turns, and with which it is content. */
const ASTRAY = 24;
const FINE = 12;
/** ms for which a finger's choice stays. */
const RESPECT = 1200;
/** Degrees a tick at most, and share of the rest. */
const FASTEST = 1.1;
const SHARE = 0.035;

/** Turns a hunter's view calmly to whom it runs after, or strikes; never against a finger. */
export class HuntTurn {
  private readonly pace = new Glide(0, 0.08);
  private fingerAt = -Infinity;
  private turns = false;

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
  }

  /** Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `way`: to the prey. Answers by how many degrees it turns. */
  step(speed: Vector3, yaw: number, way: Vector3 | undefined, strikes: boolean): number {
    const off = way ? shortTurn(yawOf(way) - yaw) : 0;
    const isAfter = way !== undefined && Math.hypot(speed.x, speed.z) > RUNS && Math.abs(shortTurn(yawOf(speed) - yawOf(way))) < AFTER;
    const may = (strikes || isAfter) && matchTimer.now - this.fingerAt > RESPECT;
    this.turns = may && Math.abs(off) > (this.turns ? FINE : ASTRAY);
    return this.pace.to(this.turns ? Math.max(-FASTEST, Math.min(FASTEST, off * SHARE)) : 0);
  }
}
