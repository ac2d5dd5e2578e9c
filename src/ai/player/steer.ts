import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";
import { leadAlongLight, leadRound } from "./leadRound.ts";
import { squeezePast } from "./squeezePast.ts";
import { WayRound } from "./WayRound.ts";

/** Share of a step that has to be left of the way round somebody: else there is no room, and the player squeezes through. */
const ROOM = 0.3;
/** Share of a step that a wall beside somebody may lead back: else the player would go to and fro before both. */
const BACK = 0.1;
/** Share of a step that a wall has to leave: who gets less runs against it, rather than along it. */
const HELD = 0.6;

/** Metres to the middle of a place to hide within which somebody may want to get in, from there to its back, and the cosine of the angle to that back within which who runs means it. */
const SHELTER = { near: 1.6, depth: 0.7, towards: 0.7 };

const waysRound = new WeakMap<GameEntity, WayRound>();

function wayRoundOf(entity: GameEntity): WayRound {
  const way = waysRound.get(entity) ?? new WayRound();
  waysRound.set(entity, way);
  return way;
}

/** Whoever has just come out of one runs against its sides, and has to get off. */
function runsIntoShelter({ match }: GameEntity, place: Vector3, wanted: Vector3): boolean {
  const shelter = match.gameMgr.hidePoints.find(({ checkPos }) => checkPos.distanceTo(place) < SHELTER.near);
  const back = shelter?.checkPos.clone().addScaledVector(shelter.camera.transform.forward, -SHELTER.depth).sub(place).setY(0).normalize();
  return back !== undefined && back.dot(wanted) > SHELTER.towards * wanted.length();
}

/** The way round the first character that blocks it, to the right of who stands straight ahead. */
function wayAround(entity: GameEntity, place: Vector3, step: Vector3): Vector3 {
  for (const index of entity.overlapGroup) {
    const away = entity.match.gameMgr.allEntities[index].transform.position.sub(place).setY(0).normalize().negate();
    const blocked = -step.dot(away);
    if (blocked <= 0) continue;
    const length = step.length();
    const past = step.clone().addScaledVector(away, blocked);
    return (past.lengthSq() < 1e-9 ? past.set(away.z, 0, -away.x) : past).setLength(length);
  }
  return step;
}

/** What a wall leaves of a step; along the way round it when that is little, and the way soon goes on, or light shows it. */
function alongWalls(entity: GameEntity, place: Vector3, wanted: Vector3): Vector3 | undefined {
  const way = stepOnFloor(place, wanted);
  const isHeld = way && way.length() < wanted.length() * HELD;
  const past = isHeld ? squeezePast(place, wanted) : undefined;
  if (past) return past;
  const light = entity.match.mapMgr.cameraScript.ledTo;
  const round = wayRoundOf(entity).lead(place, wanted, () => runsIntoShelter(entity, place, wanted), light) ?? (isHeld ? (leadRound(place, wanted) ?? leadAlongLight(place, wanted, light)) : undefined);
  return round ? stepOnFloor(place, round) : way;
}

/**
 * Moves the player's character by a step on the ground: along walls and furniture that it runs into, round others and
 * the frames of doors, up and down stairs, and never off the floor.
 */
export function steer(entity: GameEntity, wanted: Vector3): void {
  const place = entity.transform.position;
  const around = wayAround(entity, place, wanted);
  const way = around === wanted ? alongWalls(entity, place, wanted) : stepOnFloor(place, around);
  const isStuck = around !== wanted && way && (way.length() < around.length() * ROOM || way.dot(wanted) < -BACK * wanted.lengthSq());
  const free = isStuck ? stepOnFloor(place, wanted) : way;
  if (free) entity.transform.translate(free, false);
}
