import type { Brush } from "./Brush.ts";

/** How pictures are drawn, by their path. Each brush has the size that the list of sizes gives. */
export type Drawings = Record<string, (brush: Brush) => void>;
