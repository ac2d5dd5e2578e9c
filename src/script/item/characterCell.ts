import type { Picture } from "../../engine/stage/Picture.ts";
import type { View } from "../../engine/stage/View.ts";
import type { ViewClass } from "../../engine/stage/ViewClass.ts";

interface CellParts extends View {
  icon_img: Picture;
  img_sel: Picture;
  img_unSel: Picture;
  /** Tag with the name. */
  name_bg: Picture;
}

/** Makes a head in a list, with a frame and its name when it is the chosen one. */
export function characterCell<Layout extends ViewClass<CellParts>>(Layout: Layout) {
  return class CharacterCell extends Layout {
    declare dataSource: { cfg: unknown; icon: string };
    /** Its place in the list, set by the list's owner. */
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
