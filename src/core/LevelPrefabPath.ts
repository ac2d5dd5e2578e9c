import { prefabPaths } from "./prefabPaths.ts";

/** What stands and happens in the castle: the catcher's birth, machines, hiding, opening and closing shots, the gate. */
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
