import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import { HidePointEntity } from "../../world/objects/HidePointEntity.ts";
import { PortalEntity } from "../../world/objects/PortalEntity.ts";
import { initMachinesEntity } from "./initMachinesEntity.ts";

/** Creates the grail's portal. */
function initPortalEntity(match: Match): void {
  const { portal } = match.mapMgr.curMap;
  const tables = ConfigMgr.instance;
  const { Door } = tables.getSceneInfoCfgByKey(tables.getSceneEscapeDoorKey(match.mapId)!);
  portal.active = portal.children[0].active = true;
  match.portal = new PortalEntity(portal, Door);
}

/** Squared distance from which a hider can enter a hide point, in square metres. */
const ENTRY_DISTANCE_SQUARED = 0.8;
/** The same distance in the guided match, and where the player is the catcher. */
const WIDE_ENTRY_DISTANCE_SQUARED = 4;

/** Creates the map's hide points. */
function initHidePointsEntity(match: Match): void {
  const tables = ConfigMgr.instance;
  const points = tables.getSceneInfoCfgByKey(tables.getSceneHidePointKey(match.mapId)!);
  const reach = match.isPattern(PatternType.Normal) ? ENTRY_DISTANCE_SQUARED : WIDE_ENTRY_DISTANCE_SQUARED;
  for (const [i, point] of Object.values(points).entries()) {
    const hidePoint = new HidePointEntity(match.mapMgr.curMap.scene3d, point, i, reach);
    match.hidePoints.push(hidePoint);
    match.hidePointMStates.push(assign(new TargetSlotState(hidePoint), { _index: i }));
  }
}

/** Creates the castle's objects. The characters need them for their memory. */
export function createMapObjects(match: Match): void {
  initHidePointsEntity(match);
  initMachinesEntity(match);
  initPortalEntity(match);
}
