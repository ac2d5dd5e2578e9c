import { GRAIL_LIGHT } from "./grail.ts";
import type { Plan } from "./Plan.ts";

/** Metres from a machine's foot to its light. */
const MACHINE_LIGHT = 1.7;

/** Where a light may go on or off in a match, and is seen far round: over each place for a machine, and in the grail. */
export const beacons = ({ machines, portal, storeys }: Plan): [number, number, number][] => [
  ...machines.map(({ storey, at: [x, z] }): [number, number, number] => [x, storeys[storey] + MACHINE_LIGHT, z]),
  [portal.at[0], portal.height + GRAIL_LIGHT, portal.at[1]],
];
