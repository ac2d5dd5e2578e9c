import { Chance } from "./Chance.ts";

/** The source of all chance that decides something, so that a seeded match can be played again. */
export const random = new Chance();
