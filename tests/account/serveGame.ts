import { createServer } from "node:http";
import { createGameServer, REQUEST_LIMIT } from "../../server/createGameServer.ts";

// A game server in a process of its own, so that a test can kill it: file or address of its store, port, ms to put the clock forward.
const [place, port, ahead] = process.argv.slice(2);
const store = place.includes("://") ? { address: place } : { file: place };

const free = { atOnce: Infinity, perSecond: 0 };
const limits = { requests: free, logins: free, accounts: free, calls: free };
const game = await createGameServer({ store, limits, now: () => Date.now() + Number(ahead ?? 0) });
createServer({ maxHeaderSize: REQUEST_LIMIT }, (request, response) => {
  if (!game.handle(request, response)) response.writeHead(404).end();
}).listen(Number(port), "127.0.0.1", () => console.log("ready"));

// Whoever asks hears how much of the processor's time it has taken.
process.on("message", () => process.send!(process.cpuUsage()));
