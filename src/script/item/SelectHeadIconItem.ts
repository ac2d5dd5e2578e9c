import { SelectHeadIconItemUI } from "../../ui/item/SelectHeadIconItemUI.ts";
import { characterCell } from "./characterCell.ts";

/** A hider. */
export class SelectHeadIconItem extends characterCell(SelectHeadIconItemUI) {}
