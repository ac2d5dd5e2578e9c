import { AppConfig } from "../../core/AppConfig.ts";
import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";

/** Skins for computer catchers; one may come twice. */
export function drawCatchers(count: number): SkinMonsterRow[] {
  const tables = ConfigMgr.instance;
  const { SelectBoss, SelectBossId } = AppConfig;
  const pool = SelectBoss && SelectBossId !== -1 ? [SelectBossId] : tables.getSkinPools().skinBossID;
  return Array.from({ length: count }, () => tables.getSkinMonsterCfgById(pool[chance.RandomNum(0, pool.length - 1)])!);
}
