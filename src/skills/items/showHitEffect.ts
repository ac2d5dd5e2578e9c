import { effectOf } from "../../core/effectOf.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MapService } from "../../framework/match/MapService.ts";

/** What is seen where a skill hits, for some ms. */
export function showHitEffect(mapMgr: MapService, skillId: number, place: Vector3, ms: number): void {
  void mapMgr.showEffectForTimeByName(...effectOf.skillHit(skillId), place, ms);
}
