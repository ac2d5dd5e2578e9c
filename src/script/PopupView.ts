import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { timer } from "../engine/time/timer.ts";
import { PopupViewUI } from "../ui/view/PopupViewUI.ts";

/** ms after which the notice goes by itself */
const LONGEST = 6000;

/** By the notice's id; the others have none. */
const heads: Readonly<Record<number, string>> = {
  1001: "hide_oneself_head_1.png",
  1008: "grail_head_1.png",
  2002: "transform_head_1.png",
  2004: "hit_head_1.png",
  2006: "down_head_1.png",
};

/** A notice in a match, which stands still meanwhile. */
export class PopupView extends PopupViewUI {
  declare dataSource: { title?: string; tips?: string; typeId?: number } | undefined;

  protected override onAwake(): void {
    super.onAwake();
    const { title = "", tips = "", typeId = 0 } = this.dataSource ?? {};
    this.labStatus.text = tips;
    this.lab_title.text = title;
    this.changetitleSkin(typeId);
    // Whoever listens takes the touch: nothing beneath reacts.
    this.bg.on("click", this, () => {});
    this.regClick(this.btn_ok, this.close);
    // Tips would stand still, too, over the button.
    UIManager.clearTips();
    timer.pause();
    runningTimer.once(LONGEST, this, this.close);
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
