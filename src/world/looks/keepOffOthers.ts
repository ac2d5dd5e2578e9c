import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraStop, CameraWall1, Obstacle } = CollisionGroups;

/** Metres from the middle of a body to where others begin. */
const SLIM = 0.25;
const BROAD = 0.42;
/** Metres before that in which bodies begin to give way. */
const SOFT = 0.2;
/** Metres up or down from which nobody is in the way, and from feet to feet: both may lie there at full length. */
const STOREY = 1.2;
const APART = 5;
/** How readily somebody gives way: the camera follows the player's character, and who lies stays where it is. */
const EASE = { player: 0.4, other: 1, lying: 0.05 } as const;
/** Metres above the feet where it looks for walls and furniture, and that it keeps from them. */
const HIPS = 0.9;
const WALL = 0.3;
/** ms in which most of the way is gone; and after which nobody knows any more where somebody was drawn. */
const CALM = 90;
const STALE = 200;

/** Where a body is drawn, if nobody else were there. */
interface Outline {
  feet: Vector3;
  head: Vector3;
  radius: number;
  ease: number;
  seenAt: number;
}

const outlines = new WeakMap<GameEntity, Outline>();
const end = new Vector3();
const gap = new Vector3();
const wayThere = new Vector3();

const isThere = ({ sp, inScene, checkOb, stateSystem }: GameEntity): boolean => sp?.active === true && inScene && checkOb && (!stateSystem.isHide || stateSystem.isComingOut);

/** From a place to the nearest point between feet and head, seen from above. It is `gap` if it is shorter than that. */
function keepShorter(place: Vector3, { feet, head }: Outline, sign = 1): void {
  const [dx, dz] = [head.x - feet.x, head.z - feet.z];
  const share = ((place.x - feet.x) * dx + (place.z - feet.z) * dz) / (dx * dx + dz * dz || 1);
  wayThere.lerpVectors(feet, head, Math.min(1, Math.max(0, share))).sub(place).setY(0).multiplyScalar(sign);
  if (wayThere.lengthSq() < gap.lengthSq()) gap.copy(wayThere);
}

/** Sets `gap` to the way from one body to the other where they are closest, level. */
function measureGap(a: Outline, b: Outline): void {
  gap.set(Infinity, 0, 0);
  keepShorter(a.feet, b);
  keepShorter(a.head, b);
  keepShorter(b.feet, a, -1);
  keepShorter(b.head, a, -1);
}

/** Metres that a body can go that way, up to `length`. */
function roomOf({ feet }: Outline, way: Vector3, length: number): number {
  const hips = feet.clone().setY(feet.y + HIPS);
  const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(hips, end.copy(way).multiplyScalar(length + WALL).add(hips), AllWall, CameraWall1 | CameraStop | Obstacle);
  return succeeded ? Math.max(0, point.distanceTo(hips) - WALL) : length;
}

/** Adds how far a body has to go so that it doesn't stand in the other, which does its own part. */
function giveWay(own: Outline, other: Outline, out: Vector3): void {
  measureGap(own, other);
  const close = own.radius + other.radius + SOFT - gap.length();
  if (close <= 0) return;
  const depth = close < 2 * SOFT ? close ** 2 / (4 * SOFT) : close - SOFT;
  const away = gap.lengthSq() > 1e-4 ? gap.normalize().negate() : new Vector3(own.seenAt < other.seenAt ? 1 : -1, 0, 0);
  const share = (depth * own.ease) / (own.ease + other.ease);
  const theirs = Math.min(depth - share, roomOf(other, away.clone().negate(), depth - share));
  out.addScaledVector(away, roomOf(own, away, depth - theirs));
}

/** Draws bodies beside each other that stand in each other, or on who lies there. Only for the eye; `keepOffWalls` comes before. */
export function keepOffOthers(entity: GameEntity): void {
  const { lean } = entity.animator ?? {};
  const offWalls = lean?.aside;
  if (!lean || !offWalls) return;
  const head = entity.roleBone.getBone("Bip001 Head");
  const { isMainRole, match } = entity;
  const isBroad = entity.roleData.type === EntityType.Boss;
  const outline: Outline = { feet: new Vector3(), head: new Vector3(), radius: isBroad ? BROAD : SLIM, ease: 1, seenAt: -Infinity };
  outlines.set(entity, outline);
  const [aim, way, sum] = [new Vector3(), new Vector3(), new Vector3()];
  lean.aside = () => {
    const passed = matchTimer.now - outline.seenAt;
    if (passed <= 0 || !entity.sp) return sum;
    const beside = offWalls();
    outline.seenAt = matchTimer.now;
    outline.feet.copy(entity.transform.position).add(beside);
    outline.head.copy(head.transform.position).add(beside);
    outline.ease = entity.stateSystem.isFall ? EASE.lying : isMainRole ? EASE.player : EASE.other;
    aim.set(0, 0, 0);
    if (isThere(entity)) for (const other of match.gameMgr.allEntities) if (other !== entity) keepOff(other);
    way.lerp(aim, passed > STALE ? 1 : 1 - Math.exp(-passed / CALM));
    return sum.copy(beside).add(way);
  };

  function keepOff(other: GameEntity): void {
    const theirs = outlines.get(other);
    if (!theirs || outline.seenAt - theirs.seenAt > STALE || theirs.feet.distanceToSquared(outline.feet) > APART * APART) return;
    if (Math.abs(theirs.feet.y - outline.feet.y) > STOREY || !isThere(other)) return;
    giveWay(outline, theirs, aim);
  }
}
