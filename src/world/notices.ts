import { UserData } from "../account/UserData.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { timer } from "../engine/time/timer.ts";

/** Names of the server's switches for notices, by `annunceWay`. */
const SWITCH_NAMES = { 1: "hiderNotices", 2: "catcherNotices" };

let canShow = true;

/** Notices that interrupt a match, with a minimum time between them. */
export const notices = {
  /** Shows a notice after `delay` ms. New players see none. */
  show(id: number, delay = 1200): void {
    const row = ConfigMgr.instance.getPopupWindowCfgById(id);
    if (!row || !canShow || UserData.instance.isnoviciate) return;
    if (!AppConfig.getSwitch(SWITCH_NAMES[row.annunceWay])) return;
    notices.changeShowPopViewCd();
    const data = { title: row.title, tips: row.content, typeId: id };
    matchTimer.once(delay, data, () => UIManager.openUI(ScreenTable.PopupView, data));
  },

  changeShowPopViewCd(): void {
    canShow = false;
    timer.once(AppConfig.insterAdTime * 1000, notices, () => (canShow = true));
  },
};
