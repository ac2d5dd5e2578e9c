import { assign } from "../../engine/base/assign.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

export interface View {
  position: Vector3;
  /** Degrees. */
  rotationEuler: Vector3;
}

/**
 * Moves a camera from another view to its present place. `ms`: duration; `aside`: a point towards which the way bends.
 */
export function arriveFrom({ transform }: Node3D, from: View, ms: number, aside?: Vector3): void {
  const { position, rotation } = transform;
  assign(transform, from);
  const first = transform.rotation;
  const bend = aside ?? from.position.clone().lerp(position, 0.5);
  const way = { done: 0 };
  const onStep = () => {
    const [before, after] = [from.position.clone().lerp(bend, way.done), bend.clone().lerp(position, way.done)];
    transform.position = before.lerp(after, way.done);
    transform.rotation = first.clone().slerp(rotation, way.done);
  };
  matchTweens.to(way, { done: 1 }, ms, { ease: Ease.sineInOut, onStep });
}
