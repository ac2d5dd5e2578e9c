/*
 * Switches a panel and its two icons independently: an icon can be seen only while the panel is
 * shown too, so both have to be set. Clearing resets all three, so an old icon doesn't come back
 * when the panel is next shown.
 */
import { PerceiveViewUI } from "../../ui/item/PerceiveViewUI.ts";

/** Icons for a blinded and a deafened player. */
export class PerceiveView extends PerceiveViewUI {
  showPerceive(show: boolean): void {
    this.visible = show;
  }

  showBlind(show: boolean): void {
    this.blinded.visible = show;
  }

  showDeaf(show: boolean): void {
    this.deafened.visible = show;
  }

  clearView(): void {
    this.visible = this.blinded.visible = this.deafened.visible = false;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/PerceiveView": PerceiveView;
  }
}
