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

/** Loader priorities, all lower than those of direct requests. */
const Order = { heads: 5, sounds: 6, later: 7 } as const;

/** Textures of puppets. */
const deadLooks = (files: readonly string[]) => fetch("texture", files.map(skinUrl), Order.later);

const fetch = (type: FileType, urls: readonly string[], priority: number) =>
  loader.load(urls.map((url) => ({ url, type, priority })));

function models(side: "hiders" | "catchers"): string[] {
  const tables = ConfigMgr.instance;
  const { skinRoleID, skinBossID } = tables.getSkinPools();
  const creatures = skinBossID.flatMap((id) => tables.getSkinMonsterCfgById(id)?.monsterSummonSkin ?? []);
  return (side === "hiders" ? skinRoleID : [...skinBossID, ...creatures]).map((id) => tables.getSkinModelUrl(id));
}

/** Sounds of a match: common ones, and those of the given characters. */
function matchSounds(characters: readonly number[] = []): string[] {
  const owner = (url: string) => /R(\d{4})/.exec(url)?.[1];
  return ConfigMgr.instance
    .getSoundUrls("soundsP2", false)
    .filter((url) => !owner(url) || characters.includes(Number(owner(url))));
}

/** Preloads files in the background. */
export const fetchAhead = {
  /** The castle, and the pictures of its loading screen. */
  castle(mapId: number): void {
    void loader.load(ConfigMgr.instance.getSceneResArr(mapId));
    void fetchPlace(ScreenTable.ResLoadView);
  },

  /** During the choice of a character: models of the others, common sounds, and pictures of the next screens. */
  whileChoosing(side: "hiders" | "catchers"): void {
    void fetch("prefab", models(side), Order.heads);
    void fetch("sound", matchSounds(), Order.sounds);
    void fetchPlace(ScreenTable.MatchView);
    void fetchPicturesOf(cg01_aniUI, cg02_aniUI, cg04_aniUI, FinishViewUI, RankGetRewardViewUI);
  },

  /** For a match with known participants: sounds, head icons, match screen and puppet textures. Resolves when all are loaded. */
  async match({ roleData, playerDatas, bossDatas, monsterDatas }: Participants): Promise<void> {
    const hunts = bossDatas.includes(roleData);
    SoundMgr.instance.readyBGM(hunts ? Music.Hunt : Music.Hide);
    const everybody = [...playerDatas, ...bossDatas, ...monsterDatas];
    const sounds = fetch("sound", matchSounds(everybody.map(({ cfg }) => cfg.id)), Order.sounds);
    // Decoding music blocks for a moment, which nobody notices here.
    if (!hunts) void sounds.then(() => SoundMgr.instance.readyBGM(Music.Chase));
    const dead = deadLooks(playerDatas.map(({ zombieTexture }) => zombieTexture));
    await Promise.all([
      sounds,
      dead,
      fetchPlace(ScreenTable.GameView),
      ...everybody.map(({ headIconUrl }) => fetchPicture(headIconUrl)),
    ]);
  },

  /** After a match: files of all possible participants, so that the next matches need no network. */
  forNextMatches(): void {
    const tables = ConfigMgr.instance;
    void fetch("prefab", [...models("catchers"), ...models("hiders")], Order.later);
    void deadLooks(tables.getSkinPools().skinRoleID.map((id) => tables.getSkinRoleCfgById(id)!.zombieTexture));
    void fetch(
      "sound",
      [...tables.getSoundUrls("sound", false), ...tables.getSoundUrls("soundsP2", false)],
      Order.later,
    );
    for (const screen of [ScreenTable.SelRoleView, ScreenTable.SelMonsterView]) void fetchPlace(screen);
    for (const catcher of tables.getSkinPools().skinBossID) void fetchPicture(tables.getSkinMatchingIconUrl(catcher));
  },
};
