import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { yawOf } from "./yawOf.ts";

/** ms for which no finger has turned the view, and for which somebody has run to one side. */
const RESPECT = 3000;
const LONG = 800;
/** Degrees from the view to where that one runs. */
const ASIDE = { from: 25, to: 155 } as const;
/** Degrees a tick at most, and share by which it begins and ends. */
const PACE = 0.6;
const SOFT = 0.05;
/** Metres a tick from which somebody runs; more than the last is no step. */
const RUNS = 0.03;
const LEAP = 0.5;

/** Turns the view gently behind who runs to one side for long. Fingers go before. */
export class TurnBehind {
  private readonly last = new Vector3(Infinity);
  private aheadAt = 0;
  private fingerAt = -Infinity;
  private pace = 0;

  fingerTurns(): void {
    this.fingerAt = matchTimer.now;
    this.pace = 0;
  }

  /** Called in each tick. `yaw`: where the view looks. Answers by how many degrees it turns. */
  step(feet: Vector3, yaw: number): number {
    const way = feet.clone().sub(this.last).setY(0);
    this.last.copy(feet);
    const aside = shortTurn(yawOf(way) - yaw);
    const size = Math.abs(aside);
    const runsAside = way.length() > RUNS && way.length() < LEAP && size > ASIDE.from && size < ASIDE.to;
    if (!runsAside) this.aheadAt = matchTimer.now;
    const mayTurn = matchTimer.now - this.aheadAt > LONG && matchTimer.now - this.fingerAt > RESPECT;
    this.pace += ((mayTurn ? Math.sign(aside) * PACE : 0) - this.pace) * SOFT;
    return this.pace;
  }
}
