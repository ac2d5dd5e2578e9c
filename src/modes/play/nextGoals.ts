import type { Vector3 } from "../../engine/space/Vector3.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { Match } from "../../world/Match.ts";

/** Where hiders have to go next: to machines that wait, then to the grail, and at last through the gate. */
export function nextGoals({ machines, mapMgr, portal }: Match): readonly Vector3[] {
  const waiting = machines.filter(({ ismachine, state }) => ismachine && state !== MachineState.triggered);
  if (waiting.length) return waiting.map(({ checkPos }) => checkPos);
  return [mapMgr.curMap.doorOpenAniPlay ? gatePlace : portal.checkPos];
}
