import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { ECHO, playFrom } from "./playFrom.ts";

/** ms after the blow: a cry or groan in the same moment would drown in it. */
export const LATE = 250;
/** ms in which nobody has breath for a second one. */
const BREATH = 600;

const last = new WeakMap<GameEntity, number>();

/** Who is hurt cries out, each with a throat of its own; the whole castle hears it. */
export function cry(victim: GameEntity, delay = LATE): void {
  const { now } = matchTimer;
  if (now - (last.get(victim) ?? -Infinity) < BREATH) return;
  last.set(victim, now);
  const { skinCfg, cfg } = victim.roleData;
  const manner = { faintest: ECHO, speed: cfg.throat, ducksOthers: true };
  void matchTimer.wait(delay, victim).then(() => playFrom(victim, skinCfg.hitSound, manner));
}
