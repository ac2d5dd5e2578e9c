import type { Figure } from "../scripts/bench.ts";
import { startPostgres } from "../scripts/startPostgres.ts";
import { saveOnManyServers } from "../tests/account/saveOnManyServers.ts";

const PLAYERS = 1000;
const SAVES = 100_000;

/** Saves on three servers with a common store, one of which is killed every few seconds. */
export async function run(): Promise<Figure[]> {
  const postgres = await startPostgres();
  const { acknowledged, kills, faults, seconds } = await saveOnManyServers(postgres.address, PLAYERS, SAVES / PLAYERS);
  await postgres.stop();
  for (const fault of faults) console.log(fault);
  return [
    {
      name: `confirmed saves while servers were killed ${kills} times`,
      value: acknowledged,
      unit: `in ${Math.round(seconds)} s`,
    },
    { name: "lost, outdated or incomplete saves", value: faults.length, unit: "of them", aim: "0" },
  ];
}
