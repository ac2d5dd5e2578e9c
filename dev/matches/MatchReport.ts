import type { StandInName } from "../standIns/standIns.ts";
import type { Folly } from "./FollyWatch.ts";

/** Statistics of one character in a match. */
export interface CharacterReport {
  name: string;
  isHider: boolean;
  isCatcher: boolean;
  isPlayer: boolean;
  /** Left through the gate. */
  hasEscaped: boolean;
  /** Became a puppet. */
  isConverted: boolean;
  isDead: boolean;
  hides: number;
  falls: number;
  rescues: number;
  /** Quarters of crystal machines that the character has filled. */
  quarters: number;
  hits: number;
  knockdowns: number;
}

export interface SkillReport {
  uses: number;
  /** Number of characters that were hit, or got a buff. */
  hits: number;
}

/** Tension of a match for a player who hides. */
export interface TensionReport {
  /** Seconds from the hunter's appearance to the first hunt; Infinity without a hunt. */
  peace: number;
  /** Share of the time in periods of over 20 seconds without heartbeat and footsteps. */
  dull: number;
  /** Share of the time in periods of over 20 seconds without heartbeat. */
  heartless: number;
  /** Number of times that a hunter scared the player in a hide point. */
  scares: number;
  /** For each hunt the seconds from the racing heart to the music. */
  warnings: readonly number[];
  /** Number of hunts that ended before the music began. */
  escapes: number;
  /** Number of hunts with less than two seconds of heartbeat before them. */
  surprises: number;
}

/** Activities of a player who hunts. All values are in seconds. */
export interface HuntReport {
  /** Total time with prey in sight. */
  chases: number;
  /** Total time beside a fallen hider. */
  guards: number;
  /** Total time beside an occupied hide point. */
  waits: number;
  /** Total time without any hider nearby. */
  searches: number;
  longestSearch: number;
  /** Longest search for the last hider. */
  lastSearch: number;
  /** Time of the hunter's first hit. */
  firstHit: number | undefined;
  /** Time of the first hider's fall, whichever hunter caused it. */
  firstFall: number | undefined;
  /** Duration of each chase until the hunter hit or lost its prey. */
  vainChases: readonly number[];
  /** Times at which hiders became puppets. */
  catches: readonly number[];
}

export interface MatchReport {
  seed: number;
  player: StandInName;
  hasEnded: boolean;
  hasWon: boolean;
  /** The match ended at dawn, by its time limit. */
  isDawn: boolean;
  seconds: number;
  /** Seconds until the player was out, in a match that the others finished. */
  lostAfter: number | undefined;
  machinesLit: number;
  rescues: number;
  /** Longest time without any event for the player, in seconds. */
  quiet: number;
  tension: TensionReport;
  hunt: HuntReport;
  follies: Record<Folly, number>;
  characters: CharacterReport[];
  /** Name of a skill or prop → its use. */
  skills: Record<string, SkillReport>;
  errors: string[];
  /** Resources that the match didn't release; empty if all is well. */
  leftovers: string[];
  /** Final positions and health. Equal for every run of a seed. */
  fingerprint: string;
}
