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

  get isOn(): boolean {
    return this.from !== undefined;
  }

  begin(from: View, to: View, middle: Vector3): void {
    this.from = seatOf(from, middle);
    this.begunAt = matchTimer.now;
    this.time = Math.max(TIME, Math.abs(shortTurn(seatOf(to, middle).yaw - this.from.yaw)) * PACE);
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
    const between = (key: "metres" | "height") => from[key] + (end[key] - from[key]) * share;
    const turned = (key: "yaw" | "aside" | "pitch") => from[key] + shortTurn(end[key] - from[key]) * share;
    const yaw = turned("yaw");
    const way = new Vector3(-Math.sin(yaw * RADIANS), 0, -Math.cos(yaw * RADIANS)).multiplyScalar(between("metres")).setY(between("height"));
    return {
      position: way.setLength(freeWay(middle, way)).add(middle),
      rotationEuler: new Vector3(turned("pitch"), yaw + turned("aside"), 0),
    };
  }
}
