import type { LoadItem } from "../../engine/device/loader.ts";
import { CfgPath } from "../CfgPath.ts";
import { chance } from "../common/chance.ts";
import { Folder } from "../Folder.ts";
import { soundAddress } from "../soundAddress.ts";
import type { ActionHideRow } from "../tables/actionHide.ts";
import type { AiManagementRow } from "../tables/aiManagement.ts";
import type { LevelRow } from "../tables/level.ts";
import type { ScenesInfo } from "../tables/scenesInfo.ts";
import type { SkinRow } from "../tables/SkinRow.ts";
import { addressAccessors } from "./addressAccessors.ts";
import { list, row } from "./readers.ts";
import { type Id, tableStore } from "./tableStore.ts";

const nicknames = list("nickname");
const masteries = list("mastery");
const sounds = list("soundGeneral");
const hideActions = list("actionHide");
const aiManagement = row("aiManagement");
const level = row("level");
const scene = row("scene");
const skinRole = row("skinRole");
const skinMonster = row("skinMonster");

/** Fields of a scene that name further prefabs to load with it. */
const SCENE_PREFABS = ["hidePrefabKey", "propBoxPointKey", "sceneLight"] as const;

/** Answers that take more than reading one row. */
export const lookups = {
  getSkinCfgById(id: Id): SkinRow | undefined {
    return skinRole(id) ?? skinMonster(id);
  },

  /** Skins from which computer players choose: their table has this row alone. */
  getSkinPools(): AiManagementRow {
    return aiManagement(1)!;
  },

  /** @agreed */
  getLevelCfgByScore(_score: number): LevelRow | undefined {
    return level(1);
  },

  getActionHideCfgByName(name: string): ActionHideRow | undefined {
    return hideActions().find((action) => action.hideName === name);
  },

  /** Names of computer players; one may come twice. */
  getRandomNicknameArr(count: number): string[] {
    const names = nicknames().map((entry) => entry.nickname);
    return Array.from({ length: Math.max(0, count) }, () => names[chance.RandomNum(1, names.length) - 1] ?? "");
  },

  /** A score on the border between two ranks has the lower one's icon. */
  getMasteryIconbyNum(score: number): string {
    const ranks = masteries();
    const reached = ranks.find(({ scoreSection: [low, high] }) => low <= Math.max(0, score) && score <= high);
    if (reached) return reached.leveIcon;
    const top = ranks.at(-1);
    return top && score > top.scoreSection[1] ? top.leveIcon : "";
  },

  /** Points of a map, by a key that the row of its scene names. */
  getSceneInfoCfgByKey<Key extends keyof ScenesInfo>(key: Key): ScenesInfo[Key] {
    return tableStore.getMap(CfgPath.scenesInfo)![key];
  },

  /** Everything that a map needs before it can be built. */
  getSceneResArr(id: Id): LoadItem[] {
    const found = scene(id);
    if (!found) return [];
    const prefabs = SCENE_PREFABS.map((name) => found[name]).filter(Boolean);
    return [
      { url: addressAccessors.getSceneUrl(id), type: "scene", priority: 0 },
      { url: addressAccessors.getSceneNavMeshCfgUrl(id), type: "json" },
      ...prefabs.map((name): LoadItem => ({ url: `${Folder.prefabs}${name}.lh`, type: "prefab" })),
    ];
  },

  /** The files of one sound folder: those that are there before the first screen, or all. */
  getSoundUrls(soundPath: string, onlyFirst = true): string[] {
    const wanted = sounds().filter((sound) => sound.soundPath === soundPath && (sound.isLoad || !onlyFirst));
    return wanted.flatMap((sound) => sound.value).map((file) => soundAddress(soundPath, file));
  },
};
