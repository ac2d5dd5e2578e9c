/*
 * Shows the sign-in gifts and hands out the one that is due. `refresh` draws all days from the
 * table and the player's data; it runs on opening, on the refresh event and after the reward
 * dialog. The first six days share one kind of cell, while the seventh has its own node and needs
 * only a click and its taken state. A click goes to `choose`, where `addSign` decides whether the
 * gift is given.
 */
import { platform } from "../account/platform.ts";
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { SignInRow } from "../core/tables/signIn.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import type { DigitStrip } from "../engine/stage/DigitStrip.ts";
import type { Label } from "../engine/stage/Label.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { timer } from "../engine/time/timer.ts";
import { SignViewUI } from "../ui/view/SignViewUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { partsOf } from "./cells/partsOf.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { signDays } from "./lobby/signDays.ts";
import { showRewards } from "./rewards/showRewards.ts";

/** Pictures and text colours of a day by its state. */
const looks = {
  later: { floor: "sign_in_floor_1.png", digits: "sign_in_number_1.png", color: "#fefff1", strokeColor: "#423b12" },
  today: { floor: "sign_in_floor_2.png", digits: "sign_in_number_2.png", color: "#fffbe0", strokeColor: "#6b3d0a" },
  taken: { floor: "sign_in_floor_5.png", digits: "sign_in_number_3.png", color: "#fefff1", strokeColor: "#423b12" },
};

/**
 * Shown for a day whose gift was taken, `LATER_TEXT` for other refused days.
 */
const TAKEN_TEXT = "今日豪礼已经领取过了";
const LATER_TEXT = "还没到这一天，明天再来吧";
/** ms until the channel's adverts are hidden. */
const ADVERT_DELAY = 100;
const ADVERT_SLOTS = [0, 1, 2, 3];

/** Seven-day sign-in: one gift a day, in order. */
export class SignView extends SignViewUI {
  /**
   * Both the object and the callback may be absent. `closeCb` runs on destruction, so it is called
   * however the screen is closed.
   */
  declare dataSource: { closeCb?: () => void } | undefined;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    // Paired with `removeBlurfliter` in `onDestroy`; without that the lobby would stay blurred.
    UIManager.blurTopUI(ScreenTable.IndexView);
    UmengPlatform.trackEvent("outside", { outside_in: "2" });
    keepCovering(this, [this.contentBox.children[0]]);
    this.refresh();
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.refresh);
    bindCloseButton(this, this.back_btn, ScreenTable.SignView);
    timer.once(ADVERT_DELAY, this, () => ADVERT_SLOTS.forEach((slot) => platform.setCustomAdVisible(false, slot)));
  }

  protected override onDestroy(): void {
    super.onDestroy();
    UIManager.removeBlurfliter();
    this.dataSource?.closeCb?.();
  }

  /**
   * In the order of the days, since `refresh` uses the position as index into the table rows. The
   * seventh day is left out because it lacks the parts that `showDay` fills.
   */
  private get cells() {
    return [this.d1, this.d2, this.d3, this.d4, this.d5, this.d6];
  }

  private refresh(): void {
    const days = ConfigMgr.instance.getDailysignArrCfg();
    const today = UserData.instance.getSignDay();
    for (const [index, cell] of this.cells.entries()) {
      this.showDay(cell.d1, days[index], today);
      // Positions count from 0 and days from 1, so on day 3 the cell at index 2 plays. Once
      // today's gift is taken, `canSign` keeps it still.
      if (index + 1 === today && UserData.instance.canSign) cell.ani1.play();
      else cell.ani1.gotoAndStop(0);
    }
    this.bindDay(this.d7, days[signDays - 1]);
    // Gifts are taken in order, so the last day being signed means that all are.
    this.d7.gray = this.bgMask.visible = this.allTaken.visible = UserData.instance.isSigned(signDays);
  }

  private showDay(box: Node2D, day: SignInRow, today: number): void {
    const taken = UserData.instance.isSigned(day.id);
    // Taken is tested first. If today is 3 and its gift was taken, day 3 looks taken, not current;
    // day 4 has the look for later days.
    const { floor, digits, color, strokeColor } = looks[taken ? "taken" : day.id === today ? "today" : "later"];
    const part = partsOf(box);
    part<Picture>("bg").skin = Folder.commercializeIV + floor;
    // A picture named in the day's row has priority over the general one of the item.
    part<Picture>("reward").skin = day.alonePossessIcon
      ? Folder.commercializeIV + day.alonePossessIcon
      : ConfigMgr.instance.getGoodsImageUrlById(day.vip_goodsID);
    assign(part<Label>("rewardName"), { text: day.vip_name, color, strokeColor });
    assign(part<Label>("rewardNum"), { text: `×${day.vip_number}`, color, strokeColor });
    assign(part<DigitStrip>("dayNum"), { value: String(day.id), skin: Folder.commercializeIV + digits });
    part("bgMask").visible = taken;
    // With today being 3, only day 4 carries the mark.
    part("tomorrow").visible = day.id === today + 1;
    this.bindDay(box, day);
  }

  private bindDay(node: Node2D, day: SignInRow): void {
    // Taken and future days are bound as well, so that a press on them can explain itself with a
    // tip.
    this.regClick(node, () => this.choose(day));
  }

  private choose(day: SignInRow): void {
    const player = UserData.instance;
    // `addSign` both tests and records the day. After a refusal `isSigned` tells the two reasons
    // apart.
    if (!player.addSign(day.id)) return UIManager.showTips(player.isSigned(day.id) ? TAKEN_TEXT : LATER_TEXT);
    // The cells are redrawn only later, so the animation of the claimed day is stopped by hand.
    for (const cell of this.cells) cell.ani1.gotoAndStop(0);
    showRewards({
      arr: [{ id: day.vip_goodsID, num: day.vip_number }],
      // The screen may have been closed while the rewards were shown; its nodes must not be
      // touched then.
      closeCb: () => this.destroyed || this.refresh(),
    });
  }
}
