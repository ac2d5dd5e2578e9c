import { ticks } from "../../src/engine/time/ticks.ts";
import type { Match } from "../../src/world/Match.ts";
import type { Duel } from "../duels/Duel.ts";
import type { DuelCamera } from "../duels/DuelCamera.ts";
import type { Controls } from "./Exhibit.ts";

/** What scripts and the console find as `game` in the page, once the match stands. */
export interface LiveMatch {
  match: Match;
  duel?: Duel;
  duelCamera?: DuelCamera;
  /** Runs that many seconds of the match at once, then draws. */
  step(seconds: number): Promise<void>;
}

declare global {
  interface Window {
    game?: LiveMatch;
  }
}

/** Lets it run. By the page's address: `at` is how many seconds to run ahead; with `hold` it stands still then. */
export async function showMatch(shown: Omit<LiveMatch, "step">, controls: Controls): Promise<void> {
  const query = new URLSearchParams(location.search);
  const step = async (seconds: number) => {
    await ticks.step(Math.round(seconds * 60));
    ticks.draw();
  };
  await step(Number(query.get("at") ?? 0));
  if (!query.has("hold")) ticks.start();
  window.game = { ...shown, step };
  for (const seconds of [5, 30]) controls.button(`${seconds} s ahead`, () => step(seconds));
}
