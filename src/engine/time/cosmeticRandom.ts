import { SeededRandom } from "./SeededRandom.ts";

/** Random numbers for sounds and pictures, which don't affect the match. */
export const cosmeticRandom = new SeededRandom();
