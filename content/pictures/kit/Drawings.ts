import type { Brush } from "./Brush.ts";

/** Functions that draw pictures, by path. The brush has the size from `public/res/pictures.json`. */
export type Drawings = Record<string, (brush: Brush) => void>;
