import { isInReach } from "../../framework/geometry/isInReach.ts";
import { playerToHelp } from "../playerToHelp.ts";
import { Pace } from "./Pace.ts";

/** Metres from a player on the floor up to which friends hurry, and by what share they are faster. */
const THERE = 6;
const FASTER = 0.6;

/** Who comes for a player runs as fast as it can: to lie there and tap is no play. */
export class Haste extends Pace {
  protected get change(): number {
    const player = playerToHelp(this.entity);
    return player && !isInReach(player.transform.position, this.entity.transform.position, THERE) ? FASTER : 0;
  }
}
