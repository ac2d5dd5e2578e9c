import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { realWay } from "../../systems/memory/realWay.ts";
import { goesToFree } from "./goesToFree.ts";

/** Metres that somebody may be farther off who lies there, or goes to free a prisoner; that runs about and would be followed round the castle; and by which another one has to be nearer than the present prey. */
const URGENT = 15;
const RUNS = 12;
const RESOLVE = 22;

/** Whom a player who hunts gets soonest. `isFirst`: nobody knows of the hunt yet, and runs. */
export function easiestPrey(hunter: GameEntity, hiders: readonly GameEntity[], isFirst: boolean): GameEntity | undefined {
  const cost = (hider: GameEntity): number => {
    const { isDown, isControlMachine } = hider.stateSystem;
    const isPrey = hider === hunter.match.gameMgr.prey;
    // Who sets out after somebody at work goes on when that one runs.
    const effort = isDown || goesToFree(hider) ? -URGENT : isControlMachine || isFirst || isPrey ? 0 : RUNS;
    return realWay(hunter.transform.position, hider.transform.position) + effort - (isPrey ? RESOLVE : 0);
  };
  const costs = new Map(hiders.map((hider) => [hider, cost(hider)]));
  return [...hiders].sort((a, b) => costs.get(a)! - costs.get(b)!)[0];
}
