import { spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { buildSite } from "./buildSite.ts";

/** Beside the site of `npm start`, which somebody may be playing. */
const SITE = ".cache/site";

export interface RunningServer {
  url: string;
  stop(): void;
}

/**
 * Builds the game and starts it as a player would get it, on a free port, with a database of its own that is forgotten.
 * `tools`, `isFinest`: see `buildSite`.
 */
export async function startServer(tools?: Record<string, string>, isFinest = false): Promise<RunningServer> {
  await buildSite(SITE, tools, isFinest);
  const child = spawn(process.execPath, ["--import", "tsx", "server/main.ts"], {
    env: { ...process.env, PORT: "0", SITE_FOLDER: SITE, DATABASE_URL: "", DATABASE_FILE: ":memory:" },
    stdio: ["ignore", "pipe", "inherit"],
  });
  for await (const line of createInterface(child.stdout)) {
    const url = /http:\S+/.exec(line)?.[0];
    if (url) return { url, stop: () => child.kill() };
  }
  throw new Error("The server ended before it was ready.");
}
