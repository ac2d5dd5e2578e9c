import { SeededRandom } from "./SeededRandom.ts";

/** Random numbers that affect the match. A seeded match can be repeated. */
export const random = new SeededRandom();
