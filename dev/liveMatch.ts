import { ScreenTable } from "../src/core/ScreenTable.ts";
import { StageConfig } from "../src/core/StageConfig.ts";
import { UIManager } from "../src/core/UIManager.ts";
import { stage } from "../src/engine/stage/stage.ts";
import { matchTimer } from "../src/engine/time/matchTimer.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import type { PatternKind } from "../src/framework/match/PatternKind.ts";
import { GameViewMgr } from "../src/script/GameViewMgr.ts";
import { scripts } from "../src/scripts.ts";
import { GameMgr } from "../src/world/GameMgr.ts";
import type { Match } from "../src/world/Match.ts";
import type { Exhibit } from "./Exhibit.ts";
import { OpeningOnly } from "./standIns/OpeningOnly.ts";
import { playedHud } from "./playedHud.ts";
import { type StandInName, standIns } from "./standIns/standIns.ts";
import { startMatch } from "./startMatch.ts";
import { openTables } from "./openTables.ts";

/** What scripts and the console find as `game` in the page, once the match stands. */
export interface LiveMatch {
  match: Match;
  /** Runs that many seconds of the match at once, then draws. */
  step(seconds: number): Promise<void>;
}

declare global {
  interface Window {
    game?: LiveMatch;
  }
}

async function openHud(): Promise<GameViewMgr> {
  await openTables();
  StageConfig.registerScripts(scripts);
  UIManager.initMaskBox();
  const hud = new GameViewMgr(GameMgr.instance, UIManager.openUI(ScreenTable.GameView)!);
  hud.init();
  return hud;
}

/**
 * A match as its players see it, by the page's address: `/dev/?pattern=1&seed=3&skin=200102&opening&at=12&hold#match/live`.
 * `pattern`: 0 hider, 1 catcher, 2 guided. `opening`: with its film. `at`: seconds to run ahead. `hold`: then it stands
 * still. `still`: nobody has a will of its own. `play`: one of `standIns` plays in the player's place.
 */
export const liveMatch: Exhibit = {
  name: "match/live",
  async show(controls) {
    const query = new URLSearchParams(location.search);
    const number = (name: string) => (query.has(name) ? Number(query.get(name)) : undefined);
    ticks.stop();
    stage.bgColor = "#000000";
    const standIn = standIns[query.get("play") as StandInName] as (typeof standIns)[StandInName] | undefined;
    const hud = await openHud();
    const started = await startMatch({
      pattern: standIn?.pattern ?? (number("pattern") as PatternKind | undefined),
      seed: number("seed"),
      skin: number("skin"),
      opening: query.has("opening"),
      rules: query.has("still") ? OpeningOnly : undefined,
      hud: standIn ? playedHud(hud) : hud,
      screens: UIManager,
    });
    const { match, end } = started;
    const player = standIn?.create(started);
    if (player) matchTimer.frameLoop(1, player, () => player.play());
    const step = async (seconds: number) => {
      await ticks.step(Math.round(seconds * 60));
      ticks.draw();
    };
    await step(number("at") ?? 0);
    if (!query.has("hold")) ticks.start();
    window.game = { match, step };
    for (const seconds of [5, 30]) controls.button(`${seconds} s ahead`, () => step(seconds));
    return end;
  },
};
