import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";
import { yawOf } from "./yawOf.ts";

/** Metres a tick from which somebody runs. */
const RUNS = 0.03;
/** Degrees between the way and the view: less is ahead. */
const ASIDE = 50;
/** Degrees with which it is content. */
const FINE = 20;
/** Ticks of running to one side before it begins; ms for which a finger's choice stays. */
const LONG = 80;
const RESPECT = 4000;
/** Degrees a tick at most, and share of the rest. */
const FASTEST = 0.8;
const SHARE = 0.025;

/** Turns the view slowly to where somebody runs for long; not towards what is nearly ahead, and never against a finger. */
export class RunTurn {
  private readonly pace = new Glide(0, 0.08);
  private fingerAt = -Infinity;
  private ran = 0;
  private aim: number | undefined;

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
    this.aim = undefined;
  }

  /** Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `seesFoe`: somebody hunts or flees before it. Answers by how many degrees it turns. */
  step(speed: Vector3, yaw: number, seesFoe: () => boolean): number {
    this.decide(speed, yaw, seesFoe);
    if (this.aim === undefined) return this.pace.to(0);
    const off = shortTurn(this.aim - yaw);
    if (Math.abs(off) < FINE) this.aim = undefined;
    return this.pace.to(Math.max(-FASTEST, Math.min(FASTEST, off * SHARE)));
  }

  /** Whether the way that somebody runs lies to that side of the view, and no finger has chosen another. */
  leadsTo(side: number, speed: Vector3, yaw: number): boolean {
    const off = shortTurn(yawOf(speed) - yaw) * Math.sign(side);
    return Math.hypot(speed.x, speed.z) > RUNS && off > ASIDE && matchTimer.now - this.fingerAt > RESPECT;
  }

  private decide(speed: Vector3, yaw: number, seesFoe: () => boolean): void {
    const runs = Math.hypot(speed.x, speed.z) > RUNS;
    const heading = yawOf(speed);
    this.ran = runs && Math.abs(shortTurn(heading - yaw)) > ASIDE ? this.ran + 1 : 0;
    const may = runs && (this.ran > LONG || this.aim !== undefined) && matchTimer.now - this.fingerAt > RESPECT;
    this.aim = may && !seesFoe() ? heading : undefined;
  }
}
