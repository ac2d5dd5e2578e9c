import { spawn } from "node:child_process";
import { createInterface } from "node:readline";

export interface RunningServer {
  url: string;
  stop(): void;
}

/** Starts the game as a player would get it, on a free port, with a database of its own that is forgotten. */
export async function startServer(): Promise<RunningServer> {
  const child = spawn(process.execPath, ["--import", "tsx", "server/main.ts"], {
    env: { ...process.env, PORT: "0", DATABASE_FILE: ":memory:" },
    stdio: ["ignore", "pipe", "inherit"],
  });
  for await (const line of createInterface(child.stdout)) {
    const url = /http:\S+/.exec(line)?.[0];
    if (url) return { url, stop: () => child.kill() };
  }
  throw new Error("The server ended before it was ready.");
}
