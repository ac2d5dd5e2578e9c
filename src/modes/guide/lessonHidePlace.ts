import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Match } from "../../world/Match.ts";

/** Position of the hide point for the lesson. */
export function lessonHidePlace({ mapId, hidePoints }: Match): Vector3 {
  const tables = ConfigMgr.instance;
  const places = tables.getSceneInfoCfgByKey(tables.getSceneHidePointKey(mapId)!);
  const place = places[tables.getGlobalCfg().novice_hidePointName.value];
  return hidePoints.find(({ enterPointCfg }) => enterPointCfg === place)!.checkPos;
}
