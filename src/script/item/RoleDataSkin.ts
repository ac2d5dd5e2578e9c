import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { createView } from "../../engine/stage/createView.ts";
import { RoleDataSkinUI } from "../../ui/item/RoleDataSkinUI.ts";
import { CentredColumn } from "../choice/CentredColumn.ts";
import { RoleSkinItem } from "./RoleSkinItem.ts";

/** Pixels. */
const CARD_OVERLAP = 10;

/** Column with the skins of a character. An event announces the selected one. */
export class RoleDataSkin extends RoleDataSkinUI {
  /** `curskin`: index of the first selected skin. */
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
    new CentredColumn(this.skinPanel, { step: height - CARD_OVERLAP, reach: height / 2, onChoose }).fill(
      cells,
      this.dataSource?.curskin ?? 0,
    );
  }

  /** Announces a selection, but not the first one. */
  private choose(index: number, skin: SkinRow): void {
    const isFirst = this.skinSelectIndex < 0;
    this.skinSelectIndex = index;
    if (!isFirst) GlobalEvents.instance.event(EventName.ROLE_SKIN_PANEL_ON_SELECT, skin);
  }
}
