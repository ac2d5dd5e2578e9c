import { Worker } from "node:worker_threads";
import type { Order, Report, Task } from "./tasks.ts";

const WORKER = new URL("matchWorker.ts", import.meta.url).href;
/** Threads don't take over how this one reads TypeScript. */
const START = `import("tsx/esm/api").then(({ register }) => { register(); return import(${JSON.stringify(WORKER)}); })`;

/** Reports come in the order of the orders. `onReport` is called as soon as a match, or a duel, is over. */
export async function playOnAllCores<T extends Task>(
  task: T,
  orders: readonly Order<T>[],
  threads: number,
  onReport: () => void = () => {},
): Promise<Report<T>[]> {
  const reports: Report<T>[] = [];
  let next = 0;
  const work = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(START, { eval: true, execArgv: [] });
      let current = -1;
      const goOn = () => {
        current = next++;
        if (current < orders.length) worker.postMessage({ task, order: orders[current] });
        else void worker.terminate().then(() => resolve());
      };
      worker.on("error", reject);
      worker.on("message", (report: Report<T>) => {
        reports[current] = report;
        onReport();
        goOn();
      });
      goOn();
    });
  await Promise.all(Array.from({ length: Math.min(threads, orders.length) }, work));
  return reports;
}
