import type { Picture } from "../../engine/stage/Picture.ts";
import type { View } from "../../engine/stage/View.ts";
import type { ViewClass } from "../../engine/stage/ViewClass.ts";

interface CellParts extends View {
  icon_img: Picture;
  img_sel: Picture;
  img_unSel: Picture;
  /** Name tag. */
  name_bg: Picture;
}

/** Mixin for a character in a selection list. The selected one has a frame and a name tag. */
export function characterCell<Layout extends ViewClass<CellParts>>(Layout: Layout) {
  return class CharacterCell extends Layout {
    declare dataSource: { cfg: unknown; icon: string };
    /** Index in the list. */
    index = -1;

    refresh(): void {
      this.icon_img.skin = this.dataSource.icon;
    }

    showSelected(selectedIndex: number): void {
      this.img_sel.visible = this.name_bg.visible = selectedIndex === this.index;
      this.img_unSel.visible = !this.img_sel.visible;
    }
  };
}
