import { errorListeners } from "../../src/engine/base/errorListeners.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import type { Match } from "../../src/world/Match.ts";
import { FollyWatch } from "./FollyWatch.ts";
import { HuntWatch } from "./HuntWatch.ts";
import { countEverything, leftovers } from "./leftovers.ts";
import type { MatchReport } from "./MatchReport.ts";
import { MatchWatch } from "./MatchWatch.ts";
import { TensionWatch } from "./TensionWatch.ts";
import { type MatchOrder, startOrder } from "./startOrder.ts";

/** Ticks after which a match is given up. */
const MATCH_LIMIT = 20 * 60 * 60;
/** Ticks from the end of a match until its result is shown and its last sound is over. */
const RESULT_DELAY = 120;

/** Final time, positions and health as text. */
function fingerprint(match: Match): string {
  const places = match.allEntities.map(
    ({
      transform: {
        position: { x, y, z },
      },
      attrSystem,
    }) => [x, y, z, attrSystem.healthPoint].join(","),
  );
  return [matchTimer.now, ...places].join(" ");
}

/** Plays a match to its end and reports on it. The same order always gives the same match. */
export async function playMatch(order: MatchOrder): Promise<MatchReport> {
  const errors: string[] = [];
  const note = (error: unknown, place: string) =>
    void errors.push(`${place}: ${error instanceof Error ? error.stack : String(error)}`);
  errorListeners.add(note);
  const before = countEverything();
  const { match, game, hud, screens, standIn, end } = await startOrder(order);
  const watch = new MatchWatch(match);
  const tension = new TensionWatch(match, hud);
  const hunt = new HuntWatch(match);
  const folly = new FollyWatch(match);
  for (let i = 0; i < MATCH_LIMIT && match.curPhase !== MatchPhase.end; i++) {
    standIn.play();
    watch.look();
    tension.look();
    hunt.look();
    folly.look();
    await ticks.step();
  }
  const report = {
    seed: order.seed,
    player: order.player,
    hasEnded: match.curPhase === MatchPhase.end,
    isDawn: (game.mode as Partial<CastlePattern>).timeLimit?.isOver ?? false,
    seconds: matchTimer.now / 1000,
    lostAfter: watch.playerLost && watch.playerLost / 1000,
    machinesLit: match.machines.filter(({ ismachine, state }) => ismachine && state === MachineState.triggered).length,
    rescues: watch.rescues,
    quiet: watch.quiet / 1000,
    tension: tension.report,
    hunt: hunt.report,
    follies: folly.counts,
    fingerprint: fingerprint(match),
  };
  await ticks.step(RESULT_DELAY);
  const hasWon = screens.opened.some(({ data }) => {
    const { win, isguide } = (data ?? {}) as { win?: boolean; isguide?: boolean };
    return win ?? isguide ?? false;
  });
  const characters = watch.describe();
  end();
  tension.end();
  errorListeners.delete(note);
  return {
    ...report,
    hasWon,
    characters,
    skills: watch.skills,
    errors,
    leftovers: leftovers(before, countEverything()),
  };
}
