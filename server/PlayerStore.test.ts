import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import Database from "libsql";
import { expect, it } from "vitest";
import { PlayerStore } from "./PlayerStore.ts";

it("goes on with the database of an earlier server", () => {
  const folder = mkdtempSync(join(tmpdir(), "players-"));
  const file = join(folder, "players.db");
  const before = new Database(file);
  before.exec(`
    create table modules (
      account integer not null, module text not null, updatetime integer not null, data text not null,
      primary key (account, module)
    ) strict;
    insert into modules values (1, 'itemInfo', 5, '{"_props":{"8":3}}');
  `);
  before.close();
  const store = new PlayerStore(file);
  expect(store.modules(1)).toEqual([{ module: "itemInfo", updatetime: 5, data: '{"_props":{"8":3}}' }]);
  const { userid } = store.logIn("somebody", 10);
  expect(store.saveModules(userid, [{ module: "itemInfo", data: "{}" }], 9, 10)).toEqual([{ module: "itemInfo", updatetime: 10 }]);
  store.close();
  rmSync(folder, { recursive: true });
});
