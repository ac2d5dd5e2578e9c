/*
 * Runs the game as a web server. Requests of a connection pass one by one to the game server;
 * those it declines are answered with a table, a file of the site or 404. The store is opened
 * before the server listens, so a failure there ends the process before any request arrives. A
 * signal or a server error leads to the same shutdown, which closes the store after the last
 * connection.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import { networkInterfaces, tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { createGameServer, type GameServer, REQUEST_LIMIT } from "./createGameServer.ts";
import { guardConnections } from "./guardConnections.ts";
import { inTurn } from "./inTurn.ts";
import { joinTables } from "./joinTables.ts";
import { logFault } from "./logFault.ts";
import { serveFile } from "./serveFile.ts";
import { PROXIES } from "./ServerSettings.ts";

/** Time for idle connections of proxies in ms. Longer than the proxies' own, so that they never use a closing one. */
const PROXY_KEEP_ALIVE = 120_000;
/** Time limit for open requests after a shutdown signal, in ms. */
const SHUTDOWN_TIMEOUT = 5000;

const folder = (name: string) => fileURLToPath(new URL(`../${name}`, import.meta.url));
const site = folder(process.env.SITE_FOLDER ?? "dist");
const tables = folder("cfg");
const game = await openGameServer();
const joined = mkdtempSync(join(tmpdir(), "tables-"));

const server = createServer(
  { maxHeaderSize: REQUEST_LIMIT },
  inTurn((request, response) => {
    if (game.handle(request, response)) return;
    answer(request, response).catch((error: unknown) => {
      // Destroying the response also emits its "close", without which `inTurn` would hold back the
      // connection's next requests forever.
      logFault("web server", error);
      response.destroy();
    });
  }),
);

// Connections through a proxy share its address, so a limit per address would count all its
// clients as one.
if (PROXIES) server.keepAliveTimeout = PROXY_KEEP_ALIVE;
else guardConnections(server);

async function openGameServer(): Promise<GameServer> {
  try {
    return await createGameServer();
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  }
}

async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const address = decode(request.url!.split("?", 1)[0]);
  // Keeps the slash: "/cfg/role.json" becomes "/role.json" in the folder of tables. If it isn't
  // there, the site's folder is tried with the full address.
  const isTable = address.startsWith("/cfg/") && (await serveTable(address.slice("/cfg".length), request, response));
  if (!isTable && !(await serveFile(site, address, request, response))) response.writeHead(404).end();
}

/** Serves the tables from their source, so that changes apply after a reload. */
async function serveTable(address: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  if (address !== "/tables.json") return serveFile(tables, address, request, response);
  await joinTables(tables, join(joined, "tables.json"));
  return serveFile(joined, address, request, response);
}

function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    // Malformed escapes such as "%zz" throw; the path is then looked up as it was sent.
    return path;
  }
}

const port = Number(process.env.PORT ?? 8080);
server.listen(port, () => {
  // Read from the server, since with PORT=0 the system chooses the port.
  const { port } = server.address() as { port: number };
  const phones = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
  const nearby = phones.find((address) => address.family === "IPv4" && !address.internal)?.address;
  console.log(`The castle is open: http://localhost:${port}`);
  if (nearby) console.log(`From a phone in the same network: http://${nearby}:${port}`);
});

function shutDown(): void {
  rmSync(joined, { recursive: true, force: true });
  // The callback also runs if the server never listened, so the store is closed after a failed
  // start, too.
  server.close(() => void game.close());
  // Without `unref`, the timer would keep a finished process alive for the full 5 seconds.
  setTimeout(() => server.closeAllConnections(), SHUTDOWN_TIMEOUT).unref();
}

// `once` restores the default afterwards, so repeating a signal ends the process immediately.
for (const signal of ["SIGINT", "SIGTERM"] as const) process.once(signal, shutDown);

server.once("error", ({ message }) => {
  console.error(`${message}. Set PORT to use another port.`);
  process.exitCode = 1;
  shutDown();
});
