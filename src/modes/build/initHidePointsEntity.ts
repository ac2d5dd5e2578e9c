import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import { HidePointEntity } from "../../world/objects/HidePointEntity.ts";

/** Squared metres from which a hider can climb in: when the player hides, and in the other matches. */
const REACH = 0.8;
const WIDE_REACH = 4;

/** All places to hide of the map. */
export function initHidePointsEntity(match: Match): void {
  const tables = ConfigMgr.instance;
  const points = tables.getSceneInfoCfgByKey(tables.getSceneHidePointKey(match.mapId)!);
  const reach = match.isPattern(PatternType.Normal) ? REACH : WIDE_REACH;
  for (const [i, point] of Object.values(points).entries()) {
    const hidePoint = new HidePointEntity(match.mapMgr.curMap.scene3d, point, i, reach);
    match.hidePoints.push(hidePoint);
    match.hidePointMStates.push(assign(new TargetSlotState(hidePoint), { _index: i }));
  }
}
