import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { Trap } from "../../framework/match/ItemService.ts";
import type { PathFollower } from "../../framework/navigation/PathFollower.ts";
import { DetourCircle } from "../../framework/navigation/DetourCircle.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { floorUnder } from "./floorUnder.ts";

/** Distance from which a trap is seen, in metres. */
const VIEW_DISTANCE = 10;
/** Distance from which its glow is seen in spite of walls, in metres. */
const GLOW_DISTANCE = 4;
/** Height of its sign above the floor, in metres. */
const SIGN_HEIGHT = 1;
/** Distance that a way keeps from a trap's edge, in metres. */
const TRAP_MARGIN = 0.3;
/** Distance between two checks for floor on a way, in metres. */
const FLOOR_CHECK_DISTANCE = 0.4;

function sees(hider: GameEntity, { place }: Trap): boolean {
  const distance = hider.transform.position.distanceTo(place);
  if (distance < GLOW_DISTANCE || distance > VIEW_DISTANCE) return distance < GLOW_DISTANCE;
  return seesPlace(eyesOf(hider), place.clone().setY(place.y + SIGN_HEIGHT));
}

/** Whether there is floor on the whole way between these corners. */
const isOpen = (corners: readonly Vector3[]): boolean =>
  corners.slice(1).every((to, i) => {
    const steps = Math.ceil(to.distanceTo(corners[i]) / FLOOR_CHECK_DISTANCE);
    return Array.from({ length: steps }, (_, k) => corners[i].clone().lerp(to, (k + 1) / steps)).every(
      (place) => floorUnder(place) !== undefined,
    );
  });

/** The way around a trap; undefined if there is no room. */
function leadRound(way: readonly Vector3[], { place, reach }: Trap): readonly Vector3[] | undefined {
  const circle = new DetourCircle(place, reach + TRAP_MARGIN);
  const cut = circle.cut(way);
  if (!cut) return way;
  if (way.at(-1)!.distanceTo(place) < reach) return undefined;
  const arc = [false, true].map((isLong) => circle.arc(cut.enter, cut.leave, isLong)).find(isOpen);
  return arc && [...cut.before, ...arc, ...cut.after];
}

/**
 * Changes a hider's path so that it avoids the traps that it sees. Returns false if the hider has to wait before a
 * trap. Hunted hiders run on.
 */
export function passTraps(hider: GameEntity, path: PathFollower): boolean {
  const traps = hider.match.items.traps.filter((trap) => sees(hider, trap));
  if (!traps.length) return true;
  const way = [hider.transform.position, ...path.pathPoints.slice(1)];
  let free: readonly Vector3[] | undefined = way;
  for (const trap of traps) free = free && leadRound(free, trap);
  if (free && free !== way) path.setPathPoints(free.map((point) => Vector3Ex.create().copy(point)));
  return free !== undefined || hunterOf(hider) !== undefined;
}
