import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import type { Match } from "../../src/world/Match.ts";

/** Metres from the hide point: out of its view, but within reach of a blow. */
const ASIDE = 2.5;

/** Where a catcher can wait for who sits in a hide point, without being seen from there. */
export function besideDoor({ hidePoints }: Match, place: Vector3): Vector3 {
  const [{ checkPos, camera }] = hidePoints.toSorted((a, b) => a.checkPos.distanceToSquared(place) - b.checkPos.distanceToSquared(place));
  const { x, z } = camera.transform.forward.setY(0).normalize();
  const sides = [-ASIDE, ASIDE].map((aside) => new Vector3(checkPos.x + z * aside, checkPos.y, checkPos.z - x * aside));
  const reached = sides.map((side) => NavMgr.instance.step(checkPos, side) ?? checkPos);
  return reached.toSorted((a, b) => b.distanceToSquared(checkPos) - a.distanceToSquared(checkPos))[0];
}
