import { runningClock } from "../../src/engine/time/runningClock.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import type { StandInName } from "../standIns/standIns.ts";
import { fixedView } from "./fixedView.ts";
import { seedNextMatch } from "./seedNextMatch.ts";
import { TouchPlayer, type Turn } from "./TouchPlayer.ts";

const TICK = 1000 / 60;
/** Ticks until the page gets a chance to do something else. */
const HURRY = 5;

/** In place of the display's clock: machines that draw in software would take minutes to draw what nobody looks at. */
const quickClock = {
  runs: false,

  start(): void {
    if (quickClock.runs) return;
    quickClock.runs = true;
    setTimeout(quickClock.run);
  },

  stop(): void {
    quickClock.runs = false;
  },

  async run(): Promise<void> {
    for (let i = 0; i < HURRY && quickClock.runs; i++) await ticks.step();
    // The page's own splash covers the game until a picture has been drawn. More of them than the display shows would pile up.
    if (document.getElementById("splash")) await new Promise(requestAnimationFrame).then(() => ticks.draw());
    if (quickClock.runs) setTimeout(quickClock.run);
  },
};

/**
 * For journeys, beside the built game in its page: screens go by quickly, and are hardly drawn. In a match the
 * clock stands still while hands move, and else runs as fast as the machine can.
 */
const hands = {
  player: undefined as TouchPlayer | undefined,

  /** Called before the next match is loaded. It holds its clock from its first moment on. */
  awaitMatch(seed: number): void {
    seedNextMatch(seed, () => ticks.stop());
  },

  get isMatchOn(): boolean {
    return GameMgr.instance.curPhase === MatchPhase.game;
  },

  takeOver(name: StandInName, hasKeys: boolean): void {
    const { match, gameViewMgr } = GameMgr.instance;
    const player = (hands.player = new TouchPlayer(match!, (gameViewMgr as GameViewMgr).view, name, hasKeys));
    const begun = Date.now();
    runningClock.set(() => begun + player.passed * TICK);
  },

  play(): Promise<Turn> {
    return hands.player!.play();
  },

  draw(): void {
    ticks.draw();
  },

  release(): void {
    runningClock.set();
    ticks.start();
  },
};

ticks.stop();
Object.assign(ticks, { start: quickClock.start, stop: quickClock.stop });
ticks.start();
Object.assign(window, { hands, fixedView });
