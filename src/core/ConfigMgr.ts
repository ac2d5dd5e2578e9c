import { addressAccessors } from "./config/addressAccessors.ts";
import { getBuffStackResult } from "./config/buffStacking.ts";
import { lookups } from "./config/lookups.ts";
import { tableAccessors } from "./config/tableAccessors.ts";
import { tableStore } from "./config/tableStore.ts";

/** Access to the data tables. Missing rows give undefined, or empty values. */
export const ConfigMgr = {
  instance: { ...tableStore, ...tableAccessors, ...addressAccessors, ...lookups, getBuffStackResult },
};
