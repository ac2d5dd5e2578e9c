import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { type Aim, type Runner, RUNS } from "./Aim.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

/** Degrees between where somebody runs and where it wants to from which on something throws it there. */
const FLUNG = 75;
/** Metres up to a wall with which there is something to see before it, and above the feet at which that is looked for. */
const ROOM = 1.7;
const EYES = 1.3;

/** There is nothing to see. */
const endsAtWall = ({ x, y, z }: Vector3, speed: Vector3): boolean => wallHit(new Vector3(x, y + EYES, z), speed.clone().setY(0), ROOM).succeeded;

/** Where somebody runs to one side, or back. */
export class RunAim implements Aim {
  readonly bends = 0;

  look({ feet, speed, yaw, stick }: Runner): number | undefined {
    const { way, leadsAhead, isStep } = stick;
    if (way === undefined || leadsAhead || isStep || Math.hypot(speed.x, speed.z) < RUNS) return undefined;
    const heading = yawOf(speed);
    return Math.abs(shortTurn(heading - yaw - way)) > FLUNG || endsAtWall(feet, speed) ? undefined : heading;
  }
}
