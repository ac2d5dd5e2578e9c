import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { openTables } from "../openTables.ts";

/** In Node, for who wants to read them before a match. */
export async function loadTables(): Promise<void> {
  readFilesFromDisk();
  await openTables();
}
