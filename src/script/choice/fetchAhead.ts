import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { fetchPicture } from "../../core/fetchPicture.ts";
import { fetchPicturesOf } from "../../core/fetchPicturesOf.ts";
import { Music } from "../../core/Music.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { type FileType, loader } from "../../engine/device/loader.ts";
import { cg01_aniUI } from "../../ui/ani/cg01_aniUI.ts";
import { cg02_aniUI } from "../../ui/ani/cg02_aniUI.ts";
import { cg04_aniUI } from "../../ui/ani/cg04_aniUI.ts";
import { FinishViewUI } from "../../ui/view/FinishViewUI.ts";
import { RankGetRewardViewUI } from "../../ui/view/RankGetRewardViewUI.ts";
import { skinUrl } from "../../framework/entity/skinUrl.ts";
import type { Participants } from "../../world/Participants.ts";
import { fetchPlace } from "../../world/openPlace.ts";

/** Whatever is asked for directly comes before all this. */
const Order = { heads: 5, sounds: 6, later: 7 } as const;

/** Of hiders who have become puppets. */
const deadLooks = (files: readonly string[]) => fetch("texture", files.map(skinUrl), Order.later);

const fetch = (type: FileType, urls: readonly string[], priority: number) => loader.load(urls.map((url) => ({ url, type, priority })));

function models(side: "hiders" | "catchers"): string[] {
  const tables = ConfigMgr.instance;
  const { skinRoleID, skinBossID } = tables.getSkinPools();
  const creatures = skinBossID.flatMap((id) => tables.getSkinMonsterCfgById(id)?.monsterSummonSkin ?? []);
  return (side === "hiders" ? skinRoleID : [...skinBossID, ...creatures]).map((id) => tables.getSkinModelUrl(id));
}

/** Sounds of a match that everybody may hear, and those that only these characters make. */
function matchSounds(characters: readonly number[] = []): string[] {
  const owner = (url: string) => /R(\d{4})/.exec(url)?.[1];
  return ConfigMgr.instance.getSoundUrls("soundsP2", false).filter((url) => !owner(url) || characters.includes(Number(owner(url))));
}

/** What comes in the background, so that nobody waits for it. */
export const fetchAhead = {
  /** The castle is the largest file of a match; with it come the pictures of the screen that waits for it. */
  castle(mapId: number): void {
    void loader.load(ConfigMgr.instance.getSceneResArr(mapId));
    void fetchPlace(ScreenTable.ResLoadView);
  },

  /** While the player chooses: whom he may look at next, every match's sounds, and the pictures of the screens that follow. */
  whileChoosing(side: "hiders" | "catchers"): void {
    void fetch("prefab", models(side), Order.heads);
    void fetch("sound", matchSounds(), Order.sounds);
    void fetchPlace(ScreenTable.MatchView);
    void fetchPicturesOf(cg01_aniUI, cg02_aniUI, cg04_aniUI, FinishViewUI, RankGetRewardViewUI);
  },

  /** Once all have chosen: what will be heard of them, their heads, the match's screen, and the look of those who become puppets. Ends when all that is there. */
  async match({ roleData, playerDatas, bossDatas, monsterDatas }: Participants): Promise<void> {
    const hunts = bossDatas.includes(roleData);
    SoundMgr.instance.readyBGM(hunts ? Music.Hunt : Music.Hide);
    const everybody = [...playerDatas, ...bossDatas, ...monsterDatas];
    const sounds = fetch("sound", matchSounds(everybody.map(({ cfg }) => cfg.id)), Order.sounds);
    // Readying a long piece holds everything up for a moment. Nothing moves yet.
    if (!hunts) void sounds.then(() => SoundMgr.instance.readyBGM(Music.Chase));
    const dead = deadLooks(playerDatas.map(({ zombieTexture }) => zombieTexture));
    await Promise.all([sounds, dead, fetchPlace(ScreenTable.GameView), ...everybody.map(({ headIconUrl }) => fetchPicture(headIconUrl))]);
  },

  /** After a match: whatever the next ones may bring, so that they need no network. */
  forNextMatches(): void {
    const tables = ConfigMgr.instance;
    void fetch("prefab", [...models("catchers"), ...models("hiders")], Order.later);
    void deadLooks(tables.getSkinPools().skinRoleID.map((id) => tables.getSkinRoleCfgById(id)!.zombieTexture));
    void fetch("sound", [...tables.getSoundUrls("sound", false), ...tables.getSoundUrls("soundsP2", false)], Order.later);
    for (const screen of [ScreenTable.SelRoleView, ScreenTable.SelMonsterView]) void fetchPlace(screen);
    for (const catcher of tables.getSkinPools().skinBossID) void fetchPicture(tables.getSkinMatchingIconUrl(catcher));
  },
};
