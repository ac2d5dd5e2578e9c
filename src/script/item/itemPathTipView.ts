/*
 * Fills a dialog from the goods row of the gate pass: a message that the goods have run short, and
 * a list with one cell per entry of `gainPathway`. The entry doubles as the name of the screen
 * that a click on the cell opens.
 */
import { gatePass } from "../../account/gatePass.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { inTheDark } from "../../core/inTheDark.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { itemPathTipViewUI } from "../../ui/item/itemPathTipViewUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { bindCloseButton } from "../buttons/bindCloseButton.ts";

/** Lists the ways to get a gate pass. */
export class itemPathTipView extends itemPathTipViewUI {
  /**
   * Without a row, the name falls back to an empty text and the list to no cells.
   */
  private readonly goodscfg = ConfigMgr.instance.getGoodsCfgById(gatePass);

  protected override onAwake(): void {
    super.onAwake();
    this.itemdesc.text = `${this.goodscfg?.goodsName ?? ""}不足，可以通过以下途径获得：`;
    this.pathList.renderHandler = this.showWay.bind(this);
    this.pathList.array = [...(this.goodscfg?.gainPathway ?? [])];
    bindCloseButton(this, this.no, ScreenTable.itemPathTipView);
  }

  private showWay(cell: Node2D, index: number): void {
    cell.getChildByName<Label>("path_txt")!.text = this.goodscfg?.gainWayText[index] ?? "";
    // `gainWayText` and `gainPathway` are parallel: the same index gives the label and the screen
    // passed to `go`.
    this.regClick(cell, this.go, false, undefined, [this.goodscfg?.gainPathway[index]]);
  }

  /**
   * Also closes the map selection, so that neither dialog stays open over the new screen.
   */
  private async go(screen: string): Promise<void> {
    await inTheDark(
      () => {
        GameMgr.instance.openViewByName(screen);
        UIManager.closeUI(ScreenTable.itemPathTipView);
        UIManager.closeUI(ScreenTable.SelMapView);
      },
      { dark: [100, 0], light: [100, 100] },
    );
  }
}
