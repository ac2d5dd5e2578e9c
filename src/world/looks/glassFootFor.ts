import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres down from the camera up to which feet stay, on stairs too. */
const FROM_EYE = 1.7;
/** Metres that one may be hidden from the ground: nearly all of who lies there is to be seen. */
const LEGS = 1;

/** Where the foot of see-through furniture stands: see `Camera3D.glassFoot`. `places`: heads and chests of all who aren't to be hidden. */
export const glassFootFor = (eye: Vector3, feet: Vector3, places: readonly Vector3[]): number =>
  Math.min(feet.y, eye.y - FROM_EYE, ...places.map(({ y }) => y - LEGS));
