import type { MachineObject } from "./MachineObject.ts";
import { MachineState } from "./MachineState.ts";

/** A real machine, not a decoy, that hiders still have to light. */
export const waitsForLight = ({ ismachine, state }: Pick<MachineObject, "ismachine" | "state">): boolean =>
  ismachine && state !== MachineState.triggered;
