/** How one hider did. Times are ms. */
export interface PlayerResult {
  roleName: string;
  userName: string;
  roleImage: string;
  lihuiImage: string;
  /** Is a character of the catalogue. */
  isBeRole: boolean;
  collapseNum: number;
  rescueNum: number;
  isDead: boolean;
  /** Escaped. */
  isClear: boolean;
  /** Still runs through the castle. */
  isUp: boolean;
  pinMonsterTime: number;
  crystalNum: number;
  Cure: number;
  Strike: number;
  contain: number;
}

/** How the catcher did. */
export interface BossResult {
  roleName: string;
  userName: string;
  roleImage: string;
  lihuiImage: string;
  /** Hiders turned into puppets. */
  soulSuck: number;
  hitCount: number;
  knockout: number;
  breakNum: number;
  monsterCampTotalDamage: number;
}

/** What the screens after a match show. */
export interface MatchResult {
  isBossMode: boolean;
  isWin: boolean;
  bossInfo: BossResult;
  /** The hiders, the player's own first. */
  playerArray: PlayerResult[];
  rewardNum: number;
}
