import { prefabPaths } from "./prefabPaths.ts";

/** Further prefabs that every match loads: effects of catchers, and the camera that looks at one. */
export const ExtraPrefabPath = prefabPaths([
  "r_2001_attack_01", "r_2001_attack_hit", "r_2002_attack_01", "r_2002_attack_hit", "r_2003_attack_01", "r_2003_attack_hit",
  "r_2004_attack_bullet", "r_2004_attack_hit", "r_2005_attack_01", "r_2005_attack_hit", "r_2008_attack_01", "r_2008_attack_hit",
  "r_3001_attack_01", "r_3001_attack_hit",
  "r_3002_attack_01", "r_3003_attack_01", "r_3004_attack_01", "r_3005_attack_01", "r_3008_attack_01", "r_4000_attack_01", "r_4000_attack_hit",
  "ef_hider_inv2006", "r_2006_skill", "r_2006_skill_hit", "r_2006_skill_bullet", "lookAtBoss",
]);
