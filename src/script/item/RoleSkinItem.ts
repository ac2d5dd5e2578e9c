/*
 * Draws the card of a skin from its `dataSource` row and marks it when selected. The row has to be
 * set before `refresh`, which reads it without a check, and `index` has to hold the card's place
 * before `showSelected` can match it.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { RoleSkinItemUI } from "../../ui/item/RoleSkinItemUI.ts";
import { skinTitle } from "../characters/skinTitle.ts";

/** Card of a skin. */
export class RoleSkinItem extends RoleSkinItemUI {
  declare dataSource: SkinRow;
  /** Index in the list. */
  index = -1;

  refresh(): void {
    const { id } = this.dataSource;
    this.skinIcon.skin = ConfigMgr.instance.getverticalDrawingInUrl(id);
    this.Limit.visible = ConfigMgr.instance.getGoodsCfgById(id)?.ifLimit === 1;
    this.skinName.text = skinTitle(this.dataSource);
  }

  showSelected(selectedIndex: number): void {
    this.skin_select.visible = selectedIndex === this.index;
    // Mask and frame are the reverse of the selection mark, so the two looks never mix.
    this.skin_mask.visible = this.skin_frame.visible = !this.skin_select.visible;
  }
}
