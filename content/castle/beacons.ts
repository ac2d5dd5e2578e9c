import type { Plan } from "./Plan.ts";

/** Metres from a machine's foot to its light, and from the hall's floor to the grail's. */
const MACHINE_HEIGHT = 1.7;
const GRAIL_HEIGHT = 6.1;

/** Where a light may go on or off in a match, and is seen far round: over each place for a machine, and in the grail. */
export const beacons = ({ machines, portal, storeys }: Plan): [number, number, number][] => [
  ...machines.map(({ storey, at: [x, z] }): [number, number, number] => [x, storeys[storey] + MACHINE_HEIGHT, z]),
  [portal.at[0], GRAIL_HEIGHT, portal.at[1]],
];
