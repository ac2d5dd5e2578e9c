import { matchTweens } from "../../engine/time/matchTweens.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { Match } from "../../world/Match.ts";

const CLIP = "water_level";
/** Time in which the water rises for the first machine, in ms. It gets shorter with each machine. */
const RISING_TIME = 4000;

/** The grail, whose water shows the share of lit machines. */
export class Grail {
  /** Level of the water, from 0 to 1. */
  level = 0;
  private shown = 0;

  constructor(private readonly match: Match) {}

  get isFull(): boolean {
    return this.countLit() === this.machines.length;
  }

  get isEmpty(): boolean {
    return this.machines.every(({ waterPro }) => waterPro === 0);
  }

  /** Called in each tick. */
  refresh(): void {
    const lit = this.countLit();
    if (lit === this.shown) return;
    this.shown = lit;
    const { water } = this.match.mapMgr.curMap;
    water.speed = 0;
    matchTweens.stopAll(this);
    matchTweens.to<Grail>(this, { level: lit / this.machines.length }, RISING_TIME / Math.max(1, lit), {
      onStep: () => water.play(CLIP, this.level),
    });
  }

  private get machines() {
    return this.match.machines.filter(({ ismachine }) => ismachine);
  }

  private countLit(): number {
    return this.machines.filter(({ state }) => state === MachineState.triggered).length;
  }
}
