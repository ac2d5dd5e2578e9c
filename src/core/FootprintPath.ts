import { prefabPaths } from "./prefabPaths.ts";

/** Marks of the tutorial: a footprint, and a place to hide. */
export const FootprintPath = prefabPaths(["footprint", "hidpoint"]);
