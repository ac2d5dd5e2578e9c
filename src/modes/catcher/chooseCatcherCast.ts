import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { Participants } from "../../world/Participants.ts";
import { describe } from "../cast/describe.ts";
import { drawHiders } from "../cast/drawHiders.ts";
import { drawNames } from "../cast/drawNames.ts";
import { playersCatcher } from "../cast/playersCatcher.ts";
import { supportingCast } from "../cast/supportingCast.ts";

/** Participants of a match in which the player is the catcher. */
export function chooseCatcherCast(player: PlayerService, modeId: number): Participants {
  const { aiRoleNum } = ConfigMgr.instance.getModeCfgById(modeId)!;
  const names = drawNames(aiRoleNum);
  const catcher = playersCatcher(player);
  const roleData = assign(describe.catcher(catcher, 0), { isPlayerRole: true, fakeName: player.getPlayerName() });
  const hiders = drawHiders(aiRoleNum, undefined, AppConfig.SelectBoss ? AppConfig.SelectRole : []);
  const playerDatas = hiders.map((skin, i) => assign(describe.hider(skin, i), { fakeName: names[i] }));
  return { roleData, playerDatas, bossDatas: [roleData], ...supportingCast(catcher, playerDatas.length) };
}
