/*
 * Lists the props that can be carried and turns a touch on one into either a pick or a video.
 * `refresh` builds one entry for each prop with the count owned at that moment, and the list's
 * render handler then fills a cell from it and binds its clicks. Entries don't follow later
 * changes, so `refresh` has to run again after a slot or a count has changed; PropSlots does this
 * for both.
 */
import { UserData } from "../../account/UserData.ts";
import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { UIManager } from "../../core/UIManager.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import type { SelRoleViewUI } from "../../ui/view/SelRoleViewUI.ts";
import { partsOf } from "../cells/partsOf.ts";
import { BackpackSlot } from "../lobby/BackpackSlot.ts";
import { widenTouch } from "../buttons/widenTouch.ts";
import { watchVideo } from "../rewards/watchVideo.ts";
import { carriedProps } from "./carriedProps.ts";

/** Opacity of a count of 0. */
const MISSING_ALPHA = 0.45;

/** First sentence of a description. */
const effectOf = (description: string): string => description.slice(0, description.indexOf("。") + 1) || description;

/**
 * A count of 0 makes the entry a video prop. That flag later decides the opacity, what a touch on
 * the cell does, and whether the video mark gets a click of its own.
 */
function entryOf(id: number): BackpackSlot {
  const count = UserData.instance.getPropNum(id);
  const isVideoProp = count === 0;
  const entry = BackpackSlot.create().fill(ConfigMgr.instance.getGoodsCfgById(id)!, count, isVideoProp ? -1 : count);
  return assign(entry, { isVideoProp, isEmpty: isVideoProp, propCfg: ConfigMgr.instance.getPropCfgById(id) });
}

/** List of props for the next match. A video gives one more of each. */
export class PropPicker {
  /** `onPick` receives the selected prop; `onGain` is called when a video has given one. */
  constructor(
    private readonly view: SelRoleViewUI,
    private readonly onPick: (entry: BackpackSlot) => void,
    private readonly onGain: () => void,
  ) {
    view.propPickList.vScrollBarSkin = "";
    // Set before the first `refresh`, so that the handler is in place when the list receives its
    // entries.
    view.propPickList.renderHandler = this.showEntry.bind(this);
    this.refresh();
  }

  refresh(): void {
    this.view.propPickList.array = carriedProps.choices().map(entryOf);
  }

  private showEntry(cell: Node2D, index: number): void {
    const entry = this.view.propPickList.array[index] as BackpackSlot;
    const part = partsOf(cell.children[0]);
    const { goodsName, goodsDescription } = entry.goodsCfg!;
    part<Picture>("propItemIcon").skin = entry.iconUrl;
    part<Label>("propName").text = goodsName;
    part<Label>("desc_txt").text = effectOf(goodsDescription);
    part<Label>("propCountText").text = String(entry.total);
    // The full opacity must be written too: a prop won by video turns from missing to owned at the
    // next `refresh`.
    part("propCountText").alpha = part("numbg").alpha = entry.isVideoProp ? MISSING_ALPHA : 1;
    this.bind(cell, part("useIcon"), entry);
    this.bindVideo(part("propTryMark"), entry);
  }

  /**
   * With 2 owned and 1 in a slot, a touch picks the prop again. With both in slots, 2 < 2 fails
   * and the cell loses its handlers, so no prop is carried more often than it is owned.
   */
  private bind(cell: Node2D, inUse: Node2D, entry: BackpackSlot): void {
    const used = entry.isVideoProp ? 0 : carriedProps.count(entry.propId);
    inUse.visible = used > 0;
    if (entry.isVideoProp) this.view.regClick(cell, () => this.gain(entry.propId));
    else if (used < entry.total) this.view.regClick(cell, () => this.onPick(entry));
    else cell.offAll();
  }

  /** Binds the video mark. For a missing prop the whole entry does the same. */
  private bindVideo(mark: Node2D, { propId, isVideoProp }: BackpackSlot): void {
    // Removes the click of an earlier rendering, also when the prop is missing now and the cell
    // itself handles the touch.
    mark.offAll();
    if (isVideoProp) return;
    widenTouch(mark);
    this.view.regClick(mark, () => this.gain(propId));
  }

  /** Once a day for each prop. */
  private async gain(id: number): Promise<void> {
    // The limit is checked before the video, so that nobody watches one in vain.
    const player = UserData.instance;
    if (player.todayGetProp.includes(id) && !AppConfig.noPropLimit)
      return UIManager.showTips("今天已经领过这件道具了，明天再来吧");
    // Without a completed video neither the prop nor the day's entry is recorded, so the player
    // can try again.
    if (!(await watchVideo())) return;
    player.addProp(id, 1);
    player.AddtodayGetProp(id);
    UIManager.showTips(`获得${ConfigMgr.instance.getGoodNameById(id)}`);
    // The prop is credited even if the screen was closed during the video; only the update of its
    // view is skipped.
    if (!this.view.destroyed) this.onGain();
  }
}
