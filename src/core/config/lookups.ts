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

/** Fields of a scene with the names of further prefabs. */
const SCENE_PREFABS = ["hidePrefabKey", "propBoxPointKey", "sceneLight"] as const;

/** Lookups that need more than a single row. */
export const lookups = {
  getSkinCfgById(id: Id): SkinRow | undefined {
    return skinRole(id) ?? skinMonster(id);
  },

  /** Skins for computer players: the only row of their table. */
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

  /** Random names for computer players. Names may repeat. */
  getRandomNicknameArr(count: number): string[] {
    const names = nicknames().map((entry) => entry.nickname);
    return Array.from({ length: Math.max(0, count) }, () => names[chance.RandomNum(1, names.length) - 1] ?? "");
  },

  /** Icon of the rank for a score. On a border it is the lower rank. */
  getMasteryIconbyNum(score: number): string {
    const ranks = masteries();
    const reached = ranks.find(({ scoreSection: [low, high] }) => low <= Math.max(0, score) && score <= high);
    if (reached) return reached.leveIcon;
    const top = ranks.at(-1);
    return top && score > top.scoreSection[1] ? top.leveIcon : "";
  },

  /** Points of a map by their key, which the scene's row names. */
  getSceneInfoCfgByKey<Key extends keyof ScenesInfo>(key: Key): ScenesInfo[Key] {
    return tableStore.getMap(CfgPath.scenesInfo)![key];
  },

  /** All files needed to build a map. */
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

  /** Files of a sound folder: those for preloading, or all. */
  getSoundUrls(soundPath: string, onlyFirst = true): string[] {
    const wanted = sounds().filter((sound) => sound.soundPath === soundPath && (sound.isLoad || !onlyFirst));
    return wanted.flatMap((sound) => sound.value).map((file) => soundAddress(soundPath, file));
  },
};
