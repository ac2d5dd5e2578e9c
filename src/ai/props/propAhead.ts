import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { eyesOf } from "../../systems/hasFreeView.ts";

/** Metres, and degrees to either side. Props float, and are seen from the eyes: so the height isn't that between floors. */
const SIGHT = { range: 10, angle: 80, height: 2.5 };

/** The first thing to pick up that a hider sees before it, on the same floor. */
export function propAhead(entity: GameEntity): PropObject | undefined {
  const { forward } = entity.transform;
  const eyes = eyesOf(entity);
  return entity.match.gameMgr.props.find((prop) => {
    const place = prop.canPick() ? prop.sp?.transform.position : undefined;
    if (!place || Math.abs(eyes.y - place.y) >= SIGHT.height) return false;
    return VectorMath.sectorRangeDectect(forward, eyes, place, SIGHT.range, SIGHT.angle);
  });
}
