import { effectOf } from "../../core/effectOf.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MapService } from "../../framework/match/MapService.ts";

/** Shows the hit effect of a skill at a place. */
export function showHitEffect(mapMgr: MapService, skillId: number, place: Vector3, ms: number): void {
  void mapMgr.showEffectForTimeByName(...effectOf.skillHit(skillId), place, ms);
}
