import { Vector3 } from "../../engine/space/Vector3.ts";

/** Where the gate stands, on every map. */
export const gatePlace = new Vector3();
