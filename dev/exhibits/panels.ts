/*
 * Shows single panels from the lobby on an otherwise empty stage. `panel` wraps a view class and a
 * `begin` callback in an exhibit: it waits for the save, creates and centres the view, and then
 * lets `begin` fill it with data.
 */
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { createView } from "../../src/engine/stage/createView.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import type { View } from "../../src/engine/stage/View.ts";
import { LevelPanelItem } from "../../src/script/item/LevelPanelItem.ts";
import { MoneyTaskList } from "../../src/script/item/MoneyTaskList.ts";
import { RoleDataAttribute } from "../../src/script/item/RoleDataAttribute.ts";
import { RoleDataSkin } from "../../src/script/item/RoleDataSkin.ts";
import type { Exhibit } from "./Exhibit.ts";
import { openSave } from "./openSave.ts";

/**
 * The type parameter ties `begin` to the class, so a callback can call that panel's own methods,
 * such as `init`, without a cast.
 */
function panel<Panel extends View>(name: string, Type: new () => Panel, begin: (panel: Panel) => void): Exhibit {
  return {
    name: `panel/${name}`,
    async show() {
      await openSave();
      const view = stage.addChild(createView(Type));
      Object.assign(view, { centerX: 0, centerY: 0 });
      // Comes last because the callbacks read tables that `openSave` has opened, and work on a
      // view that is already on the stage.
      begin(view);
      return () => UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
    },
  };
}

/**
 * A function rather than a constant, since the list below is built when the module loads, before
 * the tables are open.
 */
const tables = () => ConfigMgr.instance;

/** Single panels of the lobby's screens, with any save: `/dev/?save={"playerLevel":9}#panel/levels`. */
export const panels: Exhibit[] = [
  panel("levels", LevelPanelItem, (road) => road.focusCurrentLevel()),
  panel("bounties", MoneyTaskList, () => {}),
  panel("hider", RoleDataAttribute, (page) => page.init(tables().getRoleCfg()[1001], tables().getSkinCfgById(100102)!)),
  panel("catcher", RoleDataAttribute, (page) =>
    page.init(tables().getMonsterCfg()[2002], tables().getSkinCfgById(200202)!),
  ),
  panel("skins", RoleDataSkin, (column) =>
    column.init([100102, 100202, 100302].map((id) => tables().getSkinCfgById(id)!)),
  ),
];
