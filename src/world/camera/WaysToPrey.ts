import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { lengthOfWay } from "../../framework/geometry/lengthOfWay.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { eyesOf } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";
import { STRIDE, type WayToPrey } from "./Quarry.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Metres from which a hunter heeds prey, and ms for which it knows which way that one has gone: longer of the one that it is after. */
const FAR = 14;
const REMEMBERS = { own: 5000, others: 3000 } as const;
/** Metres above the feet. */
const CHEST = 1.1;
/** Metres above the feet at which furniture stands in the way, though one sees over it; and by which the way round that is longer: less isn't worth a turn. */
const KNEES = 0.4;
const DETOUR = 0.8;
/** Metres beside a straight way that have to be free for who runs there. */
const BROAD = 0.3;
/** Degrees beside its run up to which a hunter is after who has gone that way, though others are nearer. */
const AFTER = 35;
/** Metres ahead on the way to which the view turns, so that it comes round a corner little by little. */
const AHEAD = 2.2;

/** Whether only furniture stands between; `aside`: metres beside the way. */
function seesOver(eyes: Vector3, feet: Vector3, aside = 0): boolean {
  const way = feet.clone().setY(feet.y + CHEST).sub(eyes);
  const from = new Vector3(way.z, 0, -way.x).setLength(aside).add(eyes);
  return !wallHit(from, way, way.length(), CollisionGroups.CameraWall1).succeeded;
}

/** Whether nothing stands on a straight way. */
function isOpen(from: Vector3, to: Vector3): boolean {
  const way = to.clone().sub(from);
  return !wallHit(from.clone().setY(from.y + KNEES), way, way.length(), CollisionGroups.Obstacle | CollisionGroups.CameraWall1).succeeded;
}

interface Way extends WayToPrey {
  /** Up to its end. */
  metres: number;
  /** Only furniture is between. */
  isInSight: boolean;
}

/** The next corner of a way; where that is nearer than `AHEAD`, the place beyond it that is so far ahead. */
function placeAhead(way: readonly Vector3[]): Vector3 {
  let left = AHEAD;
  for (let i = 1; i < way.length; i++) {
    const length = way[i].distanceTo(way[i - 1]);
    if (i > 1 && length >= left) return way[i - 1].clone().lerp(way[i], left / (length || 1));
    left = Math.max(0, left - length);
  }
  return way[way.length - 1].clone();
}

/** The way to a place round the next corner: that of a door, while a wall is between. Undefined where it is far: prey hasn't gone that way. */
function wayRound(feet: Vector3, goal: Vector3): Way | undefined {
  const path = NavMgr.instance.findPath(feet, goal);
  const way = path.pathPoints.map((corner) => corner.clone());
  const next = way.length ? placeAhead(way) : goal;
  const metres = path.success ? lengthOfWay(way) : path.distance;
  path.recover();
  return metres < FAR ? { next, prey: goal, metres, isInSight: false } : undefined;
}

/** Where the player's hunter has to run to get to prey that it has just seen: straight on, or first through a door or round furniture. */
export class WaysToPrey {
  private readonly seenAt = new Map<GameEntity, number>();

  constructor(private readonly match: Match) {}

  /**
   * Called a few times a second. `own`: where whom it is after was at the last look. No corner leads away from prey in plain sight that is nearer,
   * but for the one behind which that one has gone, or to which the hunter runs.
   */
  look(own?: Vector3): WayToPrey[] {
    const isOwn = (prey: Vector3) => own !== undefined && prey.distanceTo(own) < STRIDE;
    const ways = this.match.hiderEntities.flatMap((hider) => this.follow(hider, isOwn(hider.transform.position) ? REMEMBERS.own : REMEMBERS.others) ?? []);
    const nearest = Math.min(...ways.map(({ isInSight, metres }) => (isInSight ? metres : Infinity)));
    const counts = ({ isInSight, metres, next, prey }: Way) => isInSight || isOwn(prey) || metres < nearest || this.runsTo(next);
    return ways.filter(counts).map(({ next, prey }) => ({ next, prey }));
  }

  private runsTo({ x, z }: Vector3): boolean {
    const { position, forward } = this.match.roleEntity.transform;
    // Models face against it.
    return forward.negate().angleTo(new Vector3(x - position.x, 0, z - position.z)) < AFTER * RADIANS;
  }

  /** `remembers`: ms. */
  private follow(hider: GameEntity, remembers: number): Way | undefined {
    const { roleEntity } = this.match;
    const eyes = eyesOf(roleEntity);
    const feet = hider.transform.position;
    const { isUp, isHide } = hider.stateSystem;
    const isNear = isUp && feet.distanceTo(eyes) < FAR;
    if (isNear && !isHide && seesOver(eyes, feet)) this.seenAt.set(hider, matchTimer.now);
    if (!isNear || matchTimer.now - (this.seenAt.get(hider) ?? -Infinity) > remembers) return undefined;
    const isInSight = seesOver(eyes, feet, BROAD) && seesOver(eyes, feet, -BROAD);
    const here = roleEntity.transform.position;
    const round = isInSight && isOpen(here, feet) ? undefined : wayRound(here, feet);
    if (!isInSight) return round;
    const isRound = round !== undefined && round.metres > feet.distanceTo(here) + DETOUR;
    return { next: isRound ? round.next : feet, prey: feet, metres: feet.distanceTo(eyes), isInSight };
  }
}
