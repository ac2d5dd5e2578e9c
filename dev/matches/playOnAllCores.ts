import { Worker } from "node:worker_threads";
import type { Order, Report, Task } from "./tasks.ts";

const WORKER = new URL("matchWorker.ts", import.meta.url).href;
/** Worker threads have to register the TypeScript loader anew. */
const START_SCRIPT = `import("tsx/esm/api").then(({ register }) => { register(); return import(${JSON.stringify(WORKER)}); })`;

/** Runs orders in parallel and returns their reports in the same order. `onReport` is called after each one. */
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
      const worker = new Worker(START_SCRIPT, { eval: true, execArgv: [] });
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
