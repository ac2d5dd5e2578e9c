import { random } from "../../src/engine/time/random.ts";
import { runningClock } from "../../src/engine/time/runningClock.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { PatternKind } from "../../src/framework/match/PatternKind.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import type { StandInName } from "../standIns/standIns.ts";
import { TouchPlayer, type Turn } from "./TouchPlayer.ts";

const TICK = 1000 / 60;

/**
 * For journeys, beside the built game in its page. The game's clock stands still while hands move, and else runs as fast as
 * the machine can.
 */
const hands = {
  player: undefined as TouchPlayer | undefined,

  /** The next match holds its clock from its first moment on, and always goes the same way. */
  awaitMatch(seed: number): void {
    const game = GameMgr.instance;
    const start = game.startGame;
    game.startGame = (kind?: PatternKind) => {
      game.startGame = start;
      ticks.stop();
      random.seed(seed);
      return game.startGame(kind);
    };
  },

  get isMatchOn(): boolean {
    return GameMgr.instance.curPhase === MatchPhase.game;
  },

  takeOver(name: StandInName, hasKeys: boolean): void {
    const { match, gameViewMgr } = GameMgr.instance;
    const player = (hands.player = new TouchPlayer(match!, (gameViewMgr as GameViewMgr).view, name, hasKeys));
    const begun = Date.now();
    runningClock.set(() => begun + player.passed * TICK);
  },

  play(): Promise<Turn> {
    return hands.player!.play();
  },

  draw(): void {
    ticks.draw();
  },

  /** The page follows the display again. */
  release(): void {
    runningClock.set();
    ticks.start();
  },
};

Object.assign(window, { hands });
