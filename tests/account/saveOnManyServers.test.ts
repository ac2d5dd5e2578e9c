/*
 * Lets 100 players save 10 times each on servers that share one Postgres store, and expects all
 * 1000 saves acknowledged, no faults and at least one kill.
 */
import { expect, it } from "vitest";
import { startPostgres } from "../../scripts/startPostgres.ts";
import { saveOnManyServers } from "./saveOnManyServers.ts";

// `npm run bench servers` does this with a thousand players.
it("loses no acknowledged save when servers are killed", async () => {
  const postgres = await startPostgres();
  const { faults, acknowledged, kills } = await saveOnManyServers(postgres.address, 100, 10);
  await postgres.stop();
  expect(faults).toEqual([]);
  expect(acknowledged).toBe(1000);
  expect(kills).toBeGreaterThan(0);
});
