import { mkdirSync } from "node:fs";
import { dirname } from "node:path";
import Embedded from "libsql";
import type { Database } from "./Database.ts";

/** Time to wait for another server that writes to the file, in ms. */
const LOCK_TIMEOUT = 10_000;
const SIZE_QUERY = "select page_count * page_size as bytes from pragma_page_count(), pragma_page_size()";
/** Upgrades files of earlier versions. */
const ADD_SENT_COLUMN = "alter table modules add column sent integer not null default 0";

/**
 * Opens an embedded database, and creates its file if necessary; ":memory:" is temporary. Throws without changes if the
 * file is damaged or has other tables.
 *
 * Confirmed saves survive a crash of the process. After a power failure the last ones may be missing; the game has newer
 * copies then and uploads them again.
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
    size: async () => (prepare(SIZE_QUERY).get() as { bytes: number }).bytes,
    close: async () => void database.close(),
  };
}

function open(file: string): Embedded.Database {
  if (file !== ":memory:") mkdirSync(dirname(file), { recursive: true });
  const database = new Embedded(file, { timeout: LOCK_TIMEOUT });
  try {
    if (!isPlayerDatabase(database)) throw new Error("it has other tables");
    database.pragma("journal_mode = WAL");
    database.pragma("synchronous = NORMAL");
    database.transaction(() => upgrade(database)).immediate();
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

const count = (database: Embedded.Database, text: string) =>
  (database.prepare(`select count(*) as found from ${text}`).get() as { found: number }).found;

/** Whether it is new or has the tables of this server. */
function isPlayerDatabase(database: Embedded.Database): boolean {
  const columns = "pragma_table_info('modules') where name in ('account', 'module', 'updatetime', 'data')";
  return !count(database, "sqlite_master") || count(database, columns) === 4;
}

function upgrade(database: Embedded.Database): void {
  const columns = "pragma_table_info('modules')";
  if (count(database, columns) && !count(database, `${columns} where name = 'sent'`)) database.exec(ADD_SENT_COLUMN);
}
