import { MonsterHeadIconItemUI } from "../../ui/item/MonsterHeadIconItemUI.ts";
import { characterCell } from "./characterCell.ts";

/** Hunter in a selection list. */
export class IconListCell extends characterCell(MonsterHeadIconItemUI) {}
