import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import type { IndexViewUI } from "../../ui/view/IndexViewUI.ts";
import { rewardEntries } from "../rewards/rewardEntries.ts";
import { showRewards } from "../rewards/showRewards.ts";

const SKIN = 100802;

/** Two buttons that the lobby's layout hides: one gives rewards, the other brings first times back. */
export function bindTestButtons(lobby: IndexViewUI): void {
  const player = UserData.instance;
  lobby.regClick(lobby.ceshi, () => {
    player.roleSkins = [];
    const { noviceGuidanceComplete } = ConfigMgr.instance.getGlobalCfg();
    showRewards({ arr: rewardEntries([[SKIN, 1], ...noviceGuidanceComplete.value]) });
  });
  lobby.regClick(lobby.debugResetBtn, () => {
    assign(player, { addCollectAward: 0, addDesktopAward: 0, addshareAward: 0 });
    assign(player, { isBossModeFirst: true, isHideModeFirst: true });
  });
}
