import type { PatternType } from "../framework/match/PatternType.ts";
import type { PlayerService } from "../framework/match/PlayerService.ts";
import type { Match } from "./Match.ts";
import type { Participants } from "./Participants.ts";

/** The rules of a match, from its start to its result. */
export interface GameMode {
  /** Called when the map and all files are loaded. */
  startGame(): void;
  /** Only the first call counts. */
  onGameEnd(won: boolean): void;
  /** The player returns to the lobby. */
  leaveMatch(): void;
}

/** A kind of match. Each match gets a new instance. */
export interface GameModeClass {
  new (match: Match): GameMode;
  /** Chooses the participants. Called before the match is loaded. */
  chooseParticipants(player: PlayerService): Participants;
}

export type GameModes = Readonly<Record<PatternType, GameModeClass>>;
