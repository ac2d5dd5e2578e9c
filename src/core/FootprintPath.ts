import { prefabPaths } from "./prefabPaths.ts";

/** Markers of the tutorial: a footprint and a hide point. */
export const FootprintPath = prefabPaths(["footprint", "hidpoint"]);
