import { addressAccessors } from "./config/addressAccessors.ts";
import { getBuffStackResult } from "./config/buffStacking.ts";
import { lookups } from "./config/lookups.ts";
import { tableAccessors } from "./config/tableAccessors.ts";
import { tableStore } from "./config/tableStore.ts";

/** Reads the data tables. Answers "absent" for an id that a table lacks. */
export const ConfigMgr = {
  instance: { ...tableStore, ...tableAccessors, ...addressAccessors, ...lookups, getBuffStackResult },
};
