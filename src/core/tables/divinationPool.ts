import { prizePools } from "./prizePools.ts";

/** Prize pools of the divination. Goods 105 stands for fragments of the current sign's skin. */
export const divinationPool = prizePools;
