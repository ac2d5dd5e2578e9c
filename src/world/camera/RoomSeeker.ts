import { Vector3 } from "../../engine/space/Vector3.ts";
import { roomBehind } from "./roomBehind.ts";

const UP = new Vector3(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Degrees, in the order in which they are tried. */
const TURNS = [30, -30, 60, -60, 90, -90, 120, -120, 150, -150, 180];
/** Share of its way back with which the camera is content, and below which it looks for a better side. */
const ROOMY = 0.85;
const CRAMPED = 0.6;
/** Metres */
const STILL = 0.001;

/** Finds a side with more room for the camera when whom it follows comes to rest in a narrow place. */
export class RoomSeeker {
  private readonly place = new Vector3();
  /** It has looked round here. */
  private isDone = false;

  /** Called in each tick. Answers by how many degrees the camera should go round, seen from above and counter-clockwise. */
  turn(neck: Vector3, head: Vector3, back: Vector3): number {
    const isStill = this.place.distanceTo(neck) < STILL;
    this.place.copy(neck);
    if (!isStill) this.isDone = false;
    if (!isStill || this.isDone) return 0;
    this.isDone = true;
    let most = roomBehind(neck, head, back).aim;
    if (most > CRAMPED) return 0;
    let best = 0;
    for (const degrees of TURNS) {
      const { aim } = roomBehind(neck, head, back.clone().applyAxisAngle(UP, degrees * RADIANS));
      if (aim > most) [best, most] = [degrees, aim];
      if (aim > ROOMY) break;
    }
    return best;
  }
}
