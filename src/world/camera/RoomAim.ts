import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Aim, Runner } from "./Aim.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Ticks after which somebody who fell lies still. */
const FALLS = 50;
/** Degrees by which the view may turn, and beside it at which it looks for walls: metres up to which more of a room is better. */
const TURNS = [0, -20, 20, -40, 40, -60, 60, -80, 80, -100, 100];
const ACROSS = [-45, -28, -12, 12, 28, 45];
const DEPTH = 8;
/** Metres from who lies there to the camera, and of the room that each of them is worth: else it would hang right above that one. */
const BACK = 3.2;
const CRAMPED = 2;
/** Metres above the floor. */
const ABOVE = { camera: 1.6, body: 0.6 } as const;
/** Metres of the room that each degree has to win. */
const WORTH = 0.02;

const eye = new Vector3();
const way = new Vector3();

const ahead = (yaw: number, metres: number): Vector3 => way.set(-Math.sin(yaw * RADIANS) * metres, 0, -Math.cos(yaw * RADIANS) * metres);

/** Metres of the room that a camera behind somebody sees, on the average; less where a wall leaves it no room. */
function depthOf(feet: Vector3, yaw: number): number {
  eye.copy(feet).setY(feet.y + ABOVE.body);
  ahead(yaw, -BACK).setY(ABOVE.camera - ABOVE.body);
  const { succeeded, point } = wallHit(eye, way, way.length());
  const lacks = succeeded ? BACK - point.distanceTo(eye) : 0;
  if (succeeded) eye.lerp(point, 0.9);
  else eye.add(way);
  const metres = ACROSS.map((aside) => {
    const hit = wallHit(eye, ahead(yaw + aside, 1), DEPTH);
    return hit.succeeded ? hit.point.distanceTo(eye) : DEPTH;
  });
  return metres.reduce((sum, depth) => sum + depth, 0) / ACROSS.length - Math.max(0, lacks) * CRAMPED;
}

function roomiest(feet: Vector3, yaw: number): number {
  const worths = TURNS.map((degrees) => depthOf(feet, yaw + degrees) - Math.abs(degrees) * WORTH);
  return yaw + TURNS[worths.indexOf(Math.max(...worths))];
}

/** Where most of the room is seen, for who has fallen: one lies there for long, and wants to see who comes. */
export class RoomAim implements Aim {
  readonly bends = 0;
  private ticks = 0;
  private heading: number | undefined;

  forget(): void {
    this.heading = undefined;
  }

  look({ lies, feet, yaw }: Runner): number | undefined {
    this.ticks = lies ? this.ticks + 1 : 0;
    if (this.ticks === FALLS) this.heading = roomiest(feet, yaw);
    else if (!lies) this.heading = undefined;
    return this.heading;
  }
}
