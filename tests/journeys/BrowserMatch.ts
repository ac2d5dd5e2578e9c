import type { StandInName } from "../../dev/standIns/standIns.ts";
import type { Turn } from "../../dev/touch/TouchPlayer.ts";
import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import { PlayersHands } from "./PlayersHands.ts";

/** Ticks after which a match is given up. */
const MATCH_LIMIT = 20 * 60 * 60;

/** A match in the browser, played by a stand-in through real touches and keys. */
export class BrowserMatch {
  /** Moments of the match in their order, as `Story` names them. */
  readonly moments: string[] = [];

  private constructor(
    private readonly player: BrowserPlayer,
    /** First part of the names of its pictures. */
    private readonly name: string,
  ) {}

  /** Called before the match is loaded. The same seed always gives the same match. */
  static async prepare(player: BrowserPlayer, name: string, seed = 1): Promise<BrowserMatch> {
    await player.page.evaluate(`hands.awaitMatch(${seed})`);
    return new BrowserMatch(player, name);
  }

  /** Waits until the match has started. */
  async begin(): Promise<void> {
    await this.player.page.waitForFunction("hands.isMatchOn");
  }

  /** Plays to the end, and takes a picture of each moment. */
  async play(standIn: StandInName): Promise<void> {
    const { page, hasFingers } = this.player;
    const hands = await PlayersHands.of(this.player);
    await this.begin();
    await page.evaluate(`hands.takeOver("${standIn}", ${!hasFingers})`);
    for (let turn: Turn | undefined; !turn?.hasEnded;) {
      turn = await page.evaluate<Turn>("hands.play()");
      for (const gesture of turn.gestures) await hands.move(gesture);
      if (turn.moment) await this.record(turn.moment);
      if ((await page.evaluate<number>("hands.player.passed")) > MATCH_LIMIT)
        throw new Error(`the match doesn't end; until now: ${this.moments.join(", ")}`);
    }
    await hands.letGo();
    await page.evaluate("hands.release()");
  }

  private async record(moment: string): Promise<void> {
    this.moments.push(moment);
    await this.player.picture(`${this.name}-${this.moments.length}-${moment}`);
  }
}
