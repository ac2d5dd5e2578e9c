import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { yawOf } from "./yawOf.ts";

/** Time after a finger for which the view stays as it is, in ms. */
const FINGER_PAUSE = 3000;
/** Time for which the player must have run to one side, in ms. */
const PATIENCE = 800;
/** Angles between the view and the player's way that count as running to one side, in degrees. */
const SIDEWAYS = { from: 25, to: 155 } as const;
/** Greatest speed of the turn, in degrees a tick. */
const MAX_SPEED = 0.6;
/** Share of the rest by which the speed changes in a tick. */
const ACCELERATION = 0.05;
/** Least distance of a running step, in metres a tick. */
const MIN_STEP = 0.03;
/** Distance from which on the player hasn't run but was moved, in metres a tick. */
const MAX_STEP = 0.5;

/** Turns the view slowly behind a player who runs to one side for long, while no finger turns it. */
export class TurnBehind {
  private readonly last = new Vector3(Infinity);
  private sidewaysSince = 0;
  private fingerAt = -Infinity;
  private speed = 0;

  fingerTurns(): void {
    this.fingerAt = matchTimer.now;
    this.speed = 0;
  }

  /** Called in each tick. `yaw`: of the view, in degrees. Returns by how many degrees it turns. */
  step(feet: Vector3, yaw: number): number {
    const way = feet.clone().sub(this.last).setY(0);
    this.last.copy(feet);
    const aside = shortTurn(yawOf(way) - yaw);
    const size = Math.abs(aside);
    const runsSideways =
      way.length() > MIN_STEP && way.length() < MAX_STEP && size > SIDEWAYS.from && size < SIDEWAYS.to;
    if (!runsSideways) this.sidewaysSince = matchTimer.now;
    const mayTurn = matchTimer.now - this.sidewaysSince > PATIENCE && matchTimer.now - this.fingerAt > FINGER_PAUSE;
    this.speed += ((mayTurn ? Math.sign(aside) * MAX_SPEED : 0) - this.speed) * ACCELERATION;
    return this.speed;
  }
}
