import { prefabPaths } from "./prefabPaths.ts";

/** Further prefabs that every match loads: effects of catchers, and the camera that looks at one. */
export const ExtraPrefabPath = prefabPaths([
  "r_2001_attack_01", "r_2004_attack_hit", "ef_hider_inv2006", "r_2006_skill", "r_2006_skill_hit", "r_2006_skill_bullet",
  "lookAtBoss",
]);
