import { createHash, randomBytes } from "node:crypto";
import type Database from "libsql";
import { openDatabase } from "./openDatabase.ts";

/** A token is renewed at every login; the game itself throws one away after seven days. */
const TOKEN_LIFETIME = 30 * 24 * 3600_000;

const SCHEMA = `
  create table if not exists accounts (
    id integer primary key,
    login text not null unique,
    advertDay integer not null default 0,
    adverts integer not null default 0
  ) strict;
  create table if not exists tokens (
    token text primary key,
    account integer not null references accounts (id),
    created integer not null
  ) strict, without rowid;
  create index if not exists tokensByAge on tokens (created);
  create table if not exists modules (
    account integer not null references accounts (id),
    module text not null,
    updatetime integer not null,
    data text not null,
    sent integer not null default 0,
    primary key (account, module)
  ) strict;
`;
/** For databases of earlier servers. */
const ADD_SENT = "alter table modules add column sent integer not null default 0";

/** One part of a player's save, with the server time at which it was last stored. */
export interface StoredModule {
  module: string;
  updatetime: number;
  /** JSON text, given back letter by letter: by it a device knows its own copy. */
  data: string;
}

/**
 * Accounts, login tokens and saves in an embedded database. Names and tokens open accounts, so only their
 * digests are stored.
 *
 * A killed process loses nothing that was answered. A power cut may take the last saves along; the game then
 * holds the newer copy and sends it again.
 */
export class PlayerStore {
  private readonly database: Database.Database;
  private readonly sql;

  constructor(file: string) {
    this.database = openDatabase(file);
    this.database.transaction(() => this.addTables()).immediate();
    const prepare = (text: string) => this.database.prepare(text);
    this.sql = {
      size: prepare("select page_count * page_size as bytes from pragma_page_count(), pragma_page_size()"),
      addAccount: prepare("insert into accounts (login) values (?) on conflict do nothing"),
      account: prepare("select id from accounts where login = ?"),
      dropOldTokens: prepare("delete from tokens where created < ?"),
      addToken: prepare("insert into tokens values (?, ?, ?)"),
      tokenOwner: prepare("select account from tokens where token = ? and created >= ?"),
      modules: prepare("select module, updatetime, data from modules where account = ?"),
      // What seems to come from the future was sent before the clock was set back.
      saveModules: prepare(
        `insert into modules (account, updatetime, sent, module, data)
         select ?1, ?2, ?4, value ->> 'module', value ->> 'data' from json_each(?3)
         where not exists (
           select 1 from modules, json_each(?3)
           where account = ?1 and module = value ->> 'module' and sent > ?4 and sent <= ?2
         )
         on conflict do update
         set updatetime = max(excluded.updatetime, updatetime + 1), sent = excluded.sent, data = excluded.data
         returning module, updatetime`,
      ),
      watchAdvert: prepare(
        `update accounts set adverts = iif(advertDay = ?2, adverts, 0) + 1, advertDay = ?2
         where id = ?1 returning adverts`,
      ),
      adverts: prepare("select adverts from accounts where id = ? and advertDay = ?"),
    };
  }

  private addTables(): void {
    this.database.exec(SCHEMA);
    const columns = this.database.prepare("select name from pragma_table_info('modules')").all() as { name: string }[];
    if (!columns.some(({ name }) => name === "sent")) this.database.exec(ADD_SENT);
  }

  /** In bytes. */
  get size(): number {
    return (this.sql.size.get() as { bytes: number }).bytes;
  }

  hasAccount(login: string): boolean {
    return this.sql.account.get(digest(login)) !== undefined;
  }

  /** Opens the account of this login, making it when it is new. */
  logIn(login: string, now: number): { token: string; userid: number } {
    const name = digest(login);
    const work = () => {
      this.sql.dropOldTokens.run(now - TOKEN_LIFETIME);
      this.sql.addAccount.run(name);
      const { id } = this.sql.account.get(name) as { id: number };
      const token = randomBytes(24).toString("base64url");
      this.sql.addToken.run(digest(token), id, now);
      return { token, userid: id };
    };
    return this.database.transaction(work).immediate();
  }

  accountOf(token: string, now: number): number | undefined {
    const row = this.sql.tokenOwner.get(digest(token), now - TOKEN_LIFETIME) as { account: number } | undefined;
    return row?.account;
  }

  modules(account: number): StoredModule[] {
    return this.sql.modules.all(account) as StoredModule[];
  }

  /**
   * Stores all, or none when one of them was sent (`sent`) before what is stored already: then undefined.
   * Each module's time grows with every save, even when the clock was set back.
   */
  saveModules(account: number, modules: readonly Omit<StoredModule, "updatetime">[], sent: number, now: number) {
    const saved = this.sql.saveModules.all(account, now, JSON.stringify(modules), sent) as Omit<StoredModule, "data">[];
    return saved.length === modules.length ? saved : undefined;
  }

  /** Counts one more watched advert and says how many it makes on this day. */
  watchAdvert(account: number, day: number): number {
    return (this.sql.watchAdvert.get(account, day) as { adverts: number }).adverts;
  }

  watchedAdverts(account: number, day: number): number {
    return (this.sql.adverts.get(account, day) as { adverts: number } | undefined)?.adverts ?? 0;
  }

  close(): void {
    this.database.close();
  }
}

function digest(secret: string): string {
  return createHash("sha256").update(secret).digest("hex");
}
