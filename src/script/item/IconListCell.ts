import { MonsterHeadIconItemUI } from "../../ui/item/MonsterHeadIconItemUI.ts";
import { characterCell } from "./characterCell.ts";

/** A catcher. */
export class IconListCell extends characterCell(MonsterHeadIconItemUI) {}
