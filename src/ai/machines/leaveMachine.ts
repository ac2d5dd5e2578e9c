import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";

/** Makes a machine free, unless it is full. */
export function leaveMachine(entity: GameEntity, machine: MachineObject): void {
  const state = entity.match.gameMgr.machineMStates[machine._index];
  state.release(entity._index);
  machine.isControlled = false;
  machine.state = machine.waterPro < fullMachine ? MachineState.StandBy : MachineState.triggered;
}
