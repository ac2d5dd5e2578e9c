/** Tints of the surface "metal". */
export const IRON = "#605c68";
export const STEEL = "#6c7082";
export const BRASS = "#b98a42";
/** Tarnished brass, since bright brass looks like card in candlelight. */
export const OLD_BRASS = "#86683c";
