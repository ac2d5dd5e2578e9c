import { AppConfig } from "../../core/AppConfig.ts";
import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import { assign } from "../../engine/base/assign.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { Participants } from "../../world/Participants.ts";
import { describe } from "../cast/describe.ts";
import { drawHiders } from "../cast/drawHiders.ts";
import { drawNames } from "../cast/drawNames.ts";
import { playersSkin } from "../cast/playersSkin.ts";
import { supportingCast } from "../cast/supportingCast.ts";

/** Random skins for computer catchers. They may be equal. */
function drawCatchers(count: number): SkinMonsterRow[] {
  const tables = ConfigMgr.instance;
  const { SelectBoss, SelectBossId } = AppConfig;
  const pool = SelectBoss && SelectBossId !== -1 ? [SelectBossId] : tables.getSkinPools().skinBossID;
  return Array.from({ length: count }, () => tables.getSkinMonsterCfgById(pool[chance.RandomNum(0, pool.length - 1)])!);
}

/** Participants of a match in which the player hides. */
export function chooseNormalCast(player: PlayerService, modeId: number): Participants {
  const { aiRoleNum, aiBossNum } = ConfigMgr.instance.getModeCfgById(modeId)!;
  const names = drawNames(aiRoleNum + aiBossNum);
  const own = playersSkin(player);
  const roleData = assign(describe.hider(own, 0), { isPlayerRole: true, fakeName: player.getPlayerName() });
  const hiders = drawHiders(aiRoleNum, own.id).map((skin, i) => describe.hider(skin, i + 1));
  const catchers = drawCatchers(aiBossNum);
  const bossDatas = catchers.map((skin, i) => describe.catcher(skin, i));
  for (const info of [...hiders, ...bossDatas]) info.fakeName = names.pop() ?? null;
  const playerDatas = [roleData, ...hiders];
  return { roleData, playerDatas, bossDatas, ...supportingCast(catchers[0], playerDatas.length) };
}
