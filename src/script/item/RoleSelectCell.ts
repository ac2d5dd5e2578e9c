import { SelectHeadIconItemUI } from "../../ui/item/SelectHeadIconItemUI.ts";
import { characterCell } from "./characterCell.ts";

/** Hider in a selection list. */
export class RoleSelectCell extends characterCell(SelectHeadIconItemUI) {}
