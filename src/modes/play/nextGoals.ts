import type { Vector3 } from "../../engine/space/Vector3.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { Match } from "../../world/Match.ts";

/**
 * Where hiders have to go next: to machines that wait, then to the grail, and at last through the gate. One at which a
 * friend works needs nobody else, unless it is the last.
 */
export function nextGoals({ machines, machineMStates, mapMgr, portal, roleEntity }: Match): readonly Vector3[] {
  const waiting = machines.filter(({ ismachine, state }) => ismachine && state !== MachineState.triggered);
  const isTaken = ({ _index }: MachineObject) => machineMStates[_index].isUsed() && !machineMStates[_index].isUsedBy(roleEntity._index);
  const free = waiting.filter((machine) => roleEntity.roleData.type === EntityType.Boss || !isTaken(machine));
  if (waiting.length) return (free.length ? free : waiting).map(({ checkPos }) => checkPos);
  return [mapMgr.curMap.doorOpenAniPlay ? gatePlace : portal.checkPos];
}
