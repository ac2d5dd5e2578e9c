import { mkdirSync } from "node:fs";
import { dirname } from "node:path";
import Embedded from "libsql";
import type { Database } from "./Database.ts";

/** ms that a save waits for another server's on the same file. */
const PATIENCE = 10_000;
const SIZE = "select page_count * page_size as bytes from pragma_page_count(), pragma_page_size()";
/** For files of earlier servers. */
const ADD_SENT = "alter table modules add column sent integer not null default 0";

/**
 * Accounts and saves in an embedded database; a file that isn't there yet is begun, and ":memory:" is forgotten at the
 * end. Throws, and changes nothing in the file, when it is damaged or holds something else.
 *
 * A killed process loses nothing that was answered. A power cut may take the last saves along; the game then
 * holds the newer copy and sends it again.
 */
export function openFileDatabase(file: string): Database {
  const database = open(file);
  const prepared = new Map<string, Embedded.Statement>();

  function prepare(text: string): Embedded.Statement {
    const statement = prepared.get(text) ?? database.prepare(text.replaceAll("$", "?"));
    prepared.set(text, statement);
    return statement;
  }

  return {
    numbered: "integer primary key",
    async query(text, values = []) {
      const statement = prepare(text);
      if (statement.reader) return statement.all(...values);
      statement.run(...values);
      return [];
    },
    isEmptyColumn: (error) => error instanceof Embedded.SqliteError && error.code === "SQLITE_CONSTRAINT_NOTNULL",
    size: async () => (prepare(SIZE).get() as { bytes: number }).bytes,
    close: async () => void database.close(),
  };
}

function open(file: string): Embedded.Database {
  if (file !== ":memory:") mkdirSync(dirname(file), { recursive: true });
  const database = new Embedded(file, { timeout: PATIENCE });
  try {
    if (!isOurs(database)) throw new Error("it holds other tables");
    database.pragma("journal_mode = WAL");
    database.pragma("synchronous = NORMAL");
    database.transaction(() => renew(database)).immediate();
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

const count = (database: Embedded.Database, text: string) =>
  (database.prepare(`select count(*) as found from ${text}`).get() as { found: number }).found;

/** New, or made by this server or an earlier one. */
function isOurs(database: Embedded.Database): boolean {
  const columns = "pragma_table_info('modules') where name in ('account', 'module', 'updatetime', 'data')";
  return !count(database, "sqlite_master") || count(database, columns) === 4;
}

function renew(database: Embedded.Database): void {
  const columns = "pragma_table_info('modules')";
  if (count(database, columns) && !count(database, `${columns} where name = 'sent'`)) database.exec(ADD_SENT);
}
