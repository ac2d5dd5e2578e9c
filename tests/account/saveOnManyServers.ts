import { setTimeout as wait } from "node:timers/promises";
import { SavingPlayer } from "./SavingPlayer.ts";
import { ServerCaller } from "./ServerCaller.ts";
import { ServerProcess } from "./ServerProcess.ts";

/** Clock errors of the servers, in ms. */
const CLOCK_ERRORS = [0, 1500, -1500];
/** ms from a server's restart until the next one is killed. */
const KILL_INTERVAL = 2000;
/** ms after which a request is given up. */
const TIMEOUT = 5000;

interface Report {
  acknowledged: number;
  kills: number;
  seconds: number;
  faults: string[];
}

/** Lets players save and load on three servers with a shared store, while one server after the other is killed and restarted. */
export async function saveOnManyServers(store: string, players: number, savesEach: number): Promise<Report> {
  const servers = CLOCK_ERRORS.map(() => new ServerProcess(store));
  await Promise.all(servers.map((server, index) => server.start(CLOCK_ERRORS[index])));
  const caller = new ServerCaller(players, TIMEOUT);
  const anyServer = () => servers[Math.floor(Math.random() * servers.length)].address;
  const savingPlayers = Array.from(
    { length: players },
    (_, index) => new SavingPlayer(`player${1000 + index}`, caller, anyServer),
  );
  const begin = performance.now();
  const end = new AbortController();
  const killing = killByTurns(servers, end.signal);
  await Promise.all(savingPlayers.map((player) => player.play(savesEach)));
  const seconds = (performance.now() - begin) / 1000;
  end.abort();
  const kills = await killing;
  caller.close();
  await Promise.all(servers.map((server) => server.remove()));
  const acknowledged = savingPlayers.reduce((sum, player) => sum + player.acknowledged, 0);
  return { acknowledged, kills, seconds, faults: savingPlayers.flatMap((player) => player.faults) };
}

async function killByTurns(servers: readonly ServerProcess[], end: AbortSignal): Promise<number> {
  let kills = 0;
  for (; !end.aborted; kills++) {
    const index = kills % servers.length;
    await servers[index].kill();
    await servers[index].start(CLOCK_ERRORS[index]);
    await wait(KILL_INTERVAL, undefined, { signal: end }).catch(() => {});
  }
  return kills;
}
