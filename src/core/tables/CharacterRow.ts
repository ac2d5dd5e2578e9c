import type { MonsterRow } from "./monster.ts";
import type { RoleRow } from "./role.ts";

/** Somebody who takes part in matches, on either side. */
export type CharacterRow = RoleRow | MonsterRow;
