import { assign } from "../../engine/base/assign.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { View } from "./arriveFrom.ts";
import { freeWay } from "./freeWay.ts";
import { yawOf } from "./yawOf.ts";

/** ms at least, and for each degree that it goes round somebody: nobody likes to be spun round. */
const TIME = 450;
const PACE = 17;
const RADIANS = Math.PI / 180;

/** A view, seen from whom it goes round: degrees, metres along the floor and up, and degrees by which it looks past that one. */
interface Seat {
  yaw: number;
  metres: number;
  height: number;
  aside: number;
  pitch: number;
}

function seatOf({ position, rotationEuler }: View, middle: Vector3): Seat {
  const way = position.clone().sub(middle);
  const yaw = yawOf(way);
  return { yaw, metres: Math.hypot(way.x, way.z), height: way.y, aside: shortTurn(rotationEuler.y - yaw), pitch: shortTurn(rotationEuler.x) };
}

/** Leads the picture round somebody from where it was to a view that moves meanwhile. */
export class BlendIn {
  private from: Seat | undefined;
  private begunAt = 0;
  private time = TIME;
  /** Degrees that it goes round by now, and by which its view ends beside and above that one: none of it may change its side on the way. */
  private readonly turns = { yaw: 0, aside: 0, pitch: 0 };

  get isOn(): boolean {
    return this.from !== undefined;
  }

  /** `round`: degrees to the left that it should go round, more or less; by the shorter way unless told otherwise. */
  begin(from: View, to: View, middle: Vector3, round = 0): void {
    this.from = seatOf(from, middle);
    this.begunAt = matchTimer.now;
    assign(this.turns, { yaw: round, aside: 0, pitch: 0 });
    this.look(seatOf(to, middle));
    const { yaw, aside } = this.turns;
    this.time = Math.max(TIME, Math.max(Math.abs(yaw), Math.abs(yaw + aside)) * PACE);
  }

  /** A finger turns the view that it comes to: the picture turns along at once. Degrees to the left. */
  turn(degrees: number): void {
    if (this.from) this.from.yaw += degrees;
  }

  private look(end: Seat): void {
    const { from, turns } = this;
    for (const key of ["yaw", "aside", "pitch"] as const) turns[key] += shortTurn(end[key] - from![key] - turns[key]);
  }

  /** Called in each tick with the view to come to, and whom it goes round. */
  step(to: View, middle: Vector3): View {
    const passed = (matchTimer.now - this.begunAt) / this.time;
    if (!this.from || passed >= 1) {
      this.from = undefined;
      return to;
    }
    const share = passed * passed * (3 - 2 * passed);
    const { from } = this;
    const end = seatOf(to, middle);
    this.look(end);
    const between = (key: "metres" | "height") => from[key] + (end[key] - from[key]) * share;
    const turned = (key: "yaw" | "aside" | "pitch") => from[key] + this.turns[key] * share;
    const yaw = turned("yaw");
    const way = new Vector3(-Math.sin(yaw * RADIANS), 0, -Math.cos(yaw * RADIANS)).multiplyScalar(between("metres")).setY(between("height"));
    return {
      position: way.setLength(freeWay(middle, way)).add(middle),
      rotationEuler: new Vector3(turned("pitch"), yaw + turned("aside"), 0),
    };
  }
}
