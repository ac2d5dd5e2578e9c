import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { timer } from "../engine/time/timer.ts";
import { PopupViewUI } from "../ui/view/PopupViewUI.ts";

/** ms after which the notice closes by itself. */
const NOTICE_TIME = 6000;

/** By the id of the notice. */
const heads: Readonly<Record<number, string>> = {
  1001: "hide_oneself_head_1.png",
  1008: "grail_head_1.png",
  2002: "transform_head_1.png",
  2004: "hit_head_1.png",
  2006: "down_head_1.png",
};

/** Notice in a match, which is paused meanwhile. */
export class PopupView extends PopupViewUI {
  declare dataSource: { title?: string; tips?: string; typeId?: number } | undefined;

  protected override onAwake(): void {
    super.onAwake();
    const { title = "", tips = "", typeId = 0 } = this.dataSource ?? {};
    this.labStatus.text = tips;
    this.lab_title.text = title;
    this.changetitleSkin(typeId);
    // Blocks touches on the match.
    this.bg.on("click", this, () => {});
    this.regClick(this.btn_ok, this.close);
    // Tips would be paused, too, and cover the button.
    UIManager.clearTips();
    timer.pause();
    runningTimer.once(NOTICE_TIME, this, this.close);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    timer.resume();
  }

  private changetitleSkin(typeId: number): void {
    const head = heads[typeId];
    this.titlebg.skin = head ? Folder.commercializeIV + head : "";
  }

  private close(): void {
    UIManager.closeUI(ScreenTable.PopupView);
  }
}
