import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

/** Whether a character sees another one with the eyes that its table gives it. `within`: metres from which it cares. */
export function seesOther(entity: GameEntity, other: GameEntity, within = Infinity): boolean {
  const { visualDistance, visualAngle } = entity.roleData.cfg;
  const { forward, position } = entity.transform;
  const range = Math.min(visualDistance, within);
  return VectorMath.sectorRangeDectect(forward, position, other.transform.position, range, visualAngle / 2) && hasFreeView(eyesOf(entity), other);
}
