import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { reportBrokenSkin } from "./reportBrokenSkin.ts";

/** Skin of new players. */
const FIRST_SKIN = 200102;

/** The player's catcher: the chosen skin, or the first one if the tables don't have it any more. */
export function playersCatcher(player: PlayerService): SkinMonsterRow {
  const tables = ConfigMgr.instance;
  const chosen = tables.getSkinMonsterCfgById(player.curMonsterSkin);
  if (chosen && tables.getMonsterCfgById(chosen.monsterID)) return chosen;
  if (chosen) reportBrokenSkin(chosen.id);
  player.curMonsterSkin = FIRST_SKIN;
  return tables.getSkinMonsterCfgById(FIRST_SKIN)!;
}
