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

const HIDERS = 1;
const CATCHERS = 2;
/** ms between two touches of a tab. */
const TAB_INTERVAL = 100;
/** Cards of a side that are in sight at first. */
const IN_SIGHT = 5;

/** The book of all characters that the player can be. */
export class roleShopView extends roleShopViewUI {
  /** `selectRoleId`: a character or skin, whose side is shown first. */
  declare dataSource: { selectRoleId?: number } | undefined;
  declare hiderList: ShopList;
  declare monsterList: ShopList;
  private tab = 0;

  static morePictures(): string[] {
    const first = [...playable.hiders().slice(0, IN_SIGHT), ...playable.catchers().slice(0, IN_SIGHT)];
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
    this.onTab(selectRoleId && !isHider(selectRoleId) ? CATCHERS : HIDERS);
  }

  private addEvent(): void {
    bindWayBack(this, this.quitBtn, ScreenTable.roleShopView);
    this.regClick(this.hiderTab, () => this.onTab(HIDERS), false, TAB_INTERVAL);
    this.regClick(this.hunterTab, () => this.onTab(CATCHERS), false, TAB_INTERVAL);
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.initView);
    this.regEvent(EventName.RED_POINT_REFRESH, this.checkRedPoint);
    this.regEvent(EventName.ROLE_PANEL_ON_SELECT, (rolecfg: CharacterRow) => {
      UIManager.openUI(ScreenTable.RoleDataView, { rolecfg });
    });
  }

  /** Whose fragments are complete may stand on the other side. */
  private checkRedPoint(): void {
    this.hiderTab.getChildByName("redDot")!.visible = redPoints.skins(isHider);
    this.hunterTab.getChildByName("redDot")!.visible = redPoints.skins((skin) => !isHider(skin));
  }

  /** Fills the side in sight. */
  private initView(): void {
    this.checkRedPoint();
    if (this.hiderList.visible) this.hiderList.initView(playable.hiders());
    else this.monsterList.initView(playable.catchers());
  }

  private onTab(tab: number): void {
    if (tab === this.tab) return;
    this.tab = tab;
    const picture = (name: string, chosen: boolean) => `${Folder.commercializeIV}role_i_tab_${name}_${chosen ? 1 : 2}.png`;
    (this.hiderTab.getChildAt(0) as Picture).skin = picture("hide_oneself", tab === HIDERS);
    (this.hunterTab.getChildAt(0) as Picture).skin = picture("hunt", tab === CATCHERS);
    this.hiderList.visible = tab === HIDERS;
    this.monsterList.visible = tab === CATCHERS;
    this.initView();
    (tab === HIDERS ? this.hiderList : this.monsterList).reveal();
  }
}
