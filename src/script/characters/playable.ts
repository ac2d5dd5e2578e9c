import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { MonsterRow } from "../../core/tables/monster.ts";
import type { RoleRow } from "../../core/tables/role.ts";

/** All that a player can be, by their ids. Helpers, creatures and puppets stand in the same tables. */
export const playable = {
  hiders: (): RoleRow[] => Object.values(ConfigMgr.instance.getRoleCfg()).filter(({ ifBeRole }) => ifBeRole),
  catchers: (): MonsterRow[] => Object.values(ConfigMgr.instance.getMonsterCfg()).filter(({ id }) => String(id).startsWith("20")),
};
