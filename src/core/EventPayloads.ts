import type { LineSprite3D } from "../engine/space/LineSprite3D.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import type { PlayerBehaviorMsg } from "../framework/records/PlayerBehaviorMsg.ts";
import type { TargetSlotState } from "../framework/records/TargetSlotState.ts";
import type { CharacterRow } from "./tables/CharacterRow.ts";
import type { SkinRow } from "./tables/SkinRow.ts";

/** Arguments of the global events. */
export interface EventPayloads {
  // The player's goods and save
  RefreshDiamond: [];
  RefreshGold: [];
  RefreshJetton: [];
  RefreshPass: [];
  PassReduced: [];
  RewardStateChanged: [];
  UPDATAVIP: [];
  AmendName: [];
  TASK_EVENT_VIDEO: [];

  // The server
  SAVE_LOADED: [];
  SAVE_MODULE_CACHE: [module: string];
  MODULES_FETCHED: [];
  CACHE_SAVE_FAILED: [modules: readonly string[]];
  LOGIN_FALLBACK: [];
  RELOGIN_DONE: [];

  // Messages in a match
  UpdatePlayerBehaviorMsg: [message: PlayerBehaviorMsg];
  RemovePlayerBehaviorMsg: [message: PlayerBehaviorMsg];
  RemoveAllMsg: [];

  // What happens to characters
  FOCUS_BACK_CHECK_CONTROL: [];
  HideSuc: [];
  RoleExHideSuc: [];
  TIME_OFF_BYHIDE: [];
  AddRockControl: [];
  MainRoleBeAbsorb: [];
  RoleBecomePuppet: [entity: GameEntity];
  RoleDead: [entity: GameEntity];
  RoleFallDown: [entity: GameEntity];
  RoleTreatSuc: [entity: GameEntity];
  CHECK_PLAYER_CAMP_STATE: [];
  CallSuc: [];
  BossHit: [];
  BossControl: [];
  CONTROL_MACHINE: [entity: GameEntity, machine: TargetSlotState<MachineObject>];
  PickPropSuc: [];
  /** Health or state of a character has changed. */
  UpdateHeadIcon: [entity: GameEntity];
  /** Names of the buff that takes effect and of the one that is blocked or removed. */
  BuffTips: [winner: string, loser: string];
  /** Whether the stealth potion is active. */
  HasBuff30105: [works: boolean];
  MOVESOUND_END: [];

  // The course of a match
  GAME_END: [won: boolean];
  /** A minion's lifetime has started. */
  START_TIMES: [];
  /** The match has ended: widgets clean up. */
  removeThis: [];
  GuideProp: [];

  // Screens
  ROLE_SKIN_PANEL_ON_SELECT: [skin: SkinRow];
  ROLE_PANEL_ON_SELECT: [character: CharacterRow];
  REFRESH_PANEL_ITEMS: [];
  RED_POINT_REFRESH: [];
  SOUND_MGR_PLAY_BTN_CLICK: [];
  UI_SHOW_TIPS: [text: string];
  /** The player has returned to the game, on the Quellin channel. */
  BACK_TO_FRONT: [];
  /** The game was hidden. The page may be closed next. */
  GO_AWAY: [];

  // Lines drawn for debugging
  DEBUG_DRAW_LINE: [from: Vector3, direction: Vector3, colour: string, length?: number];
  DEBUG_ONE_DRAW_LINE: [from: Vector3, direction: Vector3, colour: string, length?: number, clear?: boolean];
  DEBUG_DRAW_LINE_BYPOINT: [line: LineSprite3D, from: Vector3, to: Vector3, colour: string, clear?: boolean];
}
