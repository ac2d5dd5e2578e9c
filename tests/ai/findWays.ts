import { expect } from "vitest";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";

/** Starts path finding. Returns a function that removes all characters and checks that nothing is left of them. */
export function findWays(characters: () => readonly GameEntity[]): () => void {
  NavMgr.instance.startCheck();
  return () => {
    NavMgr.instance.stopCheck();
    for (const entity of characters()) entity.destroy();
    expect(matchTimer.pending).toBe(0);
  };
}
