/** Tints of the surface "metal". */
export const IRON = "#605c68";
export const STEEL = "#6c7082";
export const BRASS = "#b98a42";
/** Tarnished: bright brass by candlelight looks like card. */
export const OLD_BRASS = "#86683c";
