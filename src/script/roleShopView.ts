/*
 * Shows the playable characters on two tabs, hiders and hunters, with one list visible at a time.
 * Opening the view binds its events and then chooses a tab, which switches the lists, fills the
 * visible one and reveals it. Later item changes refill only that list; the other one catches up
 * when its tab is pressed. Choosing a card arrives as an event and opens the character's page.
 */
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { CharacterRow } from "../core/tables/CharacterRow.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { roleShopViewUI } from "../ui/view/roleShopViewUI.ts";
import { bindWayBack } from "./buttons/bindWayBack.ts";
import { cardPictures } from "./characters/cardPictures.ts";
import { isHider } from "../core/isHider.ts";
import { playable } from "./characters/playable.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { redPoints } from "./lobby/redPoints.ts";
import type { ShopList } from "./item/ShopList.ts";

/**
 * Neither tab is 0, which stands for no tab chosen yet.
 */
const HIDER_TAB = 1;
const HUNTER_TAB = 2;
/** Least time between two presses of a tab, in ms. */
const TAB_INTERVAL = 100;
/** Cards that are visible at first. */
const VISIBLE_CARDS = 5;

/** Catalogue of all playable characters. */
export class roleShopView extends roleShopViewUI {
  /** `selectRoleId`: a character or skin, whose side is shown first. */
  declare dataSource: { selectRoleId?: number } | undefined;
  /**
   * `declare` only narrows the type. A plain field could reset to undefined what the base class
   * has put there.
   */
  declare hiderList: ShopList;
  declare monsterList: ShopList;
  /**
   * Starts at a value that matches no tab, so the first `onTab` gets past its check for the
   * current tab.
   */
  private tab = 0;

  static morePictures(): string[] {
    // At most ten rows, five from each side, since either side may be the first one shown.
    const first = [...playable.hiders().slice(0, VISIBLE_CARDS), ...playable.catchers().slice(0, VISIBLE_CARDS)];
    return first.flatMap((row) => Object.values(cardPictures(row)));
  }

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.contentBox.children[0]]);
    this.addEvent();
    UmengPlatform.trackEvent("outside", { outside_in: "3" });
    const { selectRoleId } = this.dataSource ?? {};
    // A missing id, or 0, leads to the hiders. The id 200402 belongs to the other side and opens
    // the hunters.
    this.onTab(selectRoleId && !isHider(selectRoleId) ? HUNTER_TAB : HIDER_TAB);
  }

  private addEvent(): void {
    bindWayBack(this, this.quitBtn, ScreenTable.roleShopView);
    this.regClick(this.hiderTab, () => this.onTab(HIDER_TAB), false, TAB_INTERVAL);
    this.regClick(this.hunterTab, () => this.onTab(HUNTER_TAB), false, TAB_INTERVAL);
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.initView);
    this.regEvent(EventName.RED_POINT_REFRESH, this.checkRedPoint);
    this.regEvent(EventName.ROLE_PANEL_ON_SELECT, (rolecfg: CharacterRow) => {
      UIManager.openUI(ScreenTable.RoleDataView, { rolecfg });
    });
  }

  /** Updates the dots of both tabs. */
  private checkRedPoint(): void {
    // The two conditions are opposites, so a skin counts for exactly one of the dots.
    this.hiderTab.getChildByName("redDot")!.visible = redPoints.skins(isHider);
    this.hunterTab.getChildByName("redDot")!.visible = redPoints.skins((skin) => !isHider(skin));
  }

  /** Fills the visible side. */
  private initView(): void {
    this.checkRedPoint();
    // Relies on `onTab` having set the visibility before.
    if (this.hiderList.visible) this.hiderList.initView(playable.hiders());
    else this.monsterList.initView(playable.catchers());
  }

  private onTab(tab: number): void {
    if (tab === this.tab) return;
    this.tab = tab;
    // The chosen tab gets the picture ending in 1, the other the one ending in 2, as in
    // `role_i_tab_hunt_1.png`.
    const picture = (name: string, chosen: boolean) =>
      `${Folder.commercializeIV}role_i_tab_${name}_${chosen ? 1 : 2}.png`;
    (this.hiderTab.getChildAt(0) as Picture).skin = picture("hide_oneself", tab === HIDER_TAB);
    (this.hunterTab.getChildAt(0) as Picture).skin = picture("hunt", tab === HUNTER_TAB);
    // Has to come before `initView`, which decides by `hiderList.visible` which list to fill.
    this.hiderList.visible = tab === HIDER_TAB;
    this.monsterList.visible = tab === HUNTER_TAB;
    this.initView();
    (tab === HIDER_TAB ? this.hiderList : this.monsterList).reveal();
  }
}
