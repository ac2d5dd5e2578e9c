import { UserData } from "../../account/UserData.ts";
import { inTheDark } from "../../core/inTheDark.ts";
import { type ScreenEntry, ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { UIManager } from "../../core/UIManager.ts";
import { playBackSound } from "../buttons/playBackSound.ts";

async function change(from: ScreenEntry, to: ScreenEntry): Promise<void> {
  await inTheDark(
    () => {
      UIManager.closeUI(from);
      UIManager.openUI(to);
      if (to === ScreenTable.MatchView) UIManager.closeUI(ScreenTable.IndexView);
    },
    { light: [200, 300] },
  );
}

/** Ways to leave a selection screen. */
export const leaveChoice = {
  back(screen: ScreenEntry): Promise<void> {
    playBackSound();
    return change(screen, ScreenTable.SelMapView);
  },

  /** Stores the skin and its trial reward for the results. */
  toMatch(screen: ScreenEntry, skin: SkinRow): Promise<void> {
    SoundMgr.instance.playSoundByName("promptEnter");
    const player = UserData.instance;
    player.setNowSP(skin);
    player.NowTryID = skin.id;
    player.NowTryOutRewardNum = skin.adTryOutRewardNum;
    return change(screen, ScreenTable.MatchView);
  },
};
