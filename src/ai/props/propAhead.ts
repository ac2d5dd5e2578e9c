import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { eyesOf } from "../../systems/hasFreeView.ts";

/**
 * Field of view for props: range and height in metres, angle to either side in degrees. Props float, so heights are
 * compared with the eyes.
 */
const VIEW = { range: 10, angle: 80, height: 2.5 };

/** The first prop that a character sees on its floor. */
export function propAhead(entity: GameEntity): PropObject | undefined {
  const { forward } = entity.transform;
  const eyes = eyesOf(entity);
  return entity.match.gameMgr.props.find((prop) => {
    const place = prop.canPick() ? prop.sp?.transform.position : undefined;
    if (!place || Math.abs(eyes.y - place.y) >= VIEW.height) return false;
    return VectorMath.sectorRangeDectect(forward, eyes, place, VIEW.range, VIEW.angle);
  });
}
