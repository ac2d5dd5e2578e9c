import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { skinTitle } from "./skinTitle.ts";

/** Names of so many characters and more are set larger. */
const LONG = 5;
const LARGE = 32;

/** Heads a page about a character: the name, and the skin's title beside it. */
export function writeTitle(page: { roleName: Label; roleSkinName: Label }, name: string, skin: SkinRoleRow | SkinMonsterRow): void {
  page.roleName.text = name;
  if (name.length >= LONG) page.roleName.fontSize = LARGE;
  page.roleSkinName.text = skinTitle(skin);
}
