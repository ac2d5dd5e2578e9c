import { SelectHeadIconItemUI } from "../../ui/item/SelectHeadIconItemUI.ts";
import { characterCell } from "./characterCell.ts";

/** A hider. */
export class RoleSelectCell extends characterCell(SelectHeadIconItemUI) {}
