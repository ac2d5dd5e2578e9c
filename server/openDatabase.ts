import { mkdirSync } from "node:fs";
import { dirname } from "node:path";
import Database from "libsql";

/** ms that a save waits for another server's on the same file. */
const PATIENCE = 10_000;

/**
 * Opens the file of accounts and saves; one that isn't there yet is begun. Throws a sentence that names it, and changes
 * nothing in it, when it is damaged or holds something else.
 */
export function openDatabase(file: string): Database.Database {
  if (file !== ":memory:") mkdirSync(dirname(file), { recursive: true });
  let database: Database.Database | undefined;
  try {
    database = new Database(file, { timeout: PATIENCE });
    if (!isOurs(database)) throw new Error("it holds other tables");
    database.pragma("journal_mode = WAL");
    database.pragma("synchronous = NORMAL");
    return database;
  } catch (error) {
    database?.close();
    const reason = error instanceof Error ? error.message : String(error);
    throw new Error(`Accounts can't be kept in ${file} (${reason}). Set DATABASE_FILE to another file.`, { cause: error });
  }
}

/** New, or made by this server or an earlier one. */
function isOurs(database: Database.Database): boolean {
  const count = (text: string) => (database.prepare(`select count(*) as found from ${text}`).get() as { found: number }).found;
  return !count("sqlite_master") || count("pragma_table_info('modules') where name in ('account', 'module', 'updatetime', 'data')") === 4;
}
