import { gatePass } from "../account/gatePass.ts";
import { UserData } from "../account/UserData.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { isPlaceOpen, openPlace } from "./openPlace.ts";

/** Screens by their names in the tables. */
const places: Readonly<Record<string, ScreenEntry>> = {
  roleShopView: ScreenTable.roleShopView,
  RoleShopView: ScreenTable.roleShopView,
  TaskMgrView: ScreenTable.TaskMgrView,
  DrawMainView: ScreenTable.DrawMainView,
  PanaceaView: ScreenTable.PanaceaView,
  SignView: ScreenTable.SignView,
  BackPackView: ScreenTable.BackPackView,
};

interface Way {
  /** Called with the kind of match before it is opened. */
  choose: (kind: PatternType) => void;
  /** Called when the screen is visible. */
  done?: (() => void) | undefined;
  selectRoleId?: number | undefined;
}

async function openThen(entry: ScreenEntry, data: unknown, done: Way["done"]): Promise<void> {
  await openPlace(entry, data);
  if (isPlaceOpen(entry)) done?.();
}

/** Opens a place by its name in the tables. Returns false and shows a tip if that is impossible. */
export function openNamedPlace(name: string, { choose, done, selectRoleId }: Way): boolean {
  const open = (entry: ScreenEntry, data?: unknown) => {
    void openThen(entry, data, done);
    return isPlaceOpen(entry);
  };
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
