import { expect } from "vitest";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";

/** From now on characters find their ways. The answer ends the test: they go, and leave nothing behind. */
export function findWays(everybody: () => readonly GameEntity[]): () => void {
  NavMgr.instance.startCheck();
  return () => {
    NavMgr.instance.stopCheck();
    for (const entity of everybody()) entity.destroy();
    expect(matchTimer.pending).toBe(0);
  };
}
