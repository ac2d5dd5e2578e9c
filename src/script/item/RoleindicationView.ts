import { RoleindicationViewUI } from "../../ui/item/RoleindicationViewUI.ts";

/** Pixels from icon to icon. */
const ICON_DISTANCE = 76;

/** Icons that show whether a hunter sees or hears the player. Updated in every tick. */
export class RoleindicationView extends RoleindicationViewUI {
  showRoleIndicationTip(seen = false, heard = false): void {
    if (seen === this.box_look.visible && heard === this.box_hear.visible) return;
    this.box_look.visible = seen;
    this.box_hear.visible = heard;
    const apart = seen && heard ? ICON_DISTANCE / 2 : 0;
    this.box_look.x = this.width / 2 - apart;
    this.box_hear.x = this.width / 2 + apart;
  }

  clearView(): void {
    this.visible = false;
    this.showRoleIndicationTip();
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/RoleindicationView": RoleindicationView;
  }
}
