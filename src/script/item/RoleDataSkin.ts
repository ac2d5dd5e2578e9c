import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { createView } from "../../engine/stage/createView.ts";
import { RoleDataSkinUI } from "../../ui/item/RoleDataSkinUI.ts";
import { CentredColumn } from "../choice/CentredColumn.ts";
import { RoleSkinItem } from "./RoleSkinItem.ts";

/** Cards overlap by so many pixels. */
const OVERLAP = 10;

/** A character's skins in a column. All screens hear which one comes to the middle. */
export class RoleDataSkin extends RoleDataSkinUI {
  /** `curskin`: place of the skin that is there at first. */
  declare dataSource: { curskin?: number } | undefined;
  private skinSelectIndex = -1;

  init(skins: readonly SkinRow[]): void {
    const cells = skins.map((skin) => {
      const cell = createView(RoleSkinItem);
      cell.dataSource = skin;
      cell.anchorX = cell.anchorY = 0.5;
      cell.x = this.skinPanel.width / 2;
      cell.refresh();
      return cell;
    });
    const { height } = cells[0];
    const onChoose = (index: number) => this.choose(index, skins[index]);
    new CentredColumn(this.skinPanel, { step: height - OVERLAP, reach: height / 2, onChoose }).fill(cells, this.dataSource?.curskin ?? 0);
  }

  /** The skin at the beginning is known to who opened the column. */
  private choose(index: number, skin: SkinRow): void {
    const isFirst = this.skinSelectIndex < 0;
    this.skinSelectIndex = index;
    if (!isFirst) GlobalEvents.instance.event(EventName.ROLE_SKIN_PANEL_ON_SELECT, skin);
  }
}
