import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";

/** Metres, and degrees to either side. */
const SIGHT = { range: 10, angle: 80, height: 2.5 };
/** Squared metres from its feet: what is farther away is out of sight, wherever its head is. */
const FARTHEST = (SIGHT.range + 3) ** 2;

/** The first thing to pick up that a hider sees before it, on the same floor. */
export function propAhead(entity: GameEntity): PropObject | undefined {
  const { forward, position } = entity.transform;
  return entity.match.gameMgr.props.find((prop) => {
    const place = prop.canPick() ? prop.sp?.transform.position : undefined;
    if (!place || place.distanceToSquared(position) > FARTHEST) return false;
    const eyes = (entity.headNode ?? entity.model).transform.position;
    if (Math.abs(eyes.y - place.y) >= SIGHT.height) return false;
    return VectorMath.sectorRangeDectect(forward, eyes, place, SIGHT.range, SIGHT.angle);
  });
}
