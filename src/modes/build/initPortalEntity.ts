import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Match } from "../../world/Match.ts";
import { PortalEntity } from "../../world/objects/PortalEntity.ts";

/** Where the grail stands. */
export function initPortalEntity(match: Match): void {
  const { portal } = match.mapMgr.curMap;
  const tables = ConfigMgr.instance;
  const { Door } = tables.getSceneInfoCfgByKey(tables.getSceneEscapeDoorKey(match.mapId)!);
  portal.active = portal.children[0].active = true;
  match.portal = new PortalEntity(portal, Door);
}
