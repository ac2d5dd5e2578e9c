import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { keepInView } from "./keepInView.ts";

const { AllWall, CameraStop, CameraWall1, Obstacle } = CollisionGroups;

/** Metres from the middle of a body to where others begin. */
const SLIM = 0.32;
const BROAD = 0.6;
/** The same by which the player's hunter keeps further off who becomes its puppet: one wants to see that. */
const RITE = 0.4;
/** Metres up or down from which nobody is in the way, and from feet to feet: both may lie there at full length. */
const STOREY = 1.2;
const APART = 5;
/** How readily somebody gives way: the camera follows the player's character, and who lies stays where it is. */
const EASE = { player: 0.4, other: 1, lying: 0.05 } as const;
/** Metres above the feet where it looks for walls and furniture, and that it keeps from them; and metres that it goes aside at most. */
const HIPS = 0.9;
const WALL = 0.3;
const FARTHEST = 1;
/** ms in which most of the way is gone: out of others, and back to its own place; and after which nobody knows any more where somebody was drawn. */
const AWAY = 70;
const BACK = 700;
const STALE = 1000;
/** ms for one of the small steps in which it goes, also where few pictures are drawn. */
const STEP = 50;

/** Where a body is drawn. */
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

/** Adds how far a body has to go so that it doesn't stand in the other, which does its own part. `apart`: metres that are to be between them. */
function giveWay(own: Outline, other: Outline, isFirst: boolean, apart: number, out: Vector3): void {
  measureGap(own, other);
  const depth = own.radius + other.radius + apart - gap.length();
  if (depth <= 0) return;
  const away = gap.lengthSq() > 1e-4 ? gap.normalize().negate() : gap.set(isFirst ? 1 : -1, 0, 0);
  out.addScaledVector(away, (depth * own.ease) / (own.ease + other.ease));
}

/** Shortens a way aside so that it ends before walls and furniture. */
function keepInRoom(place: Vector3, way: Vector3): void {
  const length = way.length();
  if (length < 0.01) return;
  const hips = place.clone().setY(place.y + HIPS);
  const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(hips, end.copy(way).setLength(length + WALL).add(hips), AllWall, CameraWall1 | CameraStop | Obstacle);
  if (succeeded) way.setLength(Math.max(0, point.distanceTo(hips) - WALL));
}

/** On stairs the floor is higher or lower beside a place. */
function climb(entity: GameEntity, way: Vector3): Vector3 {
  if (way.lengthSq() < 0.01) return way;
  const { y } = entity.transform.position;
  const rise = (floorUnder(entity.transform.position.add(way)) ?? y) - y;
  return way.setY(Math.abs(rise) < way.length() ? rise : 0);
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
  const [push, way, sum] = [new Vector3(), new Vector3(), new Vector3()];
  lean.aside = () => {
    const passed = matchTimer.now - outline.seenAt;
    if (passed <= 0 || !entity.sp) return sum;
    const beside = offWalls();
    const place = entity.transform.position.add(beside);
    const headPlace = head.transform.position.add(beside);
    outline.seenAt = matchTimer.now;
    const { isFall, isPulledUp } = entity.stateSystem;
    outline.ease = isFall || isPulledUp ? EASE.lying : isMainRole ? EASE.player : EASE.other;
    const steps = Math.ceil(Math.min(passed, STALE) / STEP);
    for (let step = 0; step < steps; step++) {
      outline.feet.copy(place).add(way);
      outline.head.copy(headPlace).add(way);
      push.set(0, 0, 0);
      if (isThere(entity)) match.gameMgr.allEntities.forEach(keepOff);
      way.multiplyScalar(Math.exp(-passed / steps / BACK)).addScaledVector(push, 1 - Math.exp(-passed / steps / AWAY)).clampLength(0, FARTHEST);
    }
    keepInRoom(place, way);
    return climb(entity, sum.copy(beside).add(way));
  };

  function keepOff(other: GameEntity): void {
    const theirs = outlines.get(other);
    if (other === entity || !theirs || outline.seenAt - theirs.seenAt > STALE || theirs.feet.distanceToSquared(outline.feet) > APART * APART) return;
    if (Math.abs(theirs.feet.y - outline.feet.y) > STOREY || !isThere(other)) return;
    const { monsterCampEntities } = match.gameMgr;
    const isHunter = isMainRole && isBroad;
    const isVictim = isHunter && (other.stateSystem.isFall || other.stateSystem.isPulledUp);
    giveWay(outline, theirs, entity.id < other.id, isVictim ? RITE : 0, push);
    // The player's hunter doesn't hide its prey, nor its new puppet.
    if (isVictim || (isHunter && !monsterCampEntities.includes(other))) stepIntoView(theirs, false);
    else if (other.isMainRole && entity.stateSystem.isUp) stepIntoView(theirs, monsterCampEntities.includes(other) && !monsterCampEntities.includes(entity));
  }

  function stepIntoView(shown: Outline, isPrey: boolean): void {
    const { camera, curMap } = match.mapMgr;
    // Films have cameras of their own.
    if (curMap.scene3d.activeCamera === camera) keepInView(camera.transform.position, shown, outline, isPrey, push);
  }
}
