import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { fetchPicturesOf } from "../../core/fetchPicturesOf.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { type FileType, loader } from "../../engine/device/loader.ts";
import { cg01_aniUI } from "../../ui/ani/cg01_aniUI.ts";
import { cg02_aniUI } from "../../ui/ani/cg02_aniUI.ts";
import { FinishViewUI } from "../../ui/view/FinishViewUI.ts";
import { RankGetRewardViewUI } from "../../ui/view/RankGetRewardViewUI.ts";
import { fetchPlace } from "../../world/openPlace.ts";

/** Whatever is asked for directly comes before all this. */
const Order = { chosenNext: 5, sounds: 6, nextMatches: 7 } as const;

const fetch = (type: FileType, urls: readonly string[], priority: number) =>
  void loader.load(urls.map((url) => ({ url, type, priority })));

/**
 * While the player looks at the characters, all comes that the match can begin without: first those whom he may look
 * at next, then the match's sounds, then whom later matches may bring, and the pictures of the screens that follow.
 */
export function fetchWhileChoosing(side: "hiders" | "catchers"): void {
  const tables = ConfigMgr.instance;
  const { skinRoleID, skinBossID } = tables.getAiManagementCfgById(1)!;
  const creatures = skinBossID.flatMap((id) => tables.getSkinMonsterCfgById(id)?.monsterSummonSkin ?? []);
  const models = (skins: readonly number[]) => skins.map((id) => tables.getSkinModelUrl(id));
  const [hiders, catchers] = [models(skinRoleID), models([...skinBossID, ...creatures])];
  fetch("prefab", side === "hiders" ? hiders : catchers, Order.chosenNext);
  fetch("sound", tables.getSoundUrls("soundsP2", false), Order.sounds);
  fetch("prefab", side === "hiders" ? catchers : hiders, Order.nextMatches);
  void fetchPlace(ScreenTable.MatchView);
  void fetchPicturesOf(cg01_aniUI, cg02_aniUI, FinishViewUI, RankGetRewardViewUI);
}
