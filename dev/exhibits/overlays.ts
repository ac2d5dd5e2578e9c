/*
 * Tries out tips, page transitions, dialogs and blurring with two sample views in place of the
 * game's own screens. `show` registers the samples under the class names of entries in
 * `ScreenTable`, opens two of these entries through `UIManager`, and adds a button for each
 * effect. From then on `UIManager` handles the views, and `show` keeps no reference to them.
 */
import { AppConfig } from "../../src/core/AppConfig.ts";
import { CommonUtils } from "../../src/core/CommonUtils.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { StageConfig } from "../../src/core/StageConfig.ts";
import { UIBaseView } from "../../src/core/UIBaseView.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { Label } from "../../src/engine/stage/Label.ts";
import { Node2D } from "../../src/engine/stage/Node2D.ts";
import { Picture } from "../../src/engine/stage/Picture.ts";
import { SaoGuangBtn } from "../../src/script/item/SaoGuangBtn.ts";
import type { Controls, Exhibit } from "./Exhibit.ts";

/** A plain screen with two buttons, to test overlays and transitions. */
class SampleScreen extends UIBaseView {
  contentRoot = new Node2D();
  readonly button = new Picture();
  readonly small = new Picture();

  /**
   * Uses the fields above, so it has to run after their initialisers. A call from a base class's
   * constructor would come too early and find `button` and `small` undefined.
   */
  protected override createChildren(): void {
    const title = new Label();
    Object.assign(this, { height: 750, bgColor: "#3a3150" });
    // The zero margins tie the root to both sides of the screen, while its height stays at 750 and
    // is centred.
    Object.assign(this.contentRoot, { left: 0, right: 0, height: 750, centerY: 0 });
    Object.assign(title, { text: "古堡夜捉迷藏", fontSize: 60, color: "#d8c38a", centerX: 0, y: 150 });
    Object.assign(this.button, { skin: "game/home_turtle_mode.png", centerX: 0, centerY: 60 });
    Object.assign(this.small, { skin: "game/home_chasing_mode.png", width: 160, height: 60, centerX: 0, centerY: 160 });
    this.addChild(this.contentRoot);
    this.contentRoot.addChild(title);
    // Both buttons get the same click handler, each with itself and a callback that shows a tip as
    // arguments. One keeps the size its skin gives it and the other is set to 160 by 60, so the
    // effect can be compared on two shapes.
    for (const button of [this.button, this.small]) {
      this.contentRoot.addChild(button);
      this.regClick(button, UIManager.ButtonSaoGuangAni, false, undefined, [
        button,
        () => UIManager.showTips("已领取"),
      ]);
    }
  }
}

/** A dialog that blurs the screen behind it. */
class SampleDialog extends UIBaseView {
  protected override createChildren(): void {
    const box = this.addChild(new Node2D());
    Object.assign(this, { height: 750 });
    Object.assign(box, { width: 600, height: 300, bgColor: "#15101f", centerX: 0, centerY: 0 });
    CommonUtils.showDialog(box, 1);
    this.regClick(box, () => UIManager.closeUI(ScreenTable.PopupView));
  }

  protected override onAwake(): void {
    // `IndexView` is the entry that `SampleScreen` is registered under, so the two have to be
    // changed together.
    UIManager.blurTopUI(ScreenTable.IndexView);
  }
}

async function show(controls: Controls): Promise<() => void> {
  AppConfig.DebugLog = true;
  // Has to come before the `openUI` calls, which name these entries. `SampleDialog` serves two of
  // them: `SignView` is opened at once, and `PopupView` by the "dialog" button.
  StageConfig.registerScripts({
    "script/item/SaoGuangBtn": SaoGuangBtn,
    [ScreenTable.IndexView.class]: SampleScreen,
    [ScreenTable.SignView.class]: SampleDialog,
    [ScreenTable.PopupView.class]: SampleDialog,
  });
  UIManager.initMaskBox();
  UIManager.openUI(ScreenTable.SignView);
  UIManager.openUI(ScreenTable.IndexView);
  controls.button("tip", () => UIManager.showTips("这里还没有开放"));
  controls.button("lower tip", () => UIManager.showTipsDown("这里还没有开放"));
  // Each pair of buttons calls the same animation with `true` and then `false`, so both halves of
  // a page change can be watched separately.
  controls.button("dark", () => UIManager.playDarkPageAni(true));
  controls.button("light", () => UIManager.playDarkPageAni(false));
  controls.button("cover", () => UIManager.playPageAni(true));
  controls.button("uncover", () => UIManager.playPageAni(false));
  controls.button("dialog", () => UIManager.openUI(ScreenTable.PopupView));
  return () => UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
}

export const overlays: Exhibit[] = [{ name: "overlay/screens", show }];
