import { availableParallelism } from "node:os";
import { expect, test } from "vitest";
import { findFaults } from "../../dev/matches/findFaults.ts";
import { orderMatches } from "../../dev/matches/orderMatches.ts";
import { playOnAllCores } from "../../dev/matches/playOnAllCores.ts";
import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";

test("two dozen matches of all kinds end without errors and leftovers", { timeout: 900_000 }, async () => {
  await openTablesFromDisk();
  const reports = await playOnAllCores("match", orderMatches(24, 1), availableParallelism() / 2);
  expect([...findFaults(reports)]).toEqual([]);
});
