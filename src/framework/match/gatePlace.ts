import { fixedVector } from "../../engine/space/fixedVector.ts";

/** Where the gate stands, on every map. */
export const gatePlace = fixedVector();
