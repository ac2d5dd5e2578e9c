import { prizePools } from "./prizePools.ts";

/** Prize pools of the medicine cabinet. */
export const packagePools = prizePools;
