import type { MachineObject } from "./MachineObject.ts";
import { MachineState } from "./MachineState.ts";

/** Whether hiders still have to fill a machine. False for decoys. */
export const waitsForLight = ({ ismachine, state }: Pick<MachineObject, "ismachine" | "state">): boolean =>
  ismachine && state !== MachineState.triggered;
