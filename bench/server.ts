/*
 * Measures what signed requests cost the server, first with its own file and then with PostgreSQL
 * as the store. Each run starts a server process, logs in 32 players and lets them load and save
 * in parallel, while processor time is read before and after. Single saves are timed afterwards,
 * when the server is otherwise idle. If PostgreSQL is installed, the processor time of its
 * processes is read from `/proc` and yields a third figure.
 */
import { readdirSync, readFileSync } from "node:fs";
import pg from "pg";
import type { Figure } from "../scripts/bench.ts";
import { startPostgres } from "../scripts/startPostgres.ts";
import { ServerCaller } from "../tests/account/ServerCaller.ts";
import { ServerProcess } from "../tests/account/ServerProcess.ts";

/**
 * Has to be a multiple of `PLAYERS`, so that the players together send exactly this number: 20,000
 * / 32 = 625 each.
 */
const REQUESTS = 20_000;
const PLAYERS = 32;
/** Saves that are timed one after another. */
const SINGLE_SAVES = 500;

interface Measured {
  /** Requests per second of processor time. */
  rate: number;
  /** Median time of a save without other requests, in ms. */
  save: number;
  /** Processor time of the store per request, in ms. */
  storeTime: number;
}

/**
 * Measures alternating loads and saves. `store`: see `ServerProcess`. `storeClock`: processor time of the store in ms.
 */
async function measure(store?: string, storeClock = () => 0): Promise<Measured> {
  const server = new ServerProcess(store);
  await server.start();
  const caller = new ServerCaller(PLAYERS, 60_000);
  const tasks = JSON.stringify({ _dailyLogin: 1, _dailyWinTimes: 3, _dailyHideMode: 2, _dailyTaskExp: 40 });
  const parcels = await Promise.all(
    Array.from({ length: PLAYERS }, async (_, player) => {
      // Logging in and packing happen once per player, before the measurement. The same two
      // parcels are then sent again and again.
      const token = await caller.logIn(server.address, `player${1000 + player}`);
      return [
        caller.pack("storage/get", { modules: ["taskInfo"] }, token),
        caller.pack("storage/set", { modules: [{ module: "taskInfo", data: tasks }] }, token),
      ];
    }),
  );
  const play = async (own: string[], requests: number) => {
    // Even steps load and odd steps save. Each player waits for the answer, so at most 32 requests
    // are under way.
    for (let i = 0; i < requests; i++) await caller.post(server.address, own[i % own.length]);
  };
  // Warms up the server with 32 × 50 = 1600 requests before the clocks are read.
  await Promise.all(parcels.map((own) => play(own, 50)));
  const [before, storeBefore] = [await server.workTime(), storeClock()];
  await Promise.all(parcels.map((own) => play(own, REQUESTS / PLAYERS)));
  const busy = ((await server.workTime()) - before) / 1000;
  const storeTime = (storeClock() - storeBefore) / REQUESTS;
  const times: number[] = [];
  for (let i = 0; i < SINGLE_SAVES; i++) {
    const begin = performance.now();
    await caller.post(server.address, parcels[0][1]);
    times.push(performance.now() - begin);
  }
  await server.remove();
  caller.close();
  // 20,000 requests in 4 s of processor time give a rate of 5000. The median is element 250 of the
  // 500 sorted times.
  return { rate: REQUESTS / busy, save: times.toSorted((a, b) => a - b)[SINGLE_SAVES / 2], storeTime };
}

/** Processor time of a process and its children in ms. Only on Linux. */
function timeOf(main: number): number {
  const stats = readdirSync("/proc")
    .filter(Number)
    .map((id) => {
      // The process name stands in brackets and may contain spaces, so the fields are split only
      // after it. The state letter comes first and is skipped. `rest[9]` and `rest[10]` are the
      // user and system time.
      const [, parent, ...rest] = readFileSync(`/proc/${id}/stat`, "utf8").split(") ")[1].split(" ").map(Number);
      // The main process also contributes the time of children that have ended and been waited
      // for, so their work isn't lost from the sum.
      return { id: Number(id), parent, ticks: rest[9] + rest[10] + (Number(id) === main ? rest[11] + rest[12] : 0) };
    });
  // Assumes clock ticks of 10 ms: 250 ticks are 2500 ms.
  return (
    10 * stats.filter(({ id, parent }) => id === main || parent === main).reduce((sum, { ticks }) => sum + ticks, 0)
  );
}

/**
 * Finds the main process as the parent of the one that serves this connection. That process ends
 * with the connection, so its entry is read before `end()`.
 */
async function mainProcess(address: string): Promise<number> {
  const client = new pg.Client(address);
  await client.connect();
  const { rows } = await client.query("select pg_backend_pid() as id");
  const stat = readFileSync(`/proc/${(rows as { id: number }[])[0].id}/stat`, "utf8");
  await client.end();
  return Number(stat.split(") ")[1].split(" ")[1]);
}

/** Measures the server with its file and with the shared store. */
export async function run(): Promise<Figure[]> {
  const file = await measure();
  const postgres = await startPostgres();
  // An id of 0 means that there are no separate processes to measure. It turns off the store's
  // clock and the last figure.
  const id = postgres.isInstalled ? await mainProcess(postgres.address) : 0;
  const shared = await measure(postgres.address, () => (id ? timeOf(id) : 0));
  await postgres.stop();
  const name = postgres.isInstalled ? "with PostgreSQL" : "with PostgreSQL inside Node";
  const figures: Figure[] = [
    {
      name: "signed requests per core",
      value: file.rate,
      unit: "per second",
      peer: { name, value: shared.rate },
    },
    { name: "time of a save", value: file.save, unit: "ms", peer: { name, value: shared.save } },
  ];
  if (id)
    figures.push({
      name: "requests per core of PostgreSQL",
      value: 1000 / shared.storeTime,
      unit: "per second",
    });
  return figures;
}
