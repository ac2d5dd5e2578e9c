import { prizePools } from "./prizePools.ts";

/** Prize pools of the divination. Goods 105 stand for fragments of the current star sign's skin. */
export const divinationPool = prizePools;
