import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Glide } from "./Glide.ts";

const RADIANS = Math.PI / 180;
/** Metres before and behind somebody where it looks at the floor, and ticks from one look to the next. */
const REACH = 1.5;
const PAUSE = 5;
/** Shares by which the view follows stairs down, and up. */
const DOWN = 0.55;
const UP = 0.2;
const HASTE = 0.05;
/** Degrees of stairs. */
const STEEP = 25;

const place = new Vector3();

/** How far the view looks down along stairs: else one would see only the wall behind them, and the camera would stand in the steps. */
export class Slope {
  private readonly tilt = new Glide(0, HASTE);
  private readonly steepness = new Glide(0, HASTE);
  private fall = 0;
  private count = 0;

  /** Called in each tick. `yaw`: where the view looks. Answers degrees, below 0 up the stairs. */
  step(feet: Vector3, yaw: number): number {
    if (this.count++ % PAUSE === 0) {
      this.fall = Math.atan2(this.floorAt(feet, yaw, REACH) - this.floorAt(feet, yaw, -REACH), REACH * 2) / RADIANS;
    }
    this.steepness.to(Math.min(1, Math.abs(this.fall) / STEEP));
    return this.tilt.to(this.fall * (this.fall > 0 ? DOWN : UP));
  }

  /** From 0 on level ground to 1 on stairs: beside them a floor may be in the way. */
  get narrowness(): number {
    return this.steepness.value;
  }

  /** So many metres behind somebody; where nobody can walk it counts as level. */
  private floorAt(feet: Vector3, yaw: number, behind: number): number {
    const round = yaw * RADIANS;
    place.set(Math.sin(round) * behind, 0, Math.cos(round) * behind).add(feet);
    return floorUnder(place) ?? feet.y;
  }
}
