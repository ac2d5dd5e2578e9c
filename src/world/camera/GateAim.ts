import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { Aim, Runner } from "./Aim.ts";
import { yawOf } from "./yawOf.ts";

/** Metres to the open gate from which on nothing turns away from it. */
const NEAR = 9;
/** Degrees beside the view up to which "forward" means it, and another push; and beside a run that still leads there. */
const SEEN = { ahead: 30, aside: 50 } as const;
const TOWARDS = 100;

/** The open gate, for who runs there. */
export class GateAim implements Aim {
  readonly bends = 30;

  look({ feet, speed, yaw, stick, wayOut }: Runner): number | undefined {
    const way = wayOut?.clone().sub(feet);
    if (!way || way.length() > NEAR) return undefined;
    const heading = yawOf(way);
    const isMeant = Math.abs(shortTurn(heading - yaw)) < SEEN[stick.leadsAhead ? "ahead" : "aside"] && Math.abs(shortTurn(heading - yawOf(speed))) < TOWARDS;
    return isMeant ? heading : undefined;
  }
}
