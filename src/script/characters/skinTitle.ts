import type { SkinRow } from "../../core/tables/SkinRow.ts";

/** What stands beside a character's name: the skin of a hider, the trade of a catcher. */
export const skinTitle = (skin: SkinRow): string =>
  "skinName" in skin ? skin.skinName : skin.profession;
