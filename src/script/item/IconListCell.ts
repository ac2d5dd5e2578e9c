import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { MonsterHeadIconItemUI } from "../../ui/item/MonsterHeadIconItemUI.ts";

/** A head in a list, with a frame when it is the chosen one. */
export class IconListCell extends MonsterHeadIconItemUI {
  declare dataSource: { cfg: unknown; icon: string };
  /** Its place in the list, set by the list's owner. */
  index = -1;

  refresh(): void {
    this.icon_img.skin = this.dataSource.icon;
  }

  select(selectedIndex: number): void {
    this.img_sel.visible = selectedIndex === this.index;
    this.img_unSel.visible = !this.img_sel.visible;
  }

  protected override onDestroy(): void {
    super.onDestroy();
    GlobalEvents.instance.offAllCaller(this);
  }
}
