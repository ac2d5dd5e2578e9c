import { ticks } from "../../src/engine/time/ticks.ts";
import type { Match } from "../../src/world/Match.ts";
import type { Duel } from "../duels/Duel.ts";
import type { DuelCamera } from "../duels/DuelCamera.ts";
import type { Controls } from "./Exhibit.ts";

/** The page's global `game`, for scripts and the console. It is set once the match has started. */
export interface LiveMatch {
  match: Match;
  duel?: Duel;
  duelCamera?: DuelCamera;
  /** Runs so many seconds of the match at full speed, then draws. */
  step(seconds: number): Promise<void>;
}

declare global {
  interface Window {
    game?: LiveMatch;
  }
}

/** Runs a match. In the page's address `at` is the number of seconds to skip, and `hold` stops the match after them. */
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
