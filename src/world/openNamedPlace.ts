import { gatePass } from "../account/gatePass.ts";
import { UserData } from "../account/UserData.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { isPlaceOpen, openPlace } from "./openPlace.ts";

/** Places that the tables name, but for those where a match begins. */
const places: Readonly<Record<string, ScreenEntry>> = {
  roleShopView: ScreenTable.roleShopView,
  RoleShopView: ScreenTable.roleShopView,
  TaskMgrView: ScreenTable.TaskMgrView,
  DrawMainView: ScreenTable.DrawMainView,
  PanaceaView: ScreenTable.PanaceaView,
  SignView: ScreenTable.SignView,
  BackPackView: ScreenTable.BackPackView,
};

function open(entry: ScreenEntry, data?: unknown): boolean {
  void openPlace(entry, data);
  return isPlaceOpen(entry);
}

/**
 * Opens what a table names as the way to something. False, with a tip, when that can't be. `choose` is called with the
 * kind of match that the way leads to.
 */
export function openNamedPlace(name: string, selectRoleId: number | undefined, choose: (kind: PatternType) => void): boolean {
  const openMatch = (kind: PatternType) => {
    choose(kind);
    return open(ScreenTable.ResLoadView);
  };
  if (name === "SelRoleView") return openMatch(PatternType.Normal);
  if (name === "SelMonsterView" || name === "SelMonstView") {
    if (UserData.instance.hasProp(gatePass)) return openMatch(PatternType.CatcherIII);
    UIManager.showTips("需要一张暗影通行证");
    return false;
  }
  const place = places[name];
  if (!place) {
    UIManager.showTips("该功能暂未开放");
    return false;
  }
  return open(place, selectRoleId === undefined ? undefined : { selectRoleId });
}
