import { createHash, randomBytes } from "node:crypto";
import type { Database } from "./Database.ts";

const HOUR = 3600_000;
/** Tokens are renewed at each login; the game deletes them after seven days. */
const TOKEN_LIFETIME = 30 * 24 * HOUR;
/** Largest difference between the clocks of several servers, in ms. */
const MAX_CLOCK_DIFFERENCE = 10_000;

const tables = (numbered: string) => [
  `create table if not exists accounts (
    id ${numbered},
    login text not null unique,
    advertDay bigint not null default 0,
    adverts bigint not null default 0
  )`,
  `create table if not exists tokens (
    token text primary key,
    account bigint not null references accounts (id),
    created bigint not null
  )`,
  "create index if not exists tokensByAge on tokens (created)",
  `create table if not exists modules (
    account bigint not null,
    module text not null,
    updatetime bigint not null,
    data text not null,
    sent bigint not null default 0,
    primary key (account, module)
  )`,
];

/**
 * Statement that stores a number of modules. A module older than the stored one gets no data, which violates a
 * constraint, so that none is stored. Stored times in the future are ignored, since the clock was set back.
 */
const saveModules = (count: number) => `
  insert into modules (account, updatetime, sent, module, data)
  values ${Array.from({ length: count }, (_, index) => `($1, $2, $3, $${4 + 2 * index}, $${5 + 2 * index})`).join()}
  on conflict (account, module) do update set
    updatetime = case when modules.updatetime < excluded.updatetime then excluded.updatetime else modules.updatetime + 1 end,
    sent = excluded.sent,
    data = case
      when modules.sent > excluded.sent and modules.sent <= excluded.updatetime + ${MAX_CLOCK_DIFFERENCE} then null
      else excluded.data
    end
  returning module, updatetime`;

/** A module of a player's save. `updatetime`: server time at which it was stored. */
export interface StoredModule {
  module: string;
  updatetime: number;
  /** JSON text, returned unchanged: devices recognise their own copy by it. */
  data: string;
}

/** Accounts, login tokens and saves. Names and tokens are stored as hashes only. */
export class PlayerStore {
  private oldTokensDropped = 0;

  private constructor(private readonly database: Database) {}

  /** Creates missing tables. Closes the database after an error. */
  static async open(database: Database): Promise<PlayerStore> {
    const store = new PlayerStore(database);
    try {
      for (const table of tables(database.numbered)) {
        // Retries, since another server may be creating the table.
        await database.query(table).catch(() => database.query(table));
      }
      // Fails if the tables belong to another program.
      await Promise.all([store.modules(0), store.accountOf("", 0), store.watchedAdverts(0, 0)]);
      return store;
    } catch (error) {
      await database.close();
      throw error;
    }
  }

  /** Size in bytes. */
  size(): Promise<number> {
    return this.database.size();
  }

  async hasAccount(login: string): Promise<boolean> {
    return (await this.database.query("select id from accounts where login = $1", [hash(login)])).length > 0;
  }

  /** Logs in to an account, which is created if necessary. */
  async logIn(login: string, now: number): Promise<{ token: string; userid: number }> {
    await this.dropOldTokens(now);
    // The update has no effect, but makes the statement return the id of an existing account.
    const text =
      "insert into accounts (login) values ($1) on conflict (login) do update set login = excluded.login returning id";
    const [{ id }] = (await this.database.query(text, [hash(login)])) as { id: number }[];
    const token = randomBytes(24).toString("base64url");
    await this.database.query("insert into tokens (token, account, created) values ($1, $2, $3)", [
      hash(token),
      id,
      now,
    ]);
    return { token, userid: id };
  }

  private async dropOldTokens(now: number): Promise<void> {
    if (now - this.oldTokensDropped < HOUR) return;
    this.oldTokensDropped = now;
    await this.database.query("delete from tokens where created < $1", [now - TOKEN_LIFETIME]);
  }

  async accountOf(token: string, now: number): Promise<number | undefined> {
    const text = "select account from tokens where token = $1 and created >= $2";
    const [row] = (await this.database.query(text, [hash(token), now - TOKEN_LIFETIME])) as { account: number }[];
    return row?.account;
  }

  async modules(account: number): Promise<StoredModule[]> {
    return (await this.database.query("select module, updatetime, data from modules where account = $1", [
      account,
    ])) as StoredModule[];
  }

  /**
   * Stores all modules, or none if one of them was sent before the stored one; then returns undefined. The time of a
   * module increases with each save.
   */
  async saveModules(account: number, modules: readonly Omit<StoredModule, "updatetime">[], sent: number, now: number) {
    // Sorted, so that several servers can't deadlock.
    const latest = [...new Map(modules.map(({ module, data }) => [module, data]))].toSorted(([a], [b]) =>
      a < b ? -1 : 1,
    );
    if (!latest.length) return [];
    try {
      const rows = await this.database.query(saveModules(latest.length), [account, now, sent, ...latest.flat()]);
      const times = new Map(
        (rows as Omit<StoredModule, "data">[]).map(({ module, updatetime }) => [module, updatetime]),
      );
      return modules.map(({ module }) => ({ module, updatetime: times.get(module)! }));
    } catch (error) {
      if (this.database.isEmptyColumn(error)) return undefined;
      throw error;
    }
  }

  /** Counts a watched advert and returns the number for the day. */
  async watchAdvert(account: number, day: number): Promise<number> {
    const text = `
      update accounts set adverts = case when advertDay = $2 then adverts else 0 end + 1, advertDay = $2
      where id = $1 returning adverts`;
    const [{ adverts }] = (await this.database.query(text, [account, day])) as { adverts: number }[];
    return adverts;
  }

  async watchedAdverts(account: number, day: number): Promise<number> {
    const text = "select adverts from accounts where id = $1 and advertDay = $2";
    const [row] = (await this.database.query(text, [account, day])) as { adverts: number }[];
    return row?.adverts ?? 0;
  }

  close(): Promise<void> {
    return this.database.close();
  }
}

function hash(secret: string): string {
  return createHash("sha256").update(secret).digest("hex");
}
