import { Color } from "three";

/** A colour with a share of its light: "#rrggbb". */
export const dimmed = (colour: string | number, share: number): string => `#${new Color(colour).multiplyScalar(share).getHexString()}`;
