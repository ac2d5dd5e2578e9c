import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import Database from "libsql";
import { afterAll, expect, it } from "vitest";
import { PlayerStore } from "./PlayerStore.ts";

const folder = mkdtempSync(join(tmpdir(), "players-"));
afterAll(() => rmSync(folder, { recursive: true }));

function makeDatabase(name: string, content: string): string {
  const file = join(folder, name);
  const database = new Database(file);
  database.exec(content);
  database.close();
  return file;
}

it("goes on with the database of an earlier server", () => {
  const file = makeDatabase(
    "earlier.db",
    `create table modules (
      account integer not null, module text not null, updatetime integer not null, data text not null,
      primary key (account, module)
    ) strict;
    insert into modules values (1, 'itemInfo', 5, '{"_props":{"8":3}}');`,
  );
  const store = new PlayerStore(file);
  expect(store.modules(1)).toEqual([{ module: "itemInfo", updatetime: 5, data: '{"_props":{"8":3}}' }]);
  const { userid } = store.logIn("somebody", 10);
  expect(store.saveModules(userid, [{ module: "itemInfo", data: "{}" }], 9, 10)).toEqual([{ module: "itemInfo", updatetime: 10 }]);
  store.close();
});

it("takes all of a save or nothing of it", () => {
  const store = new PlayerStore(":memory:");
  const { userid } = store.logIn("somebody", 10);
  const save = (data: string, sent: number, ...names: string[]) =>
    store.saveModules(userid, names.map((module) => ({ module, data })), sent, 20);
  expect(save("[2]", 12, "itemInfo")).toHaveLength(1);
  expect(save("[1]", 11, "currencyInfo", "itemInfo")).toBeUndefined();
  expect(store.modules(userid)).toMatchObject([{ module: "itemInfo", data: "[2]" }]);
  expect(save("[3]", 13, "currencyInfo", "itemInfo")).toHaveLength(2);
  store.close();
});

it("waits its turn while another server writes into the same file", async () => {
  const file = join(folder, "shared.db");
  const store = new PlayerStore(file);
  const { userid } = store.logIn("somebody", 10);
  const writeSlowly = `
    const database = new (require("libsql"))(process.argv[1]);
    database.exec("begin immediate");
    console.log("writing");
    setTimeout(() => database.exec("commit"), 300);`;
  const other = spawn(process.execPath, ["-e", writeSlowly, file], { stdio: ["ignore", "pipe", "inherit"] });
  await once(other.stdout, "data");
  expect(store.saveModules(userid, [{ module: "itemInfo", data: "{}" }], 9, 10)).toHaveLength(1);
  store.close();
});

it.each([
  ["is no database", () => writeFileSync(join(folder, "wrong.db"), "Dear diary, today I hid in a wardrobe. ".repeat(50))],
  ["belongs to another program", () => makeDatabase("wrong.db", "create table diary (day text); create table modules (name text);")],
])("names a file that %s, and leaves it as it is", (_, write) => {
  const file = join(folder, "wrong.db");
  rmSync(file, { force: true });
  write();
  const before = readFileSync(file);
  expect(() => new PlayerStore(file)).toThrow(file);
  expect(readFileSync(file).equals(before)).toBe(true);
});
