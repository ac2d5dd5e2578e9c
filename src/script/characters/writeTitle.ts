import type { SkinRow } from "../../core/tables/SkinRow.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { skinTitle } from "./skinTitle.ts";

/** Names of so many characters and more are set larger. */
const LONG = 5;
const LARGE = 32;

/** Heads a page about a character: the name, and the skin's title beside it. */
export function writeTitle(page: { roleName: Label; roleSkinName: Label }, name: string, skin: SkinRow): void {
  page.roleName.text = name;
  if (name.length >= LONG) page.roleName.fontSize = LARGE;
  page.roleSkinName.text = skinTitle(skin);
}
