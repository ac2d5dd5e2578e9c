/** Effects for all matches, independent of their characters. */
export const EffectName = {
  ClueFail_ef: "ClueFail_ef",
  ClueGlow_ef: "ClueGlow_ef",
  xihun_ef: "xihun_ef",
  ef_role_door_flee: "ef_role_door_flee",
  ef_3d_puppet_ef: "ef_3d_puppet_ef",
  ef_puppet_birth: "ef_puppet_birth",
  ef_puppet_thread: "ef_puppet_thread",
  ef_1000_health: "ef_1000_health",
} as const;
