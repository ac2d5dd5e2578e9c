import { parentPort } from "node:worker_threads";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { playMatch } from "./playMatch.ts";
import type { MatchOrder } from "./startOrder.ts";

const port = parentPort!;

readFilesFromDisk();
// What went wrong stands in the report.
console.error = () => {};
port.on("message", async (order: MatchOrder) => port.postMessage(await playMatch(order)));
