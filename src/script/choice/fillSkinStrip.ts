import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { RoleRow } from "../../core/tables/role.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Panel } from "../../engine/stage/Panel.ts";
import { skinItem } from "../item/skinItem.ts";

const SKIN_DISTANCE = 50;

/** Lists all skins of a character. The layout hides this strip. */
export function fillSkinStrip(strip: Panel, { skinID }: RoleRow): void {
  for (const old of strip.children.slice()) old.destroy();
  const skins = skinID.map((id) => ConfigMgr.instance.getSkinRoleCfgById(id)!);
  for (const [index, cfg] of skins.entries()) {
    const cell = strip.addChild(createView(skinItem));
    cell.y = SKIN_DISTANCE * index;
    cell.setSkin(skins[0], { cfg, icon: ConfigMgr.instance.getCountIconUrl(cfg.id) }, []);
    cell.changeText(index === 0);
  }
}
