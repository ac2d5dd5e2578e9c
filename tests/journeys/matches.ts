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

/** Matches after which a story is given up. */
const MOST_MATCHES = 6;
/** Props of the save: passes, of which each match as the catcher costs one. */
const PASSES = '{"50":9}';
const STREAK = "UserData.instance.winOrLoseStreak";

async function openLobby(open: Open, options: Partial<PlayerOptions> = {}): Promise<BrowserPlayer> {
  const player = await open({ save: saveOf({ props: PASSES }), ...options });
  await enter(player);
  await player.untilScreen("IndexView");
  return player;
}

/** Plays a match from the lobby and back. Returns its moments. */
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

/** Plays up to `MOST_MATCHES` matches until one has the result and the moments of the story. */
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
  rescued: until("rescued", { standIn: "meddler", streak: -1, moments: ["fallen", "rescued"] }, LONG_PHONE),
  catcher: until("catcher", { standIn: "catcher", streak: 1, moments: ["felled"] }, TABLET),
  idleCatcher: until("idleCatcher", { standIn: "catcher-idle", streak: -1, moments: ["grail", "gate"] }),

  /** A second match right after the first one also works and pays. */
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
