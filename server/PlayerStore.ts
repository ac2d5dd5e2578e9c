import { createHash, randomBytes } from "node:crypto";
import type { Database } from "./Database.ts";

const HOUR = 3600_000;
/** A token is renewed at every login; the game itself throws one away after seven days. */
const TOKEN_LIFETIME = 30 * 24 * HOUR;
/** ms by which the clocks of servers that share a store may differ. */
const CLOCKS_APART = 10_000;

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
 * Stores so many modules. One that was sent before what is stored would leave its data empty, and that fails them all.
 * What seems to come from the future was sent before the clock was set back.
 */
const saveModules = (count: number) => `
  insert into modules (account, updatetime, sent, module, data)
  values ${Array.from({ length: count }, (_, index) => `($1, $2, $3, $${4 + 2 * index}, $${5 + 2 * index})`).join()}
  on conflict (account, module) do update set
    updatetime = case when modules.updatetime < excluded.updatetime then excluded.updatetime else modules.updatetime + 1 end,
    sent = excluded.sent,
    data = case
      when modules.sent > excluded.sent and modules.sent <= excluded.updatetime + ${CLOCKS_APART} then null
      else excluded.data
    end
  returning module, updatetime`;

/** One part of a player's save, with the server time at which it was last stored. */
export interface StoredModule {
  module: string;
  updatetime: number;
  /** JSON text, given back letter by letter: by it a device knows its own copy. */
  data: string;
}

/** Accounts, login tokens and saves. Names and tokens open accounts, so only their digests are stored. */
export class PlayerStore {
  private oldTokensDropped = 0;

  private constructor(private readonly database: Database) {}

  /** Makes the tables where they are missing. When that fails, the database is closed. */
  static async open(database: Database): Promise<PlayerStore> {
    const store = new PlayerStore(database);
    try {
      for (const table of tables(database.numbered)) {
        // It also fails when another server makes the same one at this moment.
        await database.query(table).catch(() => database.query(table));
      }
      // Tables of another program have other columns.
      await Promise.all([store.modules(0), store.accountOf("", 0), store.watchedAdverts(0, 0)]);
      return store;
    } catch (error) {
      await database.close();
      throw error;
    }
  }

  /** In bytes. */
  size(): Promise<number> {
    return this.database.size();
  }

  async hasAccount(login: string): Promise<boolean> {
    return (await this.database.query("select id from accounts where login = $1", [digest(login)])).length > 0;
  }

  /** Opens the account of this login, making it when it is new. */
  async logIn(login: string, now: number): Promise<{ token: string; userid: number }> {
    await this.dropOldTokens(now);
    // The update changes nothing: with it the number comes back for an old account, too.
    const text =
      "insert into accounts (login) values ($1) on conflict (login) do update set login = excluded.login returning id";
    const [{ id }] = (await this.database.query(text, [digest(login)])) as { id: number }[];
    const token = randomBytes(24).toString("base64url");
    await this.database.query("insert into tokens (token, account, created) values ($1, $2, $3)", [
      digest(token),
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
    const [row] = (await this.database.query(text, [digest(token), now - TOKEN_LIFETIME])) as { account: number }[];
    return row?.account;
  }

  async modules(account: number): Promise<StoredModule[]> {
    return (await this.database.query("select module, updatetime, data from modules where account = $1", [
      account,
    ])) as StoredModule[];
  }

  /**
   * Stores all, or none when one of them was sent (`sent`) before what is stored already: then undefined.
   * Each module's time grows with every save, even when the clock was set back.
   */
  async saveModules(account: number, modules: readonly Omit<StoredModule, "updatetime">[], sent: number, now: number) {
    // In the same order everywhere: else two servers could wait for each other.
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

  /** Counts one more watched advert and says how many it makes on this day. */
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

function digest(secret: string): string {
  return createHash("sha256").update(secret).digest("hex");
}
