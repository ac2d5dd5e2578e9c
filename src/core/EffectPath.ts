import { prefabPaths } from "./prefabPaths.ts";

/**
 * Effects, things to pick up and the camera rig. Names by use of a prop or skill: `ef_inv` its use, `ef_buff_inv`
 * its buff, `ef_hider_inv` who carries it, `ef_hiderbuff_inv` that one's buff, `ef_buffend_inv` the buff's end,
 * `ef_hit_inv` the hit.
 */
export const EffectPath = prefabPaths(
  [
    "ClueGlow_ef", "ClueFail_ef", "xihun_ef", "ef_soul_lost", "ef_boss_tow_01", "ef_boss_tow_02", "er_3010_01", "roleCamera",
    "ef_3d_puppet_ef", "ef_puppet_birth", "ef_puppet_thread", "ef_role_door_flee", "doorefs",
    "prop30301", "ef_inv1001", "ef_buff_inv1001", "ef_hider_inv1001", "ef_hit_inv1001",
    "prop30302", "ef_inv1002", "ef_buff_inv1002", "ef_hider_inv1002", "ef_hit_inv1002",
    "prop30303", "ef_inv1003", "ef_hider_inv1003", "ef_buff_inv1003", "ef_hit_inv1003",
    "prop30202", "ef_inv2001", "ef_hider_inv2001",
    "prop30201", "ef_inv2003", "ef_hider_inv2003",
    "prop30204", "ef_inv2005", "ef_hiderbuff_inv2005", "ef_buffend_inv2005",
    "prop30206", "ef_buff_inv2008", "ef_buffend_inv2008", "ef_hider_inv2008", "ef_hit_inv2008",
    "prop30101", "ef_buff_inv3001", "prop30102", "ef_buff_inv3002", "prop30104", "ef_inv3005", "prop30105",
    "prop30203", "ef_buff_inv2004", "prop30205", "prop30207",
    "r_2001_skill", "r_2001_skill_hit", "r_2001_skill_buff", "r_2002_skill_hit", "r_2002_skill",
    "r_2003_skill_hit", "r_2003_skill_bullet", "r_2004_skill", "r_2004_skill_bullet", "r_2004_skill_hit",
    "ef_hider_inv2004", "r_2005_skill_buff", "r_2008_skill", "r_2008_skill_bullet", "r_2008_skill_buff",
    "r_2008_skill_hit",
    "prop30304", "ef_inv1004", "ef_buff_inv1004", "ef_hider_inv1004", "ef_hit_inv1004",
    "ef_1000_health",
    "r_1001_skill", "r_1002_skill", "r_1003_skill", "r_1003_skill_buff", "r_1004_skill", "r_1004_skill_buff",
    "r_1005_skill", "r_1006_skill", "r_1006_skill_buff", "r_1006_skill_hit", "r_1007_skill", "r_1009_skill",
    "r_1009_skill_buff", "r_1010_skill", "r_1010_skill_buff", "r_1011_skill", "r_1011_skill_buff", "r_1012_skill",
    "r_1012_skill_hit", "r_1013_skill", "r_1013_skill_hit", "r_1014_skill", "r_1014_skill_buff", "r_1015_skill",
  ],
  { xihun_ef: "ef_boss_xihun", prop30204: "i_2005", prop30104: "i_3003", prop30203: "i_3010", prop30304: "i_1004" },
);
