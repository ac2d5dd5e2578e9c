import { Color } from "three";

/** A colour multiplied by a factor in linear light, as "#rrggbb". */
export const dimmed = (colour: string | number, share: number): string => `#${new Color(colour).multiplyScalar(share).getHexString()}`;
