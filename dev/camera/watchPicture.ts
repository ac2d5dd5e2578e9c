import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import { CameraScript } from "../../src/world/camera/CameraScript.ts";
import { LookThrough } from "../../src/world/looks/LookThrough.ts";
import { type MatchOrder, startOrder } from "../matches/startOrder.ts";
import type { CameraReport } from "./CameraReport.ts";
import { CameraWatch } from "./CameraWatch.ts";
import { QuickMouse } from "./QuickMouse.ts";
import { Thumb } from "./Thumb.ts";

/** Ways to turn the view. `person` also steers by the picture. */
export const HANDS = { thumb: Thumb, mouse: QuickMouse, person: undefined, none: undefined } as const;

export interface PictureOrder extends MatchOrder {
  hand?: keyof typeof HANDS;
}

/** Greatest length of a match, in ticks. */
const LONGEST = 15 * 60 * 60;

/** Time until a thread's costs count, in ticks: before, code is still being compiled. */
const WARMS_UP = 60 * 60;

const costs: number[] = [];
let cost = 0;
let played = 0;

/** Adds the duration of a method's calls to the cost of the tick. */
function clock(prototype: object, name: string): void {
  const methods = prototype as Record<string, (...args: unknown[]) => unknown>;
  const method = methods[name];
  methods[name] = function timed(...args) {
    const begin = performance.now();
    const answer = method.apply(this, args);
    cost += performance.now() - begin;
    return answer;
  };
}
clock(CameraScript.prototype, "follow");
clock(LookThrough.prototype, "tick");

/** Plays a match, and reports the faults of the player's picture. */
export async function watchPicture({ hand = "thumb", ...order }: PictureOrder): Promise<CameraReport> {
  stage.resize(844, 390);
  costs.length = 0;
  const { match, standIn, end } = await startOrder({ ...order, byEye: hand === "person" });
  const watch = new CameraWatch(match);
  const Hand = HANDS[hand];
  const turner = Hand && new Hand(match);
  for (let i = 0; i < LONGEST && match.curPhase !== MatchPhase.end; i++) {
    standIn.play();
    if (match.mapMgr.cameraScript.followed) turner?.move();
    cost = 0;
    await ticks.step();
    if (match.mapMgr.cameraScript.followed && played++ > WARMS_UP) costs.push(cost);
    watch.look();
  }
  const { shares, moments } = watch.faults;
  end();
  const calm = costs.toSorted((a, b) => a - b).slice(0, Math.ceil(costs.length * 0.95));
  return { shares, moments, cost: calm.reduce((sum, ms) => sum + ms, 0) / (calm.length || 1) };
}
