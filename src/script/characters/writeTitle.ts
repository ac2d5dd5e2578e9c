import type { SkinRow } from "../../core/tables/SkinRow.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { skinTitle } from "./skinTitle.ts";

/** Font size for names with at least so many characters. */
const LONG_NAME = 5;
const LONG_NAME_SIZE = 32;

/** Writes the heading of a page about a character. */
export function writeTitle(page: { roleName: Label; roleSkinName: Label }, name: string, skin: SkinRow): void {
  page.roleName.text = name;
  if (name.length >= LONG_NAME) page.roleName.fontSize = LONG_NAME_SIZE;
  page.roleSkinName.text = skinTitle(skin);
}
