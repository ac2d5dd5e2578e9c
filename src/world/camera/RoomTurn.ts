import { Vector3 } from "../../engine/space/Vector3.ts";
import { Glide } from "./Glide.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Ticks after which somebody who fell lies still. */
const FALLS = 50;
/** Degrees by which the view may turn, and beside it at which it looks for walls: metres up to which more of a room is better. */
const TURNS = [0, -20, 20, -40, 40, -60, 60, -80, 80, -100, 100];
const ACROSS = [-45, -28, -12, 12, 28, 45];
const DEPTH = 8;
/** Metres from who lies there to the camera, and above the floor. */
const BACK = 3.2;
const ABOVE = { camera: 1.6, body: 0.6 } as const;
/** Metres of the room that each degree has to win. */
const WORTH = 0.02;
/** Degrees a tick at most, and share of the rest. */
const FASTEST = 1.2;
const SHARE = 0.03;

const eye = new Vector3();
const way = new Vector3();

const ahead = (yaw: number, metres: number): Vector3 => way.set(-Math.sin(yaw * RADIANS) * metres, 0, -Math.cos(yaw * RADIANS) * metres);

/** Metres of the room that a camera behind somebody sees, on the average. */
function depthOf(feet: Vector3, yaw: number): number {
  eye.copy(feet).setY(feet.y + ABOVE.body);
  ahead(yaw, -BACK).setY(ABOVE.camera - ABOVE.body);
  const { succeeded, point } = wallHit(eye, way, way.length());
  if (succeeded) eye.lerp(point, 0.9);
  else eye.add(way);
  const metres = ACROSS.map((aside) => {
    const hit = wallHit(eye, ahead(yaw + aside, 1), DEPTH);
    return hit.succeeded ? hit.point.distanceTo(eye) : DEPTH;
  });
  return metres.reduce((sum, depth) => sum + depth, 0) / ACROSS.length;
}

/** Turns the view of who has fallen once, calmly, to where most of the room is seen: one lies there for long, and wants to see who comes. */
export class RoomTurn {
  private readonly pace = new Glide(0, 0.08);
  private ticks = 0;
  /** Degrees still to turn, to the left. */
  private left = 0;

  finger(): void {
    this.left = 0;
    this.pace.set(0);
  }

  /** Called in each tick. `yaw`: where the view looks. Answers by how many degrees it turns. */
  step(lies: boolean, feet: Vector3, yaw: number): number {
    this.ticks = lies ? this.ticks + 1 : 0;
    if (this.ticks === FALLS) this.left = this.bestTurn(feet, yaw);
    else if (!lies) this.left = 0;
    const turned = this.pace.to(Math.sign(this.left) * Math.min(FASTEST, Math.abs(this.left) * SHARE));
    this.left -= turned;
    return turned;
  }

  private bestTurn(feet: Vector3, yaw: number): number {
    const worths = TURNS.map((degrees) => depthOf(feet, yaw + degrees) - Math.abs(degrees) * WORTH);
    return TURNS[worths.indexOf(Math.max(...worths))];
  }
}
