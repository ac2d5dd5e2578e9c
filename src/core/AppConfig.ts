/** What the back end says about a switch; read as a flag. */
export type SwitchStatus = boolean | number | string | null;

/** The game's settings. Any code may read them; each start begins from these values. @agreed */
export const AppConfig = {
  // Services
  /** Keys and tools for developers work in a match. */
  Debug: false,
  /** Head of every key that the player's save has in local storage. */
  uniStorageHead: "KTMZ",
  /** Base address of the switch service; ends in "/". */
  Host: "/",
  /** Base address of the content server of the mini-game channels; ends in "/". */
  CDN: "/cdn/",
  /** Log lines of the network, when `DebugLog` is on too. */
  NetLog: false,
  /** Log lines of everything else. */
  DebugLog: false,
  /** Back-end switches by name, filled when the back end has answered. */
  switchArr: {} as Record<string, SwitchStatus>,
  /** Seconds between two timed notices. */
  insterAdTime: 0,
  /** A weak device: no effects are shown in advance, and the camera sees less far. */
  IS_CHEAP_PHONE: false,
  /** Nothing is saved on the device. */
  banDataSave: false,
  /** Character previews get a plain white light instead of lamps. */
  isApp: false,

  // Debug switches
  /** Says beside the match how much each hider is hated. */
  debug_VisionHatreds: false,
  /** Starts without the splash, and enters a match right away. */
  debug_instGame: false,
  /** Enters as the catcher. */
  debug_instGameModeBoss: false,
  /** The catcher stays visible while it appears. */
  debug_instBossShow: false,
  /** A match begins without the choice of a character. */
  debug_skipRole: false,
  /** The catching side stands still. */
  debug_noBoss: false,
  /** Computer hiders stand still. */
  debug_noAI: false,
  /** Only the first computer hider plays. */
  debug_oneAI: false,
  /** The gate opens before all machines are lit. */
  debug_oneJewelToOpenDoor: false,
  /** Draws the walls that stop walkers, those that stop the camera, and the floor to walk on. */
  debug_wallMesh: false,
  debug_CamerawallMesh: false,
  debug_aiNavMesh: false,
  /** Draws the ways that characters have found. */
  debug_aiNavPathLine: false,
  /** Draws a line to where no way leads. */
  debug_failNavLine: false,
  /** Draws how far the circles reach in which souls are lost. */
  debug_transLine: false,
  /** The player takes no damage. */
  debug_god: false,
  /** Logins report success without a server. */
  debug_offline: false,
  /** Adds buttons that end the match. */
  debug_btn_game: false,
  /** Draws how far characters see and hear. */
  debug_showViewinfo: false,
  /** Props are not used up. */
  debug_prop: false,
  /** Skills have no cool-down. */
  debug_notSkillCd: false,
  /** The struggle is short. */
  debug_quickStrugleView: false,
  /** Computer characters never call for help. */
  debug_StopCallEntity: false,
  /** Draws where the thunder chain strikes. */
  debug_showAttackRadiu: false,

  // Tuning, and flags that change while the game runs
  /** A match starts without its opening scene. */
  skipStart: false,
  /** Every computer hider counts as fallen. */
  falldown: false,
  /** Says over each character what it does. */
  showAction: false,
  /** With `showAction`: what a chosen character is up to, and how it remembers the machines. */
  showCrtystalAction: false,
  /** How far off, and how far aside, computer catchers believe their target to be when a skill lands. */
  showPreDis: false,
  /** Says what buffs and called robots still have ahead. */
  showbuffDesc: false,
  /** Every hit is deadly. */
  Mustkill: false,
  /** Prizes whose fragments count towards the special skins; 0 is none. */
  zhanbuchangeOne: 0,
  zhanbuchangeTwo: 0,
  /** The catcher and the hiders of a test match; -1 and empty leave them to chance. */
  SelectBossId: -1,
  SelectRole: [] as number[],
  /** Says whom a catcher wants to turn into a puppet, and to tow. */
  showFallandTransTarget: false,
  /** Divination takes its dates from the device. */
  zhanbuLocalTIme: false,
  /** Shows a panel that cheats. */
  gua: false,
  /** Computer catchers may tow again at once. */
  noTractionCd: false,
  /** Computer hiders always win, or always fail, at machines. */
  AIqte: false,
  AIqtefaile: false,
  /** Takes `SelectBossId` and `SelectRole` for the next match. */
  SelectBoss: false,
  /** A prop may be had more than once a day. */
  noPropLimit: false,

  // Agreed names that nothing reads yet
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

  /** False for a switch that the back end hasn't named. */
  getSwitch(name: string): SwitchStatus {
    return Object.hasOwn(this.switchArr, name) ? this.switchArr[name]! : false;
  },
};
