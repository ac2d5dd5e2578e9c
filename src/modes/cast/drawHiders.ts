import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";

/**
 * Random skins for computer hiders, with different characters. The wanted ones come first, and the player's one is left
 * out.
 */
export function drawHiders(count: number, playersSkin?: number, wanted: readonly number[] = []): SkinRoleRow[] {
  const tables = ConfigMgr.instance;
  const pool = tables.getSkinPools().skinRoleID.filter((id) => id !== playersSkin);
  const roles = new Set<number>();
  return [...wanted, ...chance.shuffle(pool)]
    .map((id) => tables.getSkinRoleCfgById(id)!)
    .filter(({ roleID }) => !roles.has(roleID) && roles.add(roleID))
    .slice(0, count);
}
