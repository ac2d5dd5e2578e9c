import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres down from the camera up to which feet stay, on stairs too. */
const FROM_EYE = 1.7;
/** Metres that one may be hidden from the ground: nearly all of who lies there is to be seen. */
const LEGS = 1;
/** Metres from the middle of a head to above all hats. */
const HAT = 0.3;
/** Share of the way that its upper end goes in a tick. */
const SHARE = 0.12;

/** Where see-through furniture lets one look: see `Camera3D.gap`. */
export class GapToSee {
  private top: number | undefined;

  /** Called in each tick. `places`: heads and chests of all who aren't to be hidden. */
  step(eye: Vector3, feet: Vector3, places: readonly Vector3[]): [foot: number, top: number] {
    const steepness = places.map(({ x, y, z }) => (y + HAT - eye.y) / Math.max(0.5, Math.hypot(x - eye.x, z - eye.z)));
    const aim = Math.max(...steepness);
    this.top = (this.top ?? aim) + (aim - (this.top ?? aim)) * SHARE;
    return [Math.min(feet.y, eye.y - FROM_EYE, ...places.map(({ y }) => y - LEGS)), this.top];
  }
}
