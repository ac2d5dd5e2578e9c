/** Value of a back-end switch, used as a flag. */
export type SwitchStatus = boolean | number | string | null;

/** The game's settings, with their values at the start. @agreed */
export const AppConfig = {
  // Services
  /** Enables the developers' keys and tools in matches. */
  Debug: false,
  /** Prefix of the save's keys in local storage. */
  uniStorageHead: "KTMZ",
  /** Base address of the switch service; ends in "/". */
  Host: "/",
  /** Base address of the content server of the mini-game channels; ends in "/". */
  CDN: "/cdn/",
  /** Logs network calls, if `DebugLog` is on, too. */
  NetLog: false,
  /** Logs everything else. */
  DebugLog: false,
  /** Back-end switches by name. Empty until the back end has answered. */
  switchArr: {} as Record<string, SwitchStatus>,
  /** Time between two timed notices, in seconds. */
  insterAdTime: 0,
  /** Weak device: no previews of effects, and a shorter view distance. */
  IS_CHEAP_PHONE: false,
  /** Disables saving on the device. */
  banDataSave: false,
  /** Lights character previews with plain white light instead of lamps. */
  isApp: false,

  // Debug switches
  /** Shows the catchers' hatred of each hider. */
  debug_VisionHatreds: false,
  /** Starts a match at once, without the splash screen. */
  debug_instGame: false,
  /** Starts it as the catcher. */
  debug_instGameModeBoss: false,
  /** Keeps the catcher visible while it appears. */
  debug_instBossShow: false,
  /** Skips the choice of a character. */
  debug_skipRole: false,
  /** Stops the catchers. */
  debug_noBoss: false,
  /** Stops the computer hiders. */
  debug_noAI: false,
  /** Stops all computer hiders but the first. */
  debug_oneAI: false,
  /** Opens the gate before all machines are repaired. */
  debug_oneJewelToOpenDoor: false,
  /** Draws the colliders of walls. */
  debug_wallMesh: false,
  /** Draws the colliders for the camera. */
  debug_CamerawallMesh: false,
  /** Draws the navigation mesh. */
  debug_aiNavMesh: false,
  /** Draws the characters' paths. */
  debug_aiNavPathLine: false,
  /** Draws a line to unreachable targets. */
  debug_failNavLine: false,
  /** Draws the radius of soul loss. */
  debug_transLine: false,
  /** Makes the player invulnerable. */
  debug_god: false,
  /** Makes logins succeed without a server. */
  debug_offline: false,
  /** Adds buttons to end the match. */
  debug_btn_game: false,
  /** Draws the characters' range of sight and hearing. */
  debug_showViewinfo: false,
  /** Keeps props after their use. */
  debug_prop: false,
  /** Removes the cooldown of skills. */
  debug_notSkillCd: false,
  /** Shortens the struggle. */
  debug_quickStrugleView: false,
  /** Stops computer characters from calling for help. */
  debug_StopCallEntity: false,
  /** Draws where the thunder chain hits. */
  debug_showAttackRadiu: false,

  // Tuning, and flags that change while the game runs
  /** Skips the opening scene of a match. */
  skipStart: false,
  /** Treats all computer hiders as fallen. */
  falldown: false,
  /** Shows what each character does. */
  showAction: false,
  /** With `showAction`: also shows plans and memory of a selected character. */
  showCrtystalAction: false,
  /** Shows where computer catchers expect their target when a skill hits. */
  showPreDis: false,
  /** Shows the remaining time of buffs and called robots. */
  showbuffDesc: false,
  /** Makes every hit deadly. */
  Mustkill: false,
  /** Prizes whose fragments count for the special skins; 0 for none. */
  zhanbuchangeOne: 0,
  zhanbuchangeTwo: 0,
  /** Catcher and hiders of a test match; -1 and empty for random ones. */
  SelectBossId: -1,
  SelectRole: [] as number[],
  /** Shows a catcher's targets for conversion and towing. */
  showFallandTransTarget: false,
  /** Uses the device's date for divination. */
  zhanbuLocalTIme: false,
  /** Shows the cheat panel. */
  gua: false,
  /** Removes the cooldown of towing for computer catchers. */
  noTractionCd: false,
  /** Makes computer hiders always succeed, or always fail, at machines. */
  AIqte: false,
  AIqtefaile: false,
  /** Uses `SelectBossId` and `SelectRole` for the next match. */
  SelectBoss: false,
  /** Removes the daily limit of props. */
  noPropLimit: false,

  // Agreed names without a use yet
  netType: "",
  isVip: false,
  canServer: false,
  debug_playerWalkMesh: false,
  debug_onlyGem: false,
  zhanbuchangeThree: 0,
  zhanbuchangeFour: 0,
  yidai: false,
  erdai: false,
  sandai: false,
  noplayer: false,
  hasone: 0,
  hastwo: 0,
  hasthree: 0,
  hasfour: 0,
  justme: false,
  easy: false,

  /** Value of a back-end switch; false if it is unknown. */
  getSwitch(name: string): SwitchStatus {
    return Object.hasOwn(this.switchArr, name) ? this.switchArr[name]! : false;
  },
};
