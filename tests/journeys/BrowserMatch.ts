import type { StandInName } from "../../dev/standIns/standIns.ts";
import type { Turn } from "../../dev/touch/TouchPlayer.ts";
import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import { PlayersHands } from "./PlayersHands.ts";

/** Ticks of a match after which somebody must be stuck. */
const LONGEST = 20 * 60 * 60;

/** A match in the browser: a stand-in decides, and the player's hands do what it wants. */
export class BrowserMatch {
  /** What happened to the player, in this order. */
  readonly moments: string[] = [];

  private constructor(
    private readonly player: BrowserPlayer,
    /** Of its pictures. */
    private readonly name: string,
  ) {}

  /** Called before the match is loaded. `seed`: the same one always gives the same match. */
  static async prepare(player: BrowserPlayer, name: string, seed = 1): Promise<BrowserMatch> {
    await player.page.evaluate(`hands.awaitMatch(${seed})`);
    return new BrowserMatch(player, name);
  }

  /** Waits for its first moment. */
  async begin(): Promise<void> {
    await this.player.page.waitForFunction("hands.isMatchOn");
  }

  /** Plays to the end, with a picture of each new thing that happens. */
  async play(standIn: StandInName): Promise<void> {
    const { page, hasFingers } = this.player;
    const hands = await PlayersHands.of(this.player);
    await this.begin();
    await page.evaluate(`hands.takeOver("${standIn}", ${!hasFingers})`);
    for (let turn: Turn | undefined; !turn?.hasEnded;) {
      turn = await page.evaluate<Turn>("hands.play()");
      for (const gesture of turn.gestures) await hands.move(gesture);
      if (turn.moment) await this.see(turn.moment);
      if ((await page.evaluate<number>("hands.player.passed")) > LONGEST)
        throw new Error(`the match doesn't end; until now: ${this.moments.join(", ")}`);
    }
    await hands.letGo();
    await page.evaluate("hands.release()");
  }

  private async see(moment: string): Promise<void> {
    this.moments.push(moment);
    await this.player.picture(`${this.name}-${this.moments.length}-${moment}`);
  }
}
