import assert from "node:assert/strict";
import type { StandInName } from "../../dev/standIns/standIns.ts";
import type { BrowserPlayer, PlayerOptions } from "../../scripts/BrowserPlayer.ts";
import { enter } from "./enter.ts";
import { goHome } from "./goHome.ts";
import type { Journey, Open } from "./Journey.ts";
import { saveOf } from "./saveOf.ts";
import { enterMatch } from "./enterMatch.ts";

const TABLET = { size: [800, 600], touch: true } as const;
const LONG_PHONE = { size: [844, 380], touch: true } as const;

/** After so many something must be wrong. */
const MOST_MATCHES = 6;
/** Each hunt costs one. */
const PASSES = '{"50":9}';
const STREAK = "UserData.instance.winOrLoseStreak";

async function openLobby(open: Open, options: Partial<PlayerOptions> = {}): Promise<BrowserPlayer> {
  const player = await open({ save: saveOf({ props: PASSES }), ...options });
  await enter(player);
  await player.untilScreen("IndexView");
  return player;
}

/** A whole match, from the lobby and back. Answers what happened. */
async function playOnce(player: BrowserPlayer, name: string, standIn: StandInName, seed: number): Promise<string[]> {
  const match = await enterMatch(player, name, standIn.startsWith("catcher"), seed);
  await match.play(standIn);
  await goHome(player, name);
  return match.moments;
}

interface Story {
  standIn: StandInName;
  /** 1 when the match is to be won, -1 when it is to be lost. */
  streak: 1 | -1;
  moments: readonly string[];
}

/** Plays until a match goes as it is told: how one goes changes whenever somebody improves a table or a mind. */
function until(name: string, { standIn, streak, moments }: Story, options?: Partial<PlayerOptions>): Journey {
  return async (open) => {
    const player = await openLobby(open, options);
    for (let seed = 1; seed <= MOST_MATCHES; seed++) {
      const told = await playOnce(player, name, standIn, seed);
      const isWon = (await player.read<number>(STREAK)) > 0;
      if (isWon === streak > 0 && moments.every((moment) => told.includes(moment))) return;
    }
    assert.fail(`${MOST_MATCHES} matches went otherwise`);
  };
}

export const matches: Record<string, Journey> = {
  hider: until("hider", { standIn: "hider", streak: 1, moments: ["machine", "gate"] }),
  // Who runs into every hunter needs its friends, and loses all the same.
  rescued: until("rescued", { standIn: "meddler", streak: -1, moments: ["fallen", "rescued"] }, LONG_PHONE),
  catcher: until("catcher", { standIn: "catcher", streak: 1, moments: ["felled"] }, TABLET),
  idleCatcher: until("idleCatcher", { standIn: "catcher-idle", streak: -1, moments: ["grail", "gate"] }),

  /** The second match at once begins, goes on and pays like the first. */
  again: async (open) => {
    const player = await openLobby(open, LONG_PHONE);
    for (let match = 1, gold = 0; match <= 2; match++) {
      const told = await playOnce(player, `again${match}`, "hider", match);
      assert.ok(told.includes("plays") && told.includes("machine"), told.join(", "));
      const now = await player.read<number>("UserData.instance.gold");
      assert.ok(now > gold, `match ${match} paid nothing`);
      gold = now;
    }
  },
};
