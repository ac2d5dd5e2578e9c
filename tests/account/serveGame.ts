import { createServer } from "node:http";
import { createGameServer, REQUEST_LIMIT } from "../../server/createGameServer.ts";

// A game server in a process of its own, so that a test can kill it: database file, port, ms to put the clock forward.
const [databaseFile, port, ahead] = process.argv.slice(2);

const free = { atOnce: Infinity, perSecond: 0 };
const limits = { requests: free, logins: free, accounts: free, calls: free };
const game = createGameServer({ databaseFile, limits, now: () => Date.now() + Number(ahead ?? 0) });
createServer({ maxHeaderSize: REQUEST_LIMIT }, (request, response) => {
  if (!game.handle(request, response)) response.writeHead(404).end();
}).listen(Number(port), "127.0.0.1", () => console.log("ready"));
