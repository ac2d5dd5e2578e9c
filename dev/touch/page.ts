import { runningClock } from "../../src/engine/time/runningClock.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import type { StandInName } from "../standIns/standIns.ts";
import { fixedView } from "./fixedView.ts";
import { seedNextMatch } from "./seedNextMatch.ts";
import { TouchPlayer, type Turn } from "./TouchPlayer.ts";

const TICK = 1000 / 60; // ms
/** Ticks between two pauses in which the page can handle events. */
const TICKS_AT_ONCE = 5;

/** Clock that runs as fast as the machine can, and draws hardly anything. It replaces the display's clock. */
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
    for (let i = 0; i < TICKS_AT_ONCE && quickClock.runs; i++) await ticks.step();
    // The splash screen stays until the first picture has been drawn.
    if (document.getElementById("splash")) await new Promise(requestAnimationFrame).then(() => ticks.draw());
    if (quickClock.runs) setTimeout(quickClock.run);
  },
};

/**
 * The page's global `hands`, with which browser tests play the built game.
 * In a match the clock stands still while gestures are carried out.
 */
const hands = {
  player: undefined as TouchPlayer | undefined,

  /** Called before a match is loaded: sets its seed, and stops the clock at its start. */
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
