import { Worker } from "node:worker_threads";
import type { MatchReport } from "./MatchReport.ts";
import type { MatchOrder } from "./startOrder.ts";

const module = new URL("matchWorker.ts", import.meta.url).href;
/** Threads don't take over how this one reads TypeScript. */
const START = `import("tsx/esm/api").then(({ register }) => { register(); return import(${JSON.stringify(module)}); })`;

/** Reports come in the order of the orders. `onReport` is called as soon as a match is over. */
export async function playOnAllCores(orders: readonly MatchOrder[], threads: number, onReport: () => void): Promise<MatchReport[]> {
  const reports: MatchReport[] = [];
  let next = 0;
  const work = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(START, { eval: true, execArgv: [] });
      let current = -1;
      const goOn = () => {
        current = next++;
        if (current < orders.length) worker.postMessage(orders[current]);
        else void worker.terminate().then(() => resolve());
      };
      worker.on("error", reject);
      worker.on("message", (report: MatchReport) => {
        reports[current] = report;
        onReport();
        goOn();
      });
      goOn();
    });
  await Promise.all(Array.from({ length: Math.min(threads, orders.length) }, work));
  return reports;
}
