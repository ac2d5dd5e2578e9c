import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isOpenToBlow } from "../systems/isOpenToBlow.ts";

/** Metres to either side, and above the feet. */
const SWEEP = 0.2;
const HEAD = 1.5;

/** The same as `isOpenToBlow`; but the player's arm sweeps round corners and over furniture, and meets whom the player sees half of. Boards don't help who was found behind them. */
export function isOpenToBlade(catcher: GameEntity, hider: GameEntity): boolean {
  const isHalfOpen = () => isOpenToBlow(catcher, hider, HEAD) || [-SWEEP, SWEEP].some((aside) => isOpenToBlow(catcher, hider, undefined, aside));
  if (hider.stateSystem.isFoundOut) return true;
  return isOpenToBlow(catcher, hider) || (catcher.isMainRole && isHalfOpen());
}
