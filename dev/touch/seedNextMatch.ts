import { random } from "../../src/engine/time/random.ts";
import type { PatternType } from "../../src/framework/match/PatternType.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";

/** Sets the seed of the next match, which decides its characters and its course. `onStart` is called right before it. */
export function seedNextMatch(seed: number, onStart: () => void): void {
  const game = GameMgr.instance;
  const { initRoleMsg, startGame } = game;
  game.initRoleMsg = () => {
    random.seed(seed);
    initRoleMsg.call(game);
  };
  game.startGame = (kind?: PatternType) => {
    Object.assign(game, { initRoleMsg, startGame });
    onStart();
    random.seed(seed);
    return game.startGame(kind);
  };
}
