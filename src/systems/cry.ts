import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CRY_VOLUME, playFrom } from "./playFrom.ts";

/** Delay after the blow, in ms. Its sound would cover the cry. */
export const CRY_DELAY = 250;
/** Shortest time between two cries of a character, in ms. */
const CRY_INTERVAL = 600;

const lastCries = new WeakMap<GameEntity, number>();

/** Plays the cry of a hurt character. It is heard in the whole castle. */
export function cry(victim: GameEntity, delay = CRY_DELAY): void {
  const { now } = matchTimer;
  if (now - (lastCries.get(victim) ?? -Infinity) < CRY_INTERVAL) return;
  lastCries.set(victim, now);
  const { skinCfg, cfg } = victim.roleData;
  const manner = { faintest: CRY_VOLUME, speed: cfg.throat, ducksOthers: true };
  void matchTimer.wait(delay, victim).then(() => playFrom(victim, skinCfg.hitSound, manner));
}
