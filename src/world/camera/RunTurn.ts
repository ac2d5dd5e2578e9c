import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";
import { yawOf } from "./yawOf.ts";

/** Metres a tick from which somebody runs. */
const RUNS = 0.03;
/** Degrees between the way and the view: less is ahead. */
const ASIDE = 40;
/** Degrees with which it is content. */
const FINE = 20;
/** Degrees between where somebody runs and where it wants to: more slides along something. */
const SLIDES = 30;
/** Degrees from which on somebody runs towards the camera, and sees nothing of the way. */
const BACK = 120;
/** Ticks of running to one side, and back, before it begins; ms for which a finger's choice stays. */
const LONG = { aside: 50, back: 20 } as const;
const RESPECT = 3000;
/** Degrees a tick at most, to one side and back, and share of the rest. */
const FASTEST = { aside: 1.2, back: 2.4 } as const;
const SHARE = 0.025;

/** Turns the view slowly to where somebody runs for long; not towards what is nearly ahead, nor along a wall that stops it, and never against a finger. */
export class RunTurn {
  private readonly pace = new Glide(0, 0.08);
  private fingerAt = -Infinity;
  private ran = 0;
  private turns = false;

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
  }

  /**
   * Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `wish`: degrees to the left of that, where somebody wants to
   * go; `seesFoe`: somebody hunts or flees before it. Answers by how many degrees it turns.
   */
  step(speed: Vector3, yaw: number, wish: number | undefined, seesFoe: () => boolean): number {
    const off = shortTurn(yawOf(speed) - yaw);
    const runs = Math.hypot(speed.x, speed.z) > RUNS && Math.abs(shortTurn(off - (wish ?? off))) < SLIDES;
    this.ran = runs && Math.abs(off) > (this.turns ? FINE : ASIDE) ? this.ran + 1 : 0;
    const way = wish !== undefined && Math.abs(off) > BACK ? "back" : "aside";
    this.turns = this.ran > LONG[way] && matchTimer.now - this.fingerAt > RESPECT && !seesFoe();
    return this.pace.to(this.turns ? Math.max(-FASTEST[way], Math.min(FASTEST[way], off * SHARE)) : 0);
  }

  /** Whether the way that somebody runs lies to that side of the view, and no finger has chosen another. */
  leadsTo(side: number, speed: Vector3, yaw: number): boolean {
    const off = shortTurn(yawOf(speed) - yaw) * Math.sign(side);
    return Math.hypot(speed.x, speed.z) > RUNS && off > ASIDE && matchTimer.now - this.fingerAt > RESPECT;
  }
}
