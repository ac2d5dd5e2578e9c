import type { StandInName } from "../standIns/standIns.ts";
import type { Folly } from "./FollyWatch.ts";

/** What one character did in a match. */
export interface CharacterReport {
  name: string;
  isHider: boolean;
  isCatcher: boolean;
  isPlayer: boolean;
  /** Left through the gate; became a puppet; is out for another reason. */
  hasEscaped: boolean;
  isConverted: boolean;
  isDead: boolean;
  hides: number;
  falls: number;
  /** Friends that it got up. */
  rescues: number;
  /** Quarters of machines that it filled. */
  quarters: number;
  hits: number;
  knockdowns: number;
}

export interface SkillReport {
  uses: number;
  /** Characters that it hit, or to whom it gave something. */
  hits: number;
}

/** What a hider has to fear. */
export interface TensionReport {
  /** Seconds from the hunter's birth until somebody was after the player; Infinity if nobody ever was. */
  peace: number;
  /** Share of time in calm that lasted over 20 seconds: neither the heart nor steps told of a hunter. The same for the heart alone. */
  dull: number;
  heartless: number;
  /** How often somebody frightened the player in its hide point. */
  scares: number;
  /** For each hunt the seconds for which the player's heart had raced when the music began. */
  warnings: readonly number[];
  /** How often somebody noticed the player and gave up, or was hidden from, before that. */
  escapes: number;
  /** How often somebody noticed the player of whom the heart hadn't told for two seconds. */
  surprises: number;
}

/** Seconds that a hunter spends with what: prey in sight, who lies there, who hides beside it, and nobody. */
export interface HuntReport {
  chases: number;
  guards: number;
  waits: number;
  searches: number;
  /** The longest time in which it met nobody, and the same with one hider left. */
  longestSearch: number;
  lastSearch: number;
  /** When the hunter struck for the first time, and when each of its prey became a puppet. */
  firstHit: number | undefined;
  /** When the first of its prey lay there, whoever struck it down. */
  firstFall: number | undefined;
  /** How long it ran after prey each time until it struck, or lost it. */
  vainChases: readonly number[];
  catches: readonly number[];
}

export interface MatchReport {
  seed: number;
  player: StandInName;
  hasEnded: boolean;
  hasWon: boolean;
  /** Day broke before anybody had won. */
  isDawn: boolean;
  seconds: number;
  /** After which the player had lost for good, though the others went on. */
  lostAfter: number | undefined;
  machinesLit: number;
  rescues: number;
  /** Longest time in which nothing happened to the player, in seconds. */
  quiet: number;
  tension: TensionReport;
  hunt: HuntReport;
  follies: Record<Folly, number>;
  characters: CharacterReport[];
  /** By the name of a skill or prop. */
  skills: Record<string, SkillReport>;
  errors: string[];
  /** What the match left behind: nothing, if all is well. */
  leftovers: string[];
  /** The same for each run of the same seed. */
  fingerprint: string;
}
