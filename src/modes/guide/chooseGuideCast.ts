import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { Participants } from "../../world/Participants.ts";
import { describe } from "../cast/describe.ts";
import { playersSkin } from "../cast/playersSkin.ts";
import { supportingCast } from "../cast/supportingCast.ts";

/** Skin of the catcher. */
const CATCHER_SKIN = 200102;

/** Participants of the guided match: the player and one catcher. */
export function chooseGuideCast(player: PlayerService): Participants {
  const catcher = ConfigMgr.instance.getSkinMonsterCfgById(CATCHER_SKIN)!;
  const roleData = assign(describe.hider(playersSkin(player), 0), { isPlayerRole: true });
  const { callRoBotDatas } = supportingCast(catcher, 1);
  return {
    roleData,
    playerDatas: [roleData],
    bossDatas: [describe.catcher(catcher, 0)],
    monsterDatas: [],
    callRoBotDatas,
  };
}
