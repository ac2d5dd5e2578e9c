/** Numbers by id of goods, skins, characters or tasks. */
export type NumbersById = Record<string, number>;

/**
 * Save of a new player. The types of the fields never change. Fields are stored one by one on the device, and in the
 * modules of `moduleFields` on the server.
 * @agreed
 */
const values = {
  // Currencies
  _gold: 0,
  _diamond: 0,
  _jetton: 0,
  /** Savings for the bounty tasks. */
  _collectMoney: 0,

  // Skins and their fragments
  _roleSkins: [] as number[],
  _monsterSkins: [] as number[],
  _tryRoleSkins: [] as number[],
  _tryMonsterSkins: [] as number[],
  _curSkin: 100102,
  _curMonsterSkin: 200102,
  /** Skins on trial in the next match; -1 for none. */
  _curTryRoleSkin: -1,
  _curTryMonsterSkin: -1,
  _rolePuzzlePieces: [] as number[],
  /** End of each trial in ms since 1970; -1 for none. */
  _freeToPlayRoleLimitTimes: {} as NumbersById,
  _newFreetime: {} as Record<string, unknown>,
  /** Skin worn by each character; 0 for the default. */
  _roleDressSkin: {} as NumbersById,
  /** Whether the special skins of the divination are complete. */
  _hasOneskin: false,
  _hasTwoskin: false,

  // Goods
  _props: {} as NumbersById,
  /** Slots for props in a match: empty, or the goods' id followed by "_" and more. */
  _suitProps: ["", "", ""],
  _todayGetProp: [] as unknown[],

  // Profile and level
  _userId: -1 as number | null,
  _playerName: "普通玩家",
  _playerHeadIcon: 1,
  /** Index in the list of avatars, from 1. */
  _headIconId: 0,
  _playerLevel: 0,
  _playerExp: 0,
  /** Experience required for the next level. */
  _playerMaxExp: 50,
  _roleProficiency: {} as NumbersById,
  /** Successive wins, or losses as a negative number. */
  _winOrLoseStreak: 0,
  _actGameTimes: 0,
  _guideWinTimes: 0,
  _saveTime: null as number | null,
  _homeTipCount: 0,
  _totalHitDownNum: 0,

  // Sign-in and claimed rewards
  /** Bit d is set if day d (1 to 8) was signed. */
  _sign: 1,
  _canSign: true,
  _dailyTaskRw: [] as number[],
  _dailyTaksExpRw: [] as number[],
  _dailyTaskExp: 0,
  _moneyTaskRw: [] as number[],
  _moneyReceivePhase: [] as number[],
  _LevelTaskRw: [] as number[],
  _LevelTaskVideoRw: [] as number[],
  _PartyTaskRw: [] as number[],
  _nineTaskRw: [] as number[],
  _nineTAskList: [] as unknown[],
  _havegettask: true,

  // Daily counters, by their names in the tasks
  _dailyLogin: 1,
  _dailyFinishTimes: 0,
  _dailyWinTimes: 0,
  _dailyHideMode: 0,
  /** Matches as a hider with a score above 900. */
  _dailyPerfectEndOfHideMode: 0,
  _dailyHideTimes: 0,
  _dailyStruggleOut: 0,
  _dailyLitStatueTimes: 0,
  _dailyRescueTimes: 0,
  _dailyHuntMode: 0,
  _dailyKnockDown: 0,
  _dailySummon: 0,
  _dailyConvertPuppetTimes: 0,

  // Adverts, shares and rewards given once
  _dailyCompleteAdTimes: 0,
  _weeklyCompleteAdTimes: 0,
  _perpetualCompleteAdTimes: 0,
  _shareTimes: 0,
  _addCollectAward: 0,
  _addDesktopAward: 0,
  _addshareAward: 0,
  /** Watched adverts by the server's count. */
  _adWatchCount: 0,

  // VIP
  _vipLv: 1,
  _vipLv1: 0,
  _nowVipLvdiscount: 1,
  _usenum: 0,
  /** End of the VIP period in server time; 0 for none. */
  _vipAllTime: 0,
  _vipLvneed: 0,

  // Login
  _loginToken: "",
  /** When the token was stored, in ms since 1970; -1 for never. */
  _LastloginTokenDate: -1,
  _clearOneDataN: false,

  // First-time flags, and daily flags
  _isFirstGuide: true,
  _isHideModeFirst: true,
  _isBossModeFirst: true,
  _is20230714first: true,
  _issurestartgame: false,
  _firstDraw: true,
  _firstEmo: true,
  _firstZhanbu: true,

  // Number of times each tip was shown, and the last one, in two rotations
  _randTip: {} as NumbersById,
  _lastid: 0,
  _randTip1: {} as NumbersById,
  _lastid1: 0,

  // Server time at the start of the last day and week
  _lastGameDate: -1,
  _lastGameWeekTime: -1,
};

export type SaveFields = typeof values;
export type SaveField = keyof SaveFields;

/** A new copy. */
export const startValues = (): SaveFields => structuredClone(values);
