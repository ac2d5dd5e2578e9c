import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";

/** Metres up to a place that somebody may run at, and cosine of the angle beside its look within which it does. */
const NEAR = 9;
const STRAIGHT = Math.cos((14 * Math.PI) / 180);
/** Metres before a place at which its own crystal or wardrobe may stand. */
const THING = 1.5;

/** Whether somebody looks straight at a place, and no wall stands between. `look`: where the thumb pushes, if that is another way. */
export function runsAt(runner: GameEntity, { x, y, z }: Vector3, look = runner.transform.forward.negate()): boolean {
  const eyes = eyesOf(runner);
  const feet = runner.transform.position;
  const way = feet.clone().set(x - feet.x, 0, z - feet.z);
  const metres = way.length();
  if (metres > NEAR || way.normalize().dot(look.setY(0).normalize()) < STRAIGHT) return false;
  return seesPlace(eyes, eyes.clone().addScaledVector(way, Math.max(0, metres - THING)).setY(eyes.y + y - feet.y));
}
