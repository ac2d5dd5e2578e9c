import { createServer } from "vite";
import type { RunningServer } from "./startServer.ts";

/** Serves the game and the developers' page from the sources on a free port. */
export async function serveSources(): Promise<RunningServer> {
  const server = await createServer({ server: { port: 0, hmr: false }, logLevel: "error" });
  await server.listen();
  return { url: server.resolvedUrls!.local[0], stop: () => void server.close() };
}
