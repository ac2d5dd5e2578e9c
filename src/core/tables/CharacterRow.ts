import type { MonsterRow } from "./monster.ts";
import type { RoleRow } from "./role.ts";

/** A hider or catcher. */
export type CharacterRow = RoleRow | MonsterRow;
