import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { type Aim, type Runner, RUNS } from "./Aim.ts";
import { yawOf } from "./yawOf.ts";

/** Degrees beside its prey that lead a hunter after that one. Then it stays so: prey turns sharply, and slips past. */
const AFTER = 70;

/** Whom a hunter runs after. */
export class PreyAim implements Aim {
  readonly bends = 60;
  private isAfter = false;

  look({ feet, speed, prey, slips }: Runner): number | undefined {
    const way = prey?.clone().sub(feet);
    const runs = Math.hypot(speed.x, speed.z) > RUNS;
    this.isAfter = way !== undefined && runs && (this.isAfter || slips || Math.abs(shortTurn(yawOf(speed) - yawOf(way))) < AFTER);
    return this.isAfter ? yawOf(way!) : undefined;
  }
}
