import type { SkinMonsterRow } from "./skinMonster.ts";
import type { SkinRoleRow } from "./skinRole.ts";

/** A skin of a hider or catcher. */
export type SkinRow = SkinRoleRow | SkinMonsterRow;
