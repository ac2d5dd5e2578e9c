import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { openTables } from "./openTables.ts";

/** Loads the data tables in Node. */
export async function openTablesFromDisk(): Promise<void> {
  readFilesFromDisk();
  await openTables();
}
