import type { LineSprite3D } from "../engine/space/LineSprite3D.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import type { PlayerBehaviorMsg } from "../framework/records/PlayerBehaviorMsg.ts";
import type { TargetSlotState } from "../framework/records/TargetSlotState.ts";
import type { CharacterRow } from "./tables/CharacterRow.ts";
import type { SkinRow } from "./tables/SkinRow.ts";

/** What the events of the global bus carry: what their listeners get as arguments. */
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
  /** Its health or state changed. */
  UpdateHeadIcon: [entity: GameEntity];
  /** Names of the buff that prevails, and of the one that gives way. */
  BuffTips: [winner: string, loser: string];
  /** Whether the stealth potion works. */
  HasBuff30105: [works: boolean];
  MOVESOUND_END: [];

  // The course of a match
  GAME_END: [won: boolean];
  /** A minion's life time starts to run. */
  START_TIMES: [];
  /** The match is over: widgets clean up. */
  removeThis: [];
  GuideProp: [];

  // Screens
  ROLE_SKIN_PANEL_ON_SELECT: [skin: SkinRow];
  ROLE_PANEL_ON_SELECT: [character: CharacterRow];
  REFRESH_PANEL_ITEMS: [];
  RED_POINT_REFRESH: [];
  SOUND_MGR_PLAY_BTN_CLICK: [];
  UI_SHOW_TIPS: [text: string];
  /** The player came back to the game, on the Quellin channel. */
  BACK_TO_FRONT: [];
  /** Nobody sees the game any more. The page may be gone in the next moment. */
  GO_AWAY: [];

  // Lines drawn for debugging
  DEBUG_DRAW_LINE: [from: Vector3, direction: Vector3, colour: string, length?: number];
  DEBUG_ONE_DRAW_LINE: [from: Vector3, direction: Vector3, colour: string, length?: number, clear?: boolean];
  DEBUG_DRAW_LINE_BYPOINT: [line: LineSprite3D, from: Vector3, to: Vector3, colour: string, clear?: boolean];
}
