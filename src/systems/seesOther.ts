import { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

const here = new Vector3();
const there = new Vector3();

/** Whether a character sees another one, at most `within` metres away. */
export function seesOther(entity: GameEntity, other: GameEntity, within = Infinity): boolean {
  const { visualDistance, visualAngle } = entity.roleData.cfg;
  const range = Math.min(visualDistance, within);
  entity.transform.readPosition(here);
  other.transform.readPosition(there);
  // A cheap check before the expensive ones.
  if (!VectorMath.inRange(here, there, range)) return false;
  return (
    VectorMath.sectorRangeDectect(entity.transform.forward, here, there, range, visualAngle / 2) &&
    hasFreeView(eyesOf(entity), other)
  );
}
