import { spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { buildSite } from "./buildSite.ts";

/** Folder of the build, separate from the one of `npm start`. */
const SITE_FOLDER = ".cache/site";

export interface RunningServer {
  url: string;
  stop(): void;
}

/** Builds the game and starts its server on a free port, with a database in memory. Parameters: see `buildSite`. */
export async function startServer(tools?: Record<string, string>, isFinest = false): Promise<RunningServer> {
  await buildSite(SITE_FOLDER, tools, isFinest);
  const child = spawn(process.execPath, ["--import", "tsx", "server/main.ts"], {
    env: { ...process.env, PORT: "0", SITE_FOLDER: SITE_FOLDER, DATABASE_URL: "", DATABASE_FILE: ":memory:" },
    stdio: ["ignore", "pipe", "inherit"],
  });
  for await (const line of createInterface(child.stdout)) {
    const url = /http:\S+/.exec(line)?.[0];
    if (url) return { url, stop: () => child.kill() };
  }
  throw new Error("The server ended before it was ready.");
}
