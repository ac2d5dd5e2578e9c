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
  /** What the player wears: a hider's skin, or a catcher's. */
  skin?: number;
  /** What the player takes along: up to three. */
  props?: readonly number[];
  /** The player has won so many matches in a row, and played no others. */
  wins?: number;
  /** Without them nobody sees the match. */
  hud?: HudService;
  screens?: ScreenService;
  /** Plays by other rules than the game's. */
  rules?: GameModeClass;
  /** Without it play begins with the catcher's birth. */
  opening?: boolean;
}

export interface StartedMatch {
  game: GameMgr;
  match: Match;
  hud: SilentHud;
  screens: SilentScreens;
  /** Clears up; results are forgotten. */
  end(): void;
}

function freshPlayer({ pattern, skin, props = [], wins = 0 }: MatchOptions): UserData {
  const player = Object.assign(UserData.instance, startValues(), { isFirstGuide: pattern === PatternType.Guide, gameTimes: wins, winOrLoseStreak: wins });
  for (const id of props) player.addProp(id, 1);
  player.suiProps = props.map(String);
  if (skin === undefined) return player;
  if (ConfigMgr.instance.getSkinRoleCfgById(skin)) player.curSkin = skin;
  else player.curMonsterSkin = skin;
  return player;
}

/** Starts a match in one line, for tests and tools. It goes on tick by tick, and the same seed plays the same match. */
export async function startMatch(options: MatchOptions = {}): Promise<StartedMatch> {
  const { pattern = PatternType.Normal, seed = 1, hud = silentHud(), screens = new SilentScreens() } = options;
  AppConfig.skipStart = !options.opening;
  await openTables();
  SkillClassRegistry.instance.init();
  const game = GameMgr.instance;
  const { rules } = options;
  Object.assign(game, { modes: rules ? [rules, rules, rules] : modes, screens, player: freshPlayer({ ...options, pattern }) });
  game.gameViewMgr = hud;
  game.mapId = pattern === PatternType.Guide ? GameMgr.guideMap : GameMgr.matchMap;
  game.changePattern(pattern);
  random.seed(seed);
  game.initRoleMsg();
  await loader.load(matchFiles(game.mapId, game.cast));
  if (!game.startGame()) throw new Error("the match didn't start");
  return { game, match: game.match!, hud: hud as SilentHud, screens: screens as SilentScreens, end: () => game.leaveMatch() };
}
