import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { type Aim, type Runner, RUNS } from "./Aim.ts";
import { yawOf } from "./yawOf.ts";

/** Degrees beside its prey that lead a hunter after that one. Then it stays so: prey turns sharply, and slips past. */
const AFTER = 70;

/** Whom a hunter runs after, unless it pushes to the other side. */
export class PreyAim implements Aim {
  readonly bends = 60;
  readonly pulls = 40;
  private isAfter = false;

  look({ feet, speed, yaw, stick, prey, slips }: Runner): number | undefined {
    const way = prey?.clone().sub(feet);
    const runs = Math.hypot(speed.x, speed.z) > RUNS;
    this.isAfter = way !== undefined && runs && (this.isAfter || slips || Math.abs(shortTurn(yawOf(speed) - yawOf(way))) < AFTER);
    if (!this.isAfter) return undefined;
    const heading = yawOf(way!);
    return stick.side * shortTurn(heading - yaw) < 0 ? undefined : heading;
  }
}
