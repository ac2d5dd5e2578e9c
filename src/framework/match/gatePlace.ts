import { fixedVector } from "../../engine/space/fixedVector.ts";

/** Position of the gate on all maps. */
export const gatePlace = fixedVector();
