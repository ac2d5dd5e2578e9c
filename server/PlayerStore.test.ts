import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import Database from "libsql";
import pg from "pg";
import { afterAll, afterEach, describe, expect, it, vi } from "vitest";
import { startPostgres } from "../scripts/startPostgres.ts";
import { openStore, type StorePlace } from "./openStore.ts";
import type { PlayerStore } from "./PlayerStore.ts";

const DAY = 24 * 3600_000;
const folder = mkdtempSync(join(tmpdir(), "players-"));
const postgres = await startPostgres();
const { address } = postgres;
const opened: PlayerStore[] = [];

afterEach(async () => {
  await Promise.all(opened.splice(0).map((store) => store.close()));
});
afterAll(async () => {
  rmSync(folder, { recursive: true });
  await postgres.stop();
});

async function open(place: StorePlace): Promise<PlayerStore> {
  const store = await openStore(place);
  opened.push(store);
  return store;
}

let accounts = 0;
const newAccount = async (store: PlayerStore) => (await store.logIn(`player ${++accounts}`, 10)).userid;
const named = (data: string, ...names: string[]) => names.map((module) => ({ module, data }));

describe.each<[string, StorePlace]>([
  ["a file", { file: join(folder, "players.db") }],
  ["PostgreSQL", { address }],
  // Such as distributed databases.
  [
    "a store with serializable transactions",
    { address: `${address}?options=-c%20default_transaction_isolation%3Dserializable` },
  ],
])("players' store in %s", (_, place) => {
  it("saves all modules or none, and returns them unchanged", async () => {
    const store = await open(place);
    const account = await newAccount(store);
    const text = `{"b" : 1.0, "b":"$1 ''\\u0041 月 \\ud83d\\udc7b 👻", "a": "${"x".repeat(10_000)}"}`;
    expect(await store.saveModules(account, named(text, "taskInfo", "itemInfo"), 12, 20)).toEqual([
      { module: "taskInfo", updatetime: 20 },
      { module: "itemInfo", updatetime: 20 },
    ]);
    expect(await store.saveModules(account, named("[1]", "currencyInfo", "itemInfo"), 11, 20)).toBeUndefined();
    const stored = await store.modules(account);
    expect(stored.map(({ module }) => module).toSorted()).toEqual(["itemInfo", "taskInfo"]);
    for (const { data } of stored) expect(data).toBe(text);
    const twice = [...named("[3]", "itemInfo", "currencyInfo"), ...named("[4]", "itemInfo")];
    expect(await store.saveModules(account, twice, 13, 20)).toMatchObject([
      { updatetime: 21 },
      { updatetime: 20 },
      { updatetime: 21 },
    ]);
    expect(await store.modules(account)).toContainEqual({ module: "itemInfo", updatetime: 21, data: "[4]" });
  });

  it("recognises outdated saves despite different clocks, and accepts new ones after the clock was set back", async () => {
    const store = await open(place);
    const account = await newAccount(store);
    const save = (sent: number, now: number) => store.saveModules(account, named(`[${sent}]`, "itemInfo"), sent, now);
    expect(await save(100_000, 99_000)).toHaveLength(1);
    expect(await save(99_900, 98_000)).toBeUndefined();
    expect(await save(40_000, 40_000)).toEqual([{ module: "itemInfo", updatetime: 99_001 }]);
  });

  it("keeps the last save complete when several servers save at once", async () => {
    const stores = await Promise.all([1, 2, 3, 4].map(() => open(place)));
    const login = `player ${++accounts}`;
    const ids = await Promise.all(stores.map((store) => store.logIn(login, 10)));
    const [{ userid }] = ids;
    expect(new Set(ids.map((id) => id.userid))).toEqual(new Set([userid]));
    const names = ["itemInfo", "currencyInfo"];
    for (let sent = 0; sent < 200; sent += 4) {
      await Promise.all(
        [2, 0, 3, 1].map((later, i) =>
          stores[i].saveModules(
            userid,
            named(`[${sent + later}]`, ...(i % 2 ? names : names.toReversed())),
            sent + later,
            1000,
          ),
        ),
      );
      expect(await stores[0].modules(userid)).toMatchObject([{ data: `[${sent + 3}]` }, { data: `[${sent + 3}]` }]);
    }
  });

  it("deletes logins after thirty days, and counts adverts by day", async () => {
    const store = await open(place);
    const { token, userid } = await store.logIn("somebody", DAY);
    expect([await store.accountOf(token, 31 * DAY), await store.accountOf(token, 31 * DAY + 1)]).toEqual([
      userid,
      undefined,
    ]);
    expect([
      await store.watchAdvert(userid, 1),
      await store.watchAdvert(userid, 1),
      await store.watchAdvert(userid, 2),
    ]).toEqual([1, 2, 1]);
    expect([await store.watchedAdverts(userid, 2), await store.watchedAdverts(userid, 3)]).toEqual([1, 0]);
    expect(await store.size()).toBeGreaterThan(1000);
  });
});

describe("a shared store", () => {
  it("recovers after all connections were cut", async () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    const store = await open({ address });
    const account = await newAccount(store);
    const save = () => store.saveModules(account, named("{}", "itemInfo"), 1, 10).catch(() => undefined);
    const cut =
      "select pg_terminate_backend(pid) from pg_stat_activity where pid <> pg_backend_pid() and usename = current_user";
    const other = new pg.Client(address);
    await other.connect();
    for (let round = 0; round < 5; round++) await Promise.all([...Array.from({ length: 30 }, save), other.query(cut)]);
    await other.end();
    await expect.poll(save).toHaveLength(1);
    log.mockRestore();
  });

  it("fails to open a missing or foreign database without revealing the password", async () => {
    const diary = await startPostgres();
    const writer = new pg.Client(diary.address);
    await writer.connect();
    await writer.query("create table modules (day text)");
    await writer.end();
    for (const wrong of [diary.address, "postgres://castle:secret@127.0.0.1:1/none", "secret"]) {
      const { message } = await openStore({ address: wrong }).then(
        () => ({ message: "opened" }),
        (error: Error) => error,
      );
      expect(message).toMatch(/^Accounts can't be kept in the store of DATABASE_URL \(.+\)/);
      expect(message).not.toContain("secret");
    }
    await diary.stop();
  });
});

function makeDatabase(name: string, content: string): string {
  const file = join(folder, name);
  const database = new Database(file);
  database.exec(content);
  database.close();
  return file;
}

describe("a file of accounts", () => {
  it("continues with the database of an earlier server", async () => {
    const file = makeDatabase(
      "earlier.db",
      `create table modules (
        account integer not null, module text not null, updatetime integer not null, data text not null,
        primary key (account, module)
      ) strict;
      insert into modules values (1, 'itemInfo', 5, '{"_props":{"8":3}}');`,
    );
    const store = await open({ file });
    expect(await store.modules(1)).toEqual([{ module: "itemInfo", updatetime: 5, data: '{"_props":{"8":3}}' }]);
    const { userid } = await store.logIn("somebody", 10);
    expect(await store.saveModules(userid, named("{}", "itemInfo"), 9, 10)).toEqual([
      { module: "itemInfo", updatetime: 10 },
    ]);
  });

  it("waits while another server writes to the same file", async () => {
    const file = join(folder, "shared.db");
    const store = await open({ file });
    const account = await newAccount(store);
    const writeSlowly = `
      const database = new (require("libsql"))(process.argv[1]);
      database.exec("begin immediate");
      console.log("writing");
      setTimeout(() => database.exec("commit"), 300);`;
    const other = spawn(process.execPath, ["-e", writeSlowly, file], { stdio: ["ignore", "pipe", "inherit"] });
    await once(other.stdout, "data");
    expect(await store.saveModules(account, named("{}", "itemInfo"), 9, 10)).toHaveLength(1);
  });

  it.each([
    [
      "isn't a database",
      () => writeFileSync(join(folder, "wrong.db"), "Dear diary, today I hid in a wardrobe. ".repeat(50)),
    ],
    [
      "belongs to another program",
      () => makeDatabase("wrong.db", "create table diary (day text); create table modules (name text);"),
    ],
  ])("is named in the error if it %s, and isn't changed", async (_, write) => {
    const file = join(folder, "wrong.db");
    rmSync(file, { force: true });
    write();
    const before = readFileSync(file);
    await expect(openStore({ file })).rejects.toThrow(file);
    expect(readFileSync(file).equals(before)).toBe(true);
  });
});
