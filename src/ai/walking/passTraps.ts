import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { Trap } from "../../framework/match/ItemService.ts";
import type { PathFollower } from "../../framework/navigation/PathFollower.ts";
import { DetourCircle } from "../../framework/navigation/DetourCircle.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { floorUnder } from "./floorUnder.ts";

/** Metres from which a trap is seen, and from which its glow is seen round corners; metres above the floor, where its sign hovers. */
const SIGHT = 10;
const GLOW = 4;
const SIGN = 1;
/** Metres that are kept from its edge, and between places on the way round it at which there must be floor. */
const MARGIN = 0.3;
const FOOTING = 0.4;

function sees(hider: GameEntity, { place }: Trap): boolean {
  const distance = hider.transform.position.distanceTo(place);
  if (distance < GLOW || distance > SIGHT) return distance < GLOW;
  return seesPlace(eyesOf(hider), place.clone().setY(place.y + SIGN));
}

/** One can walk along these corners. */
const isOpen = (corners: readonly Vector3[]): boolean =>
  corners.slice(1).every((to, i) => {
    const steps = Math.ceil(to.distanceTo(corners[i]) / FOOTING);
    return Array.from({ length: steps }, (_, k) => corners[i].clone().lerp(to, (k + 1) / steps)).every(
      (place) => floorUnder(place) !== undefined,
    );
  });

/** The way round a trap; undefined when there is no room for one. */
function leadRound(way: readonly Vector3[], { place, reach }: Trap): readonly Vector3[] | undefined {
  const circle = new DetourCircle(place, reach + MARGIN);
  const cut = circle.cut(way);
  if (!cut) return way;
  if (way.at(-1)!.distanceTo(place) < reach) return undefined;
  const arc = [false, true].map((isLong) => circle.arc(cut.enter, cut.leave, isLong)).find(isOpen);
  return arc && [...cut.before, ...arc, ...cut.after];
}

/** Leads a hider round the traps that it sees on its way. False when it has to wait before one; who is hunted runs on. */
export function passTraps(hider: GameEntity, path: PathFollower): boolean {
  const traps = hider.match.items.traps.filter((trap) => sees(hider, trap));
  if (!traps.length) return true;
  const way = [hider.transform.position, ...path.pathPoints.slice(1)];
  let free: readonly Vector3[] | undefined = way;
  for (const trap of traps) free = free && leadRound(free, trap);
  if (free && free !== way) path.setPathPoints(free.map((point) => Vector3Ex.create().copy(point)));
  return free !== undefined || hunterOf(hider) !== undefined;
}
