import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import { assign } from "../../engine/base/assign.ts";
import { skinItemUI } from "../../ui/item/skinItemUI.ts";

interface SkinEntry {
  cfg: SkinRoleRow;
  icon: string;
}

const NEAR_LABEL = { fontSize: 14, color: "#ffc376" };
const FAR_LABEL = { fontSize: 12, color: "#8f8470" };

/** Skin of a hider in a list: worn, owned or locked. */
export class skinItem extends skinItemUI {
  /** `tried`: ids of skins with a running trial. A locked first skin locks the others. */
  setSkin(worn: SkinRoleRow, { cfg, icon }: SkinEntry, tried: readonly number[]): void {
    const isWorn = worn.id === cfg.id;
    const owned = UserData.instance.hasRoleSkin(cfg.id);
    const open = (id: number) => UserData.instance.hasRoleSkin(id) || tried.includes(id);
    const first = ConfigMgr.instance.getRoleCfgById(cfg.roleID)!.skinID[0];
    this.checkIcon.visible = isWorn;
    this.unlock_txt.visible = this.lockImg.visible = !owned && !(open(first) && open(cfg.id));
    this.cover.visible = !owned;
    this.using_box.visible = isWorn && owned;
    this.owned_box.visible = !isWorn && owned;
    this.locked_box.visible = !owned;
    this.skinIcon.skin = icon;
    this.skinname.text = `${cfg.skinName} ${cfg.name}`;
  }

  /** `near`: whether the cell is near the middle of the list. */
  changeText(near: boolean): void {
    assign(this.skinname, near ? NEAR_LABEL : FAR_LABEL);
    if (!near) this.cover.visible = true;
  }
}
