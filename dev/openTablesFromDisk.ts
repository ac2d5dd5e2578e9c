import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { openTables } from "./openTables.ts";

/** In Node, for who wants to read the tables before a match. */
export async function openTablesFromDisk(): Promise<void> {
  readFilesFromDisk();
  await openTables();
}
