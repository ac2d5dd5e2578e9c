import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { MonsterRow } from "../../core/tables/monster.ts";
import type { RoleRow } from "../../core/tables/role.ts";

/** Playable characters, sorted by id. Their tables also contain helpers, creatures and puppets. */
export const playable = {
  hiders: (): RoleRow[] => Object.values(ConfigMgr.instance.getRoleCfg()).filter(({ ifBeRole }) => ifBeRole),
  catchers: (): MonsterRow[] =>
    Object.values(ConfigMgr.instance.getMonsterCfg()).filter(({ id }) => String(id).startsWith("20")),
};
