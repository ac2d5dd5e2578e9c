import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";

/** What stands beside a character's name: the skin of a hider, the trade of a catcher. */
export const skinTitle = (skin: SkinRoleRow | SkinMonsterRow): string =>
  "skinName" in skin ? skin.skinName : skin.profession;
