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

  // Messages in a match: a `PlayerBehaviorMsg`, the same, nothing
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
  /** The entity whose health or state changed. */
  "UpdateHeadIcon",
  /** Two names: the buff that prevails, the one that gives way. */
  "BuffTips",
  /** Whether the stealth potion works. */
  "HasBuff30105",
  "MOVESOUND_END",

  // The course of a match
  /** Whether the player won. */
  "GAME_END",
  /** A minion's life time starts to run. */
  "START_TIMES",
  /** The match is over: widgets clean up. */
  "removeThis",
  "GuideProp",

  // Screens
  "ROLE_SKIN_PANEL_ON_SELECT",
  "ROLE_PANEL_ON_SELECT",
  "REFRESH_PANEL_ITEMS",
  "RED_POINT_REFRESH",
  "SOUND_MGR_PLAY_BTN_CLICK",
  /** The text of a floating tip. */
  "UI_SHOW_TIPS",
  /** The player came back to the game, on the Quellin channel. */
  "BACK_TO_FRONT",

  // Lines drawn for debugging
  "DEBUG_DRAW_LINE",
  "DEBUG_ONE_DRAW_LINE",
  "DEBUG_DRAW_LINE_BYPOINT",
] as const;

export type EventName = (typeof names)[number];

/** Names on the global event bus. */
export const EventName = Object.fromEntries(names.map((name) => [name, name])) as { readonly [K in EventName]: K };
