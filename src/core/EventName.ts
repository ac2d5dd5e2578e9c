const names = [
  // The player's goods and save
  "RefreshDiamond",
  "RefreshGold",
  "RefreshJetton",
  "RefreshPass",
  "PassReduced",
  "RewardStateChanged",
  "UPDATAVIP",
  "AmendName",
  "TASK_EVENT_VIDEO",

  // Messages in a match
  "UpdatePlayerBehaviorMsg",
  "RemovePlayerBehaviorMsg",
  "RemoveAllMsg",

  // What happens to characters
  "FOCUS_BACK_CHECK_CONTROL",
  "HideSuc",
  "RoleExHideSuc",
  "TIME_OFF_BYHIDE",
  "AddRockControl",
  "MainRoleBeAbsorb",
  "RoleBecomePuppet",
  "RoleDead",
  "RoleFallDown",
  "RoleTreatSuc",
  "CHECK_PLAYER_CAMP_STATE",
  "CallSuc",
  "BossHit",
  "BossControl",
  "CONTROL_MACHINE",
  "PickPropSuc",
  "UpdateHeadIcon",
  "BuffTips",
  "HasBuff30105",
  "MOVESOUND_END",

  // The course of a match
  "GAME_END",
  "START_TIMES",
  "removeThis",
  "GuideProp",

  // Screens
  "ROLE_SKIN_PANEL_ON_SELECT",
  "ROLE_PANEL_ON_SELECT",
  "REFRESH_PANEL_ITEMS",
  "RED_POINT_REFRESH",
  "SOUND_MGR_PLAY_BTN_CLICK",
  "UI_SHOW_TIPS",
  "BACK_TO_FRONT",
  "GO_AWAY",

  // Lines drawn for debugging
  "DEBUG_DRAW_LINE",
  "DEBUG_ONE_DRAW_LINE",
  "DEBUG_DRAW_LINE_BYPOINT",
] as const;

export type EventName = (typeof names)[number];

/** Names of global events. `EventPayloads` describes them. */
export const EventName = Object.fromEntries(names.map((name) => [name, name])) as { readonly [K in EventName]: K };
