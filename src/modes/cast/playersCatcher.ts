import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { reportBrokenSkin } from "./reportBrokenSkin.ts";

/** Every newcomer's first one. */
const FIRST = 200102;

/** What the player hunts in: the chosen skin, or the first one when that is gone. */
export function playersCatcher(player: PlayerService): SkinMonsterRow {
  const tables = ConfigMgr.instance;
  const chosen = tables.getSkinMonsterCfgById(player.curMonsterSkin);
  if (chosen && tables.getMonsterCfgById(chosen.monsterID)) return chosen;
  if (chosen) reportBrokenSkin(chosen.id);
  player.curMonsterSkin = FIRST;
  return tables.getSkinMonsterCfgById(FIRST)!;
}
