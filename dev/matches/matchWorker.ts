import { parentPort } from "node:worker_threads";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { type Order, type Task, tasks } from "./tasks.ts";

const port = parentPort!;

readFilesFromDisk();
// The report holds all errors.
console.error = () => {};
port.on("message", async ({ task, order }: { task: Task; order: Order<Task> }) => {
  const run: (order: never) => Promise<unknown> = tasks[task];
  port.postMessage(await run(order as never));
});
