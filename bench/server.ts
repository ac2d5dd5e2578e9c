import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { Agent, request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { Worker } from "node:worker_threads";
import type { Figure } from "../scripts/bench.ts";
import { AesCipher } from "../src/account/server/AesCipher.ts";
import { ServerConfig } from "../src/account/server/ServerConfig.ts";

const PORT = 18_431;
const REQUESTS = 20_000;
const PLAYERS = 32;

const cipher = AesCipher.instance;
const agent = new Agent({ keepAlive: true, maxSockets: PLAYERS });

function parcel(path: string, input: unknown, token?: string): string {
  const data = cipher.aes({ query: JSON.stringify(input), path, headers: token ? { "vodr-game-user-token": token } : {} });
  const ts = Date.now();
  return JSON.stringify({ ts, data, sign: cipher.signHash(data + ts + ServerConfig.secretKey) });
}

function post(body: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const sent = request({ port: PORT, path: "/api/bus", method: "POST", agent }, (response) => {
      let text = "";
      response.setEncoding("utf8").on("data", (chunk: string) => (text += chunk));
      response.on("end", () => resolve(text));
    });
    sent.on("error", reject).end(body);
  });
}

async function logIn(player: number): Promise<string> {
  const answer = JSON.parse(await post(parcel("login/account", { username: `player${1000 + player}` }))) as { data: string };
  return (cipher.aesDecrypt(answer.data) as { data: { token: string } }).data.token;
}

/** What the server does in one second of its own time, while players fetch and save by turns. */
export async function run(): Promise<Figure[]> {
  const folder = mkdtempSync(join(tmpdir(), "bench-"));
  const script = new URL("../tests/account/serveGame.ts", import.meta.url).href;
  const server = new Worker(`import("tsx/esm/api").then(({ register }) => (register(), import("${script}")))`, {
    eval: true,
    argv: [join(folder, "players.db"), String(PORT)],
    stdout: true,
  });
  await once(server.stdout, "data");
  const tasks = JSON.stringify({ _dailyLogin: 1, _dailyWinTimes: 3, _dailyHideMode: 2, _dailyTaskExp: 40 });
  const parcels = await Promise.all(
    Array.from({ length: PLAYERS }, async (_, player) => {
      const token = await logIn(player);
      return [
        parcel("storage/get", { modules: ["taskInfo"] }, token),
        parcel("storage/set", { modules: [{ module: "taskInfo", data: tasks }] }, token),
      ];
    }),
  );
  const play = async (own: string[], requests: number) => {
    for (let i = 0; i < requests; i++) await post(own[i % own.length]);
  };
  await Promise.all(parcels.map((own) => play(own, 50)));
  const before = server.performance.eventLoopUtilization();
  await Promise.all(parcels.map((own) => play(own, REQUESTS / PLAYERS)));
  const busy = server.performance.eventLoopUtilization(before).active / 1000;
  await server.terminate();
  agent.destroy();
  rmSync(folder, { recursive: true });
  return [{ name: "signed requests answered on one core", value: REQUESTS / busy, unit: "a second" }];
}
