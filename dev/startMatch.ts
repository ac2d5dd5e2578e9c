import { startValues } from "../src/account/startValues.ts";
import { UserData } from "../src/account/UserData.ts";
import { AppConfig } from "../src/core/AppConfig.ts";
import { ConfigMgr } from "../src/core/ConfigMgr.ts";
import { loader } from "../src/engine/device/loader.ts";
import { random } from "../src/engine/time/random.ts";
import type { HudService } from "../src/framework/match/HudService.ts";
import { PatternType } from "../src/framework/match/PatternType.ts";
import type { ScreenService } from "../src/framework/match/ScreenService.ts";
import { modes } from "../src/modes/modes.ts";
import { SkillClassRegistry } from "../src/skills/SkillClassRegistry.ts";
import { GameMgr } from "../src/world/GameMgr.ts";
import type { GameModeClass } from "../src/world/GameMode.ts";
import type { Match } from "../src/world/Match.ts";
import { matchFiles } from "../src/world/matchFiles.ts";
import { openTables } from "./openTables.ts";
import { type SilentHud, silentHud } from "./silentHud.ts";
import { SilentScreens } from "./SilentScreens.ts";

export interface MatchOptions {
  pattern?: PatternType;
  seed?: number;
  /** Id of the player's skin, a hider's or a catcher's. */
  skin?: number;
  /** Ids of the player's props, at most three. */
  props?: readonly number[];
  /** Number of matches that the player has won in a row, and of all matches played. */
  wins?: number;
  /** Match screen; a silent one by default. */
  hud?: HudService;
  screens?: ScreenService;
  /** Game mode in place of the game's own. */
  rules?: GameModeClass;
  /** Plays the opening scene; without it the match begins when the catcher appears. */
  opening?: boolean;
}

export interface StartedMatch {
  game: GameMgr;
  match: Match;
  hud: SilentHud;
  screens: SilentScreens;
  /** Leaves the match and discards its results. */
  end(): void;
}

function freshPlayer({ pattern, skin, props = [], wins = 0 }: MatchOptions): UserData {
  const player = Object.assign(UserData.instance, startValues(), {
    isFirstGuide: pattern === PatternType.Guide,
    gameTimes: wins,
    winOrLoseStreak: wins,
  });
  for (const id of props) player.addProp(id, 1);
  player.suiProps = props.map(String);
  if (skin === undefined) return player;
  if (ConfigMgr.instance.getSkinRoleCfgById(skin)) player.curSkin = skin;
  else player.curMonsterSkin = skin;
  return player;
}

/** Starts a match for tests and tools. The caller steps its ticks. The same seed gives the same match. */
export async function startMatch(options: MatchOptions = {}): Promise<StartedMatch> {
  const { pattern = PatternType.Normal, seed = 1, hud = silentHud(), screens = new SilentScreens() } = options;
  AppConfig.skipStart = !options.opening;
  await openTables();
  SkillClassRegistry.instance.init();
  const game = GameMgr.instance;
  const { rules } = options;
  Object.assign(game, {
    modes: rules ? [rules, rules, rules] : modes,
    screens,
    player: freshPlayer({ ...options, pattern }),
  });
  game.gameViewMgr = hud;
  game.mapId = pattern === PatternType.Guide ? GameMgr.guideMap : GameMgr.matchMap;
  game.changePattern(pattern);
  random.seed(seed);
  game.initRoleMsg();
  await loader.load(matchFiles(game.mapId, game.cast));
  if (!game.startGame()) throw new Error("the match didn't start");
  return {
    game,
    match: game.match!,
    hud: hud as SilentHud,
    screens: screens as SilentScreens,
    end: () => game.leaveMatch(),
  };
}
