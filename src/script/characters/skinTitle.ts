import type { SkinRow } from "../../core/tables/SkinRow.ts";

/** Title beside a character's name: the skin's name for hiders, the profession for hunters. */
export const skinTitle = (skin: SkinRow): string => ("skinName" in skin ? skin.skinName : skin.profession);
