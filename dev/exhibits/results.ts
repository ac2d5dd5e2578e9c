/*
 * Opens the results page for four outcomes, with invented statistics. `show` prepares the save,
 * sets up the shared `GameMgr` for the kind of match, and loads the models. Only then do `hunter`
 * and `hiders` read the cast from `GameMgr` to build a result. `settleMatch` gets this result
 * together with the player's data and `grantRewards`, and what it returns is the page's opening
 * data.
 */
import { grantRewards } from "../../src/account/grantRewards.ts";
import { UserData } from "../../src/account/UserData.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Folder } from "../../src/core/Folder.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { loader } from "../../src/engine/device/loader.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import type { BossResult, PlayerResult } from "../../src/modes/result/MatchResult.ts";
import { settleMatch } from "../../src/modes/result/settleMatch.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import type { Exhibit } from "./Exhibit.ts";
import { openSave } from "./openSave.ts";

/** Statistics of four hiders, the player first. */
const HIDER_STATS = [
  { crystalNum: 3, rescueNum: 2, contain: 4, pinMonsterTime: 60_000, Strike: 120, collapseNum: 1 },
  { crystalNum: 2, rescueNum: 0, contain: 9, pinMonsterTime: 90_000, Strike: 0, collapseNum: 2 },
  { crystalNum: 5, rescueNum: 1, contain: 0, pinMonsterTime: 8000, Strike: 40, collapseNum: 0 },
  { crystalNum: 0, rescueNum: 0, contain: 0, pinMonsterTime: 4000, Strike: 0, collapseNum: 3 },
];

/**
 * The fields that hiders and the catcher have in common; `hiders` and `hunter` each add their own
 * to them.
 */
const namesOf = (info: PlayerIconInfo) => ({ roleName: info.cfg.name, userName: info.getName(), lihuiImage: "" });

/** `escaped`: number of hiders that escaped. */
const hiders = (escaped: number): PlayerResult[] =>
  GameMgr.instance.cast.playerDatas.map((info, i) => {
    // The first `escaped` hiders in the cast's order get away and the others die. With 3, indexes
    // 0 to 2 escape, the player among them, and index 3 dies; with 0, nobody escapes.
    const isClear = i < escaped;
    return {
      ...namesOf(info),
      roleImage: info.headIconUrl,
      isBeRole: true,
      isClear,
      isDead: !isClear,
      isUp: false,
      Cure: 0,
      ...HIDER_STATS[i],
    };
  });

/** `success`: 0 to 1. */
const hunter = (success: number): BossResult => {
  const [info] = GameMgr.instance.cast.bossDatas;
  // Scales the best possible figure and rounds it. With a success of 0.3, 4 becomes 1, 12 becomes
  // 4, 6 becomes 2, 3 becomes 1 and 900 becomes 270; with 1 the figures stay as they are.
  const count = (most: number) => Math.round(most * success);
  return {
    ...namesOf(info),
    roleImage: info.CountIconUrl,
    soulSuck: count(4),
    hitCount: count(12),
    knockout: count(6),
    breakNum: count(3),
    monsterCampTotalDamage: count(900),
  };
};

async function show(kind: PatternType, isWin: boolean): Promise<() => void> {
  await openSave();
  const game = GameMgr.instance;
  game.changePattern(kind);
  game.initRoleMsg();
  // Read after `initRoleMsg`, as `roleData` is taken for granted here.
  const models = [game.roleData!, game.cast.bossDatas[0]].map(({ skinCfg }) =>
    ConfigMgr.instance.getSkinModelUrl(skinCfg.id),
  );
  // Both clip prefabs are loaded whichever side the player is on, and the page opens only when
  // everything has arrived.
  await loader.load(
    [...models, `${Folder.prefabs}clips_hider.lh`, `${Folder.prefabs}clips_monster.lh`].map((url) => ({
      url,
      type: "prefab",
    })),
  );
  const isBossMode = kind === PatternType.CatcherIII;
  // `isWin` is seen from the player's side, so it has to be turned round when the player is the
  // catcher. A win in `Normal` gives `true !== false`, so the hiders have won: three escape and
  // the catcher's success is 0.3. A win in `CatcherIII` gives `true !== true`, so they have lost:
  // none escapes and the success is 1.
  const haveHidersWon = isWin !== isBossMode;
  const result = {
    isBossMode,
    isWin,
    bossInfo: hunter(haveHidersWon ? 0.3 : 1),
    playerArray: hiders(haveHidersWon ? 3 : 0),
    rewardNum: 0,
  };
  UIManager.openUI(ScreenTable.FinishView, settleMatch({ player: UserData.instance, grant: grantRewards }, result));
  return () => UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
}

/** The results page after victories and defeats of both sides. */
export const results: Exhibit[] = [
  { name: "results/escaped", show: () => show(PatternType.Normal, true) },
  { name: "results/kept", show: () => show(PatternType.Normal, false) },
  { name: "results/hunted", show: () => show(PatternType.CatcherIII, true) },
  { name: "results/outrun", show: () => show(PatternType.CatcherIII, false) },
];
