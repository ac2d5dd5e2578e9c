import { createServer } from "node:http";
import { createGameServer, REQUEST_LIMIT } from "../../server/createGameServer.ts";

// The process of `ServerProcess`. Arguments: file or address of the store, port, ms by which the clock is fast.
const [place, port, ahead] = process.argv.slice(2);
const store = place.includes("://") ? { address: place } : { file: place };

const free = { atOnce: Infinity, perSecond: 0 };
const limits = { requests: free, logins: free, accounts: free, calls: free };
const game = await createGameServer({ store, limits, now: () => Date.now() + Number(ahead ?? 0) });
createServer({ maxHeaderSize: REQUEST_LIMIT }, (request, response) => {
  if (!game.handle(request, response)) response.writeHead(404).end();
}).listen(Number(port), "127.0.0.1", () => console.log("ready"));

// Any message asks for the processor time used so far.
process.on("message", () => process.send!(process.cpuUsage()));
