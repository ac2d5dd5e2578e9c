/*
 * Lets the player preview and apply one of the owned avatars. Opening the dialog, tapping a cell
 * and applying a choice all end in onSel, which keeps the checked index, the button, the large
 * preview and the list in step. List positions count from 0 but the stored headIconId counts from
 * 1, so reading it subtracts one and saving adds one.
 */
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { tweens } from "../engine/time/tweens.ts";
import { HeadIconViewUI } from "../ui/view/HeadIconViewUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { drawPie } from "./hud/drawPie.ts";
import { levelShare } from "./lobby/levelShare.ts";
import { ownedAvatars } from "./characters/ownedAvatars.ts";
import { playerAvatar } from "./characters/playerAvatar.ts";

/** ms */
const CROSS_FADE = 200;
const LEVEL_RING = { x: 0, y: 0, radius: 100 };

/** Dialog to choose an avatar. */
export class HeadIconView extends HeadIconViewUI {
  /** Index of the selected avatar. */
  private checkIndex = 0;
  private headTabIndex = 0;

  static morePictures(): string[] {
    return ownedAvatars();
  }

  get contentRoot() {
    return this.contentView;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.headList.renderHandler = this.showCell.bind(this);
    this.headList.array = ownedAvatars();
    // Needs the array set above. A stored id of 3 selects index 2; an id of 0 gives -1, which
    // marks no cell.
    this.onSel(UserData.instance.headIconId - 1);
    this.initPlayerLevel();
    this.regClick(this.applyBtn, this.onUse);
    CommonUtils.showDialog(this.contentView);
    bindCloseButton(this, this.close_btn, ScreenTable.HeadIconView);
  }

  private showCell(cell: Node2D, index: number): void {
    const box = cell.children[0];
    box.getChildByName<Picture>("headBox")!.skin = this.headList.array[index] as string;
    box.getChildByName("selectMark")!.visible = index === this.checkIndex;
    this.regClick(box, () => this.onSel(index));
  }

  private onSel(index: number): void {
    this.checkIndex = index;
    const current = index === UserData.instance.headIconId - 1;
    this.applyBtn.skin = `${Folder.goods}change_head_button_${current ? 2 : 1}.png`;
    this.applyBtn.mouseEnabled = !current;
    // Without a choice yet, select the avatar that the lobby shows.
    this.fadeTo((this.headList.array[index] as string | undefined) ?? playerAvatar());
    this.headList.refresh();
  }

  /**
   * The two pictures swap roles at each call. With headTabIndex 0, headIcon0 comes in and the
   * increment makes headIcon1 go out; the next call starts at 1 and reverses them.
   */
  private fadeTo(picture: string): void {
    const pair = [this.headIcon0, this.headIcon1];
    const next = pair[this.headTabIndex % 2];
    const last = pair[++this.headTabIndex % 2];
    next.skin = picture;
    for (const image of pair) {
      // After a quick second choice, the earlier fade's onDone could otherwise hide the picture
      // that is now coming in.
      tweens.stopAll(image);
      if (!image.visible) image.alpha = 0;
      image.visible = true;
    }
    tweens.to(next, { alpha: 1 }, CROSS_FADE);
    tweens.to(last, { alpha: 0 }, CROSS_FADE, { onDone: () => (last.visible = false) });
  }

  private onUse(): void {
    // Stored before onSel runs, so that the choice already counts as current and the button gets
    // disabled.
    UserData.instance.headIconId = this.checkIndex + 1;
    this.onSel(this.checkIndex);
    UIManager.showTips("头像已更换");
    GlobalEvents.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }

  /** Draws the progress to the next level as a ring. */
  private initPlayerLevel(): void {
    this.playerLevel.text = String(UserData.instance.getPlayerLevel());
    // A share of 0.25 draws 90 degrees.
    drawPie(this.levelRing, LEVEL_RING, 0, 360 * levelShare());
  }
}
