import type { SkillRow } from "../core/tables/skill.ts";
import type { Transform } from "../engine/space/Transform.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";

/** Whether a place lies in the hit area of a skill, a sector in front of its user. Heights don't matter. */
export function isInSector(place: Vector3, { position, forward }: Transform, row: SkillRow): boolean {
  const { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ } = row;
  return VectorMath.sectorRangeDectect(
    forward,
    position,
    place,
    tiggerDistance,
    tiggerAngle / 2,
    tiggerAnchorExcursionZ,
  );
}
