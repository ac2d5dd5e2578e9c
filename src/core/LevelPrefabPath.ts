import { prefabPaths } from "./prefabPaths.ts";

/** Prefabs of the castle: machines, gate, hiding, the catcher's appearance, opening and closing scenes. */
export const LevelPrefabPath = prefabPaths([
  "bossborn_ani",
  "crystal1",
  "crystal2",
  "crystal3",
  "crystal4",
  "ef_hide_01",
  "ef_hide_02",
  "ef_hide_into_01",
  "start_shot",
  "end_shot",
  "dooref",
  "gate",
]);
