import type { PatternType } from "../framework/match/PatternType.ts";
import type { PlayerService } from "../framework/match/PlayerService.ts";
import type { Match } from "./Match.ts";
import type { Participants } from "./Participants.ts";

/** The rules of one match, from its first scene to its result. */
export interface GameMode {
  /** Everything is loaded, and the map stands. */
  startGame(): void;
  /** The first call decides. */
  onGameEnd(won: boolean): void;
  /** The player goes on to the lobby. */
  leaveMatch(): void;
}

/** A kind of match. Each match gets a new object of its class. */
export interface GameModeClass {
  new (match: Match): GameMode;
  /** Draws who takes part. Called before the match is loaded. */
  chooseParticipants(player: PlayerService): Participants;
}

export type GameModes = Readonly<Record<PatternType, GameModeClass>>;
