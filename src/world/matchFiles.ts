import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EffectPath } from "../core/EffectPath.ts";
import { ExtraPrefabPath } from "../core/ExtraPrefabPath.ts";
import { FootprintPath } from "../core/FootprintPath.ts";
import { LevelPrefabPath } from "../core/LevelPrefabPath.ts";
import type { LoadItem } from "../engine/device/loader.ts";
import type { Participants } from "./Participants.ts";

/** Files that a match needs. */
export function matchFiles(mapId: number, participants: Participants): LoadItem[] {
  const { playerDatas, bossDatas, monsterDatas, callRoBotDatas } = participants;
  const everybody = [...playerDatas, ...bossDatas, ...monsterDatas, ...callRoBotDatas];
  const prefabs = new Set([
    ...everybody.map(({ skinCfg }) => ConfigMgr.instance.getSkinModelUrl(skinCfg.id)),
    ...[EffectPath, LevelPrefabPath, ExtraPrefabPath, FootprintPath].flatMap((paths) => Object.values(paths)),
  ]);
  return [
    ...ConfigMgr.instance.getSceneResArr(mapId),
    ...[...prefabs].map((url): LoadItem => ({ url, type: "prefab" })),
  ];
}
