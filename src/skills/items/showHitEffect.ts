import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MapService } from "../../framework/match/MapService.ts";

/** What is seen where a skill hits, for some ms. */
export function showHitEffect(mapMgr: MapService, skillId: number, place: Vector3, ms: number): void {
  const { instance: tables } = ConfigMgr;
  void mapMgr.showEffectForTimeByName(tables.getSkillHitEffectNameById(skillId), tables.getSkillHitEffectUrlById(skillId), place, ms);
}
