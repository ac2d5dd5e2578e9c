import { shape } from "./EffectFile.ts";

/** A card, seen from both sides. */
export const card = (colour: string) =>
  shape().colour("#d8ccb0").box([0, 0, 0], [0.5, 0.72, 0.02]).colour(colour).box([0, 0, 0], [0.22, 0.3, 0.03]);
