import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { fetchPicture } from "../../core/fetchPicture.ts";
import { fetchPicturesOf } from "../../core/fetchPicturesOf.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { type FileType, loader } from "../../engine/device/loader.ts";
import { cg01_aniUI } from "../../ui/ani/cg01_aniUI.ts";
import { cg02_aniUI } from "../../ui/ani/cg02_aniUI.ts";
import { FinishViewUI } from "../../ui/view/FinishViewUI.ts";
import { RankGetRewardViewUI } from "../../ui/view/RankGetRewardViewUI.ts";
import { fetchPlace } from "../../world/openPlace.ts";

/** Whatever is asked for directly comes before all this. */
const Order = { heads: 5, sounds: 6, later: 7 } as const;

const fetch = (type: FileType, urls: readonly string[], priority: number) =>
  void loader.load(urls.map((url) => ({ url, type, priority })));

function models(side: "hiders" | "catchers"): string[] {
  const tables = ConfigMgr.instance;
  const { skinRoleID, skinBossID } = tables.getAiManagementCfgById(1)!;
  const creatures = skinBossID.flatMap((id) => tables.getSkinMonsterCfgById(id)?.monsterSummonSkin ?? []);
  return (side === "hiders" ? skinRoleID : [...skinBossID, ...creatures]).map((id) => tables.getSkinModelUrl(id));
}

/** What comes in the background, so that nobody waits for it. */
export const fetchAhead = {
  /** The castle is the largest file of a match; with it come the pictures of the screen that waits for it. */
  castle(mapId: number): void {
    void loader.load(ConfigMgr.instance.getSceneResArr(mapId));
    void fetchPlace(ScreenTable.ResLoadView);
  },

  /** While the player chooses: whom he may look at next, the match's sounds, and the pictures of the screens that follow. */
  whileChoosing(side: "hiders" | "catchers"): void {
    fetch("prefab", models(side), Order.heads);
    fetch("sound", ConfigMgr.instance.getSoundUrls("soundsP2", false), Order.sounds);
    void fetchPlace(ScreenTable.MatchView);
    void fetchPicturesOf(cg01_aniUI, cg02_aniUI, FinishViewUI, RankGetRewardViewUI);
  },

  /** After a match: whatever the next ones may bring, so that they need no network. */
  forNextMatches(): void {
    const tables = ConfigMgr.instance;
    fetch("prefab", [...models("catchers"), ...models("hiders")], Order.later);
    fetch("sound", tables.getSoundUrls("sound", false), Order.later);
    for (const screen of [ScreenTable.SelRoleView, ScreenTable.SelMonsterView]) void fetchPlace(screen);
    for (const catcher of tables.getAiManagementCfgById(1)!.skinBossID) void fetchPicture(tables.getSkinMatchingIconUrl(catcher));
  },
};
