/*
 * Draws character cards that differ for owned, limited and ordinary characters, and exchanges
 * fragments for a character. No ownership is stored here: each drawing reads skins and fragment
 * counts from `UserData`, so a list refresh is enough after a change. The first skin stands for
 * the character, and its id also yields the id of the fragments. Choosing a card and changing the
 * red points are announced by global events.
 */
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { fetchPicture } from "../../core/fetchPicture.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import { UIManager } from "../../core/UIManager.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { ShopListUI } from "../../ui/item/ShopListUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { bindMainButton } from "../buttons/bindMainButton.ts";
import { partsOf } from "../cells/partsOf.ts";
import { cardPictures } from "../characters/cardPictures.ts";
import { isHider } from "../../core/isHider.ts";
import { loadModel } from "../models/loadModel.ts";

/** Width of the full fragment bar in pixels. */
const BAR_WIDTH = 110;
/** Horizontal scale of the golden card, which is wider than the others. */
const OWNED_CARD_SCALE = 0.9;
/** For characters that can't be won yet. */
const UNAVAILABLE_TEXT = "尚未到访古堡";
/** Least time between two presses of a card, in ms. */
const CARD_INTERVAL = 100;

/** Goods id of the fragments of a skin. */
const fragmentOf = (skin: number) => Number(`${skin}01`);
/**
 * Skin 1001 has fragments with the id 100101. Without a fragment row the need is Infinity, so no
 * count is ever enough and the bar stays empty.
 */
const neededFor = (skin: number) => ConfigMgr.instance.getSkinChipsById(fragmentOf(skin))?.exchangeNum ?? Infinity;

/**
 * Owned skins are excluded, so leftover fragments neither attract `reveal` nor start a preload.
 */
const isComplete = (skin: number) =>
  UserData.instance.getPropNum(fragmentOf(skin)) >= neededFor(skin) && !UserData.instance.hasSkin(skin);

/** Preloads model and golden card of a character that can be composed. */
function fetchOwned(row: CharacterRow): void {
  // Neither load is awaited, so drawing the card isn't held up.
  void loadModel(row.skinID[0]);
  for (const picture of Object.values(cardPictures(row, true))) void fetchPicture(picture);
}

/** Character cards of one side. Characters with enough fragments can be composed here. */
export class ShopList extends ShopListUI {
  initView(rows: readonly CharacterRow[]): void {
    this.itemList.renderHandler = this.showCard.bind(this);
    this.itemList.array = rows;
  }

  /** Scrolls to a character that can be composed, if there is one. */
  reveal(): void {
    const index = (this.itemList.array as readonly CharacterRow[]).findIndex(({ skinID: [skin] }) => isComplete(skin));
    if (index >= 0) this.itemList.reveal(index);
  }

  private showCard(cell: Node2D, index: number): void {
    const row = this.itemList.array[index] as CharacterRow;
    const skin = row.skinID[0];
    const owned = UserData.instance.hasSkin(skin);
    // A skin without a goods row counts as not limited and has no ways, so its card gets the
    // fragment display.
    const { ifLimit, gainWayText = [], gainPathway = [] } = ConfigMgr.instance.getGoodsCfgById(skin) ?? {};
    const limited = ifLimit === 1;
    const part = partsOf(cell);
    const { background, figure, name } = cardPictures(row);
    part<Picture>("cardBg").skin = background;
    part<Picture>("cardBg").scaleX = owned ? OWNED_CARD_SCALE : 1;
    part<Picture>("itemSkin").skin = figure;
    part<Picture>("itemName").skin = name;
    part("hasRoleicon").visible = owned;
    // An owned card has neither button. Otherwise an ordinary character gets the compose button,
    // and a limited one gets the other button if there is a place to go to.
    part("btn_Ok").visible = !owned && !limited;
    part("btn_toget").visible = !owned && limited && gainPathway.length > 0;
    part("Limit").visible = limited;
    // Several ways are joined into one line; if there are none, the joined text is empty and the
    // fallback takes its place.
    assign(part<Label>("wayToGet"), { visible: !owned && limited, text: gainWayText.join("、") || UNAVAILABLE_TEXT });
    part("fragment_lab").visible = !owned && !limited;
    if (!owned) this.showFragments(cell, row);
    bindMainButton(this, part("btn_Ok"), () => this.compose(skin));
    // The first place is certain to exist when this button is visible, since its visibility
    // requires a non-empty `gainPathway`.
    bindMainButton(this, part("btn_toget"), () => this.leaveFor(gainPathway[0]));
    this.regClick(part("getRoleInfo"), () => this.onSelectHandler(index), false, CARD_INTERVAL);
  }

  private showFragments(cell: Node2D, row: CharacterRow): void {
    const skin = row.skinID[0];
    const [has, needs] = [UserData.instance.getPropNum(fragmentOf(skin)), neededFor(skin)];
    const canCompose = isComplete(skin);
    if (canCompose) fetchOwned(row);
    const part = partsOf(cell);
    // Gray shows that fragments are missing; `compose` checks the count again when pressed.
    part("btn_Ok").gray = !canCompose;
    part("btn_Ok").getChildByName("redDot")!.visible = canCompose;
    part("fragment_lab").getChildByName<Label>("fragment_num")!.text = `${has}/${needs}`;
    // With 30 of 50 fragments the bar is 66 pixels wide. The limit of 1 keeps a surplus from
    // stretching it beyond 110.
    part("fragment_lab").getChildByName("fragment_fill")!.width = BAR_WIDTH * Math.min(1, has / needs);
  }

  private leaveFor(place: string): void {
    GameMgr.instance.openViewByName(place, () => UIManager.closeUI(ScreenTable.roleShopView));
  }

  private onSelectHandler(index: number): void {
    GlobalEvents.instance.event(EventName.ROLE_PANEL_ON_SELECT, this.itemList.array[index]);
  }

  /**
   * Tests the count first, then ownership, so fragments are spent only when a new skin is added in
   * return. With 60 fragments and a need of 50, 10 are left. The list is redrawn after each
   * outcome.
   */
  private compose(skin: number): void {
    const player = UserData.instance;
    const [fragment, needs] = [fragmentOf(skin), neededFor(skin)];
    if (player.getPropNum(fragment) < needs) UIManager.showTips("碎片不足");
    else if (!player.hasSkin(skin)) {
      player.reduceProp(fragment, needs);
      // Skins of hiders and hunters are added through separate methods, so the side has to be
      // found from the skin id.
      if (isHider(skin)) player.addRoleSkin(skin);
      else player.addMonsterSkin(skin);
      UIManager.openUI(ScreenTable.GetRoleView, { id: skin });
      GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
    }
    this.itemList.refresh();
  }
}
