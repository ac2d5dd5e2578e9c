import { UmengPlatform } from "../account/UmengPlatform.ts";
import { EventName } from "../core/EventName.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { TaskMgrViewUI } from "../ui/view/TaskMgrViewUI.ts";
import { bindWayBack } from "./buttons/bindWayBack.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { redPoints } from "./lobby/redPoints.ts";

/** Least time between two presses of a tab, in ms. */
const TAB_INTERVAL = 100;

/** Task screen. Only the daily tasks are available. */
export class TaskMgrView extends TaskMgrViewUI {
  /** `isindex`: whether the lobby has opened it with a fade, which is then used for closing, too. */
  declare dataSource: { isindex?: boolean } | undefined;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.bg]);
    this.checkRedPoint();
    this.regEvent(EventName.RED_POINT_REFRESH, this.checkRedPoint);
    bindWayBack(this, this.exitBtn, ScreenTable.TaskMgrView, this.dataSource?.isindex === true);
    for (const tab of [this.bountyTabBox, this.achievementTabBox]) {
      this.regClick(tab, () => UIManager.showTips("敬请期待！"), false, TAB_INTERVAL);
    }
    UmengPlatform.trackEvent("outside", { outside_in: "5" });
  }

  private checkRedPoint(): void {
    this.dailyTabBox.getChildByName("redDot")!.visible = redPoints.tasks();
  }
}
