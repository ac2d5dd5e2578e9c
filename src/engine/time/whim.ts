import { Chance } from "./Chance.ts";

/** Chance for what is only heard or seen: a new sound changes nothing of how a seeded match goes. */
export const whim = new Chance();
