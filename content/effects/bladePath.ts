import { Euler, MathUtils, Matrix4, Quaternion, type Vector3 } from "three";
import type { SwingSettings } from "../../src/engine/space/SwingSettings.ts";
import type { Place } from "../gltf/ModelFile.ts";
import type { Figure } from "../people/Figure.ts";
import { solvePose } from "../people/motion/solvePose.ts";
import { MONSTER } from "../people/rig/builds.ts";
import { makeRig } from "../people/rig/makeRig.ts";

/** Seconds into "attack1": the blade comes down, is half way, and stands still in the victim. */
const MOMENTS = [0.495, 0.54, 0.58] as const;

export interface Held {
  side?: "L" | "R";
  /** Metres from the wrist towards the fingers, and ahead of them: where the point is of what the hand holds. */
  point: readonly [down: number, ahead: number];
}

/** The circle on which a hunter's blade comes down: through three places of its point. It ends where the blade stands still. */
export function bladePath({ id, size, build, clips }: Figure, { side = "R", point: [down, ahead] }: Held): [Pick<SwingSettings, "arc" | "radius">, Place] {
  const clip = clips?.find(({ name }) => name === "attack1");
  if (!clip) throw new Error(`${id} has no blow of its own`);
  const rig = makeRig({ ...MONSTER, ...build });
  const hand = rig.bone(`Bip001 ${side} Hand`);
  const held = hand.tip.clone().sub(hand.at).setLength(down).setZ(ahead);
  const [from, middle, to] = MOMENTS.map((time) => {
    const { at, turn } = solvePose(rig, clip.poseAt(time)).get(hand.name)!;
    return held.clone().applyQuaternion(turn).add(at).multiplyScalar(size);
  }) as [Vector3, Vector3, Vector3];
  const centre = centreOf(from, middle, to);
  // Ahead is where the blade ends; it comes from the left of that.
  const [end, start] = [to.clone().sub(centre), from.clone().sub(centre)];
  const [z, y] = [end.clone().normalize(), start.clone().cross(end).normalize()];
  const x = y.clone().cross(z);
  const { x: pitch, y: yaw, z: roll } = new Euler().setFromQuaternion(new Quaternion().setFromRotationMatrix(new Matrix4().makeBasis(x, y, z)), "YXZ");
  const arc = [MathUtils.radToDeg(Math.atan2(start.dot(x), start.dot(z))), 0] as const;
  const rotation = [pitch, yaw, roll].map(MathUtils.radToDeg) as [number, number, number];
  return [{ arc, radius: end.length() }, { position: centre.toArray(), rotation }];
}

/** The middle of the circle through three points. */
function centreOf(a: Vector3, b: Vector3, c: Vector3): Vector3 {
  const [ab, ac] = [b.clone().sub(a), c.clone().sub(a)];
  const across = ab.clone().cross(ac);
  return across
    .clone()
    .cross(ab)
    .multiplyScalar(ac.lengthSq())
    .add(ac.clone().cross(across).multiplyScalar(ab.lengthSq()))
    .divideScalar(2 * across.lengthSq())
    .add(a);
}
