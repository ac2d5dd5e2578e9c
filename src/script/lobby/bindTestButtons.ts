/*
 * Changes the shared `UserData` directly, so a click takes effect on the running player.
 */
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import type { IndexViewUI } from "../../ui/view/IndexViewUI.ts";
import { rewardEntries } from "../rewards/rewardEntries.ts";
import { showRewards } from "../rewards/showRewards.ts";

const TEST_SKIN = 100802;

/** Binds two hidden debug buttons of the lobby: one grants rewards, the other resets the tutorials. */
export function bindTestButtons(lobby: IndexViewUI): void {
  const player = UserData.instance;
  lobby.regClick(lobby.ceshi, () => {
    // Without owned skins, the test skin is granted as a new one instead of being exchanged for
    // its price in gold.
    player.roleSkins = [];
    const { noviceGuidanceComplete } = ConfigMgr.instance.getGlobalCfg();
    showRewards({ arr: rewardEntries([[TEST_SKIN, 1], ...noviceGuidanceComplete.value]) });
  });
  lobby.regClick(lobby.debugResetBtn, () => {
    assign(player, { addCollectAward: 0, addDesktopAward: 0, addshareAward: 0 });
    // Marks both modes as not yet played, so their first-time state applies again.
    assign(player, { isBossModeFirst: true, isHideModeFirst: true });
  });
}
