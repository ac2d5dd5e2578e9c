import { UserData } from "../account/UserData.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { timer } from "../engine/time/timer.ts";

/** The back end's switches for notices to hiders and to the catcher, by `annunceWay`. */
const SWITCHES = { 1: "hiderNotices", 2: "catcherNotices" };

let canShow = true;

/** Notices that stop a match for a moment, now and then. */
export const notices = {
  /** By its row, after some ms. Not for newcomers, and not soon after another one. */
  show(id: number, delay = 1200): void {
    const row = ConfigMgr.instance.getPopupWindowCfgById(id);
    if (!row || !canShow || UserData.instance.isnoviciate) return;
    if (!AppConfig.getSwitch(SWITCHES[row.annunceWay])) return;
    notices.changeShowPopViewCd();
    const data = { title: row.title, tips: row.content, typeId: id };
    matchTimer.once(delay, data, () => UIManager.openUI(ScreenTable.PopupView, data));
  },

  changeShowPopViewCd(): void {
    canShow = false;
    timer.once(AppConfig.insterAdTime * 1000, notices, () => (canShow = true));
  },
};
