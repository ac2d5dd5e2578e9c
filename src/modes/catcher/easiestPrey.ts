import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import { goesToFree } from "./goesToFree.ts";

/** Metres that somebody may be farther off who lies there, or goes to free a prisoner; that runs about and would be followed round the castle; and by which another one has to be nearer than the present prey. */
const URGENT = 15;
const RUNS = 12;
const RESOLVE = 22;

function metresTo({ transform: { position } }: GameEntity, { transform }: GameEntity): number {
  const path = NavMgr.instance.findPath(position, transform.position);
  const metres = path.success ? path.distance : roughWay(position, transform.position);
  path.recover();
  return metres;
}

/** Whom a player who hunts gets soonest. `isFirst`: nobody knows of the hunt yet, and runs. */
export function easiestPrey(hunter: GameEntity, hiders: readonly GameEntity[], isFirst: boolean): GameEntity | undefined {
  const cost = (hider: GameEntity): number => {
    const { isDown, isControlMachine } = hider.stateSystem;
    const isPrey = hider === hunter.match.gameMgr.prey;
    // Who sets out after somebody at work goes on when that one runs.
    const effort = isDown || goesToFree(hider) ? -URGENT : isControlMachine || isFirst || isPrey ? 0 : RUNS;
    return metresTo(hunter, hider) + effort - (isPrey ? RESOLVE : 0);
  };
  const costs = new Map(hiders.map((hider) => [hider, cost(hider)]));
  return [...hiders].sort((a, b) => costs.get(a)! - costs.get(b)!)[0];
}
