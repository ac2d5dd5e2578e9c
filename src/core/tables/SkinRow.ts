import type { SkinMonsterRow } from "./skinMonster.ts";
import type { SkinRoleRow } from "./skinRole.ts";

/** How a character looks, on either side. */
export type SkinRow = SkinRoleRow | SkinMonsterRow;
