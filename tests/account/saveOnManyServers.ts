import { setTimeout as wait } from "node:timers/promises";
import { SavingPlayer } from "./SavingPlayer.ts";
import { ServerCaller } from "./ServerCaller.ts";
import { ServerProcess } from "./ServerProcess.ts";

/** ms by which the servers' clocks are fast. */
const CLOCKS = [0, 1500, -1500];
/** ms between a server's start and the next one's end. */
const PAUSE = 2000;
/** ms after which a player doesn't wait for an answer any more. */
const PATIENCE = 5000;

interface Report {
  acknowledged: number;
  kills: number;
  seconds: number;
  faults: string[];
}

/**
 * Players save and fetch at three servers that share a store. Each request goes to any of them, while one after the
 * other is killed and started again.
 */
export async function saveOnManyServers(store: string, players: number, savesEach: number): Promise<Report> {
  const servers = CLOCKS.map(() => new ServerProcess(store));
  await Promise.all(servers.map((server, index) => server.start(CLOCKS[index])));
  const caller = new ServerCaller(players, PATIENCE);
  const anyServer = () => servers[Math.floor(Math.random() * servers.length)].address;
  const everybody = Array.from(
    { length: players },
    (_, index) => new SavingPlayer(`somebody${1000 + index}`, caller, anyServer),
  );
  const begin = performance.now();
  const end = new AbortController();
  const killing = killByTurns(servers, end.signal);
  await Promise.all(everybody.map((player) => player.play(savesEach)));
  const seconds = (performance.now() - begin) / 1000;
  end.abort();
  const kills = await killing;
  caller.close();
  await Promise.all(servers.map((server) => server.remove()));
  const acknowledged = everybody.reduce((sum, player) => sum + player.acknowledged, 0);
  return { acknowledged, kills, seconds, faults: everybody.flatMap((player) => player.faults) };
}

async function killByTurns(servers: readonly ServerProcess[], end: AbortSignal): Promise<number> {
  let kills = 0;
  for (; !end.aborted; kills++) {
    const index = kills % servers.length;
    await servers[index].kill();
    await servers[index].start(CLOCKS[index]);
    await wait(PAUSE, undefined, { signal: end }).catch(() => {});
  }
  return kills;
}
