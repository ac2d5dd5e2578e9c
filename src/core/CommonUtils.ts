import { cdn } from "./common/cdn.ts";
import { chance } from "./common/chance.ts";
import { lists } from "./common/lists.ts";
import { numbers } from "./common/numbers.ts";
import { texts } from "./common/texts.ts";

/** The small functions that the whole game shares. */
export const CommonUtils = { ...chance, ...lists, ...numbers, ...texts, ...cdn };
