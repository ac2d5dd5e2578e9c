import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";

const RADIANS = Math.PI / 180;
/** Metres a tick from which somebody runs. */
const RUNS = 0.03;
/** Degrees between the way and the view: less is ahead, more is towards the camera. */
const ASIDE = 50;
const TOWARDS = 150;
/** Degrees with which it is content. */
const FINE = 20;
/** Ticks of running to one side before it begins; ms for which a finger's choice stays. */
const LONG = 80;
const RESPECT = 4000;
/** Degrees a tick at most, and share of the rest. */
const FASTEST = 0.6;
const SHARE = 0.025;

/** Turns the view slowly to where somebody runs for long; not towards what is nearly ahead, and never against a finger. */
export class RunTurn {
  private readonly pace = new Glide(0, 0.08);
  private fingerAt = -Infinity;
  private ran = 0;
  private turns = false;

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
  }

  /** Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `seesFoe`: somebody hunts or flees before it. Answers by how many degrees it turns. */
  step(speed: Vector3, yaw: number, seesFoe: () => boolean): number {
    const off = shortTurn(Math.atan2(-speed.x, -speed.z) / RADIANS - yaw);
    const size = Math.abs(off);
    const runs = Math.hypot(speed.x, speed.z) > RUNS && matchTimer.now - this.fingerAt > RESPECT && size > FINE && size < TOWARDS && !seesFoe();
    this.ran = runs && size > ASIDE ? this.ran + 1 : 0;
    this.turns = runs && (this.turns || this.ran > LONG);
    return this.pace.to(this.turns ? Math.max(-FASTEST, Math.min(FASTEST, off * SHARE)) : 0);
  }
}
