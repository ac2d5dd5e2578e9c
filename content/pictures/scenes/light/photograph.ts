import { Worker } from "node:worker_threads";
import { Exposure } from "./Exposure.ts";
import type { Task } from "./worker.ts";

const THREADS = 4;
/** Threads don't read TypeScript by themselves. */
const START = `import("tsx/esm/api").then(({ register }) => { register(); return import(require("node:worker_threads").workerData.file); });`;

/** A scene as it is seen, and the light in it: light is softer than things, and is asked for half as densely. */
export interface Photograph {
  look: Exposure;
  lit: Exposure;
}

async function run(scene: string, { width, height, memory }: Exposure, samples: number, lit: boolean): Promise<void> {
  const file = new URL("worker.ts", import.meta.url).href;
  const threads = Array.from({ length: THREADS }, async (_, first) => {
    const workerData: Task = { file, scene, width, height, samples, lit, memory, first, step: THREADS };
    const worker = new Worker(START, { eval: true, workerData });
    await new Promise<void>((resolve, reject) => worker.once("message", () => resolve()).once("error", reject));
  });
  await Promise.all(threads);
}

/** `samples`: for each pixel of light. */
export async function photograph(scene: string, width: number, height: number, samples: number): Promise<Photograph> {
  const look = new Exposure(width, height);
  const lit = new Exposure(Math.ceil(width / 2), Math.ceil(height / 2));
  await run(scene, look, 4, false);
  await run(scene, lit, samples, true);
  return { look, lit };
}
