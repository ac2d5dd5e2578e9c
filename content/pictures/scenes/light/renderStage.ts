import { Worker } from "node:worker_threads";
import { RenderBuffers } from "./RenderBuffers.ts";
import type { Task } from "./worker.ts";

const THREAD_COUNT = 4;
/** Entry code of a thread, which registers the loader for TypeScript. */
const THREAD_START = `import("tsx/esm/api").then(({ register }) => { register(); return import(require("node:worker_threads").workerData.file); });`;

/** Render buffers of a scene: surfaces in full resolution, light in half of it. */
export interface RenderedStage {
  look: RenderBuffers;
  lit: RenderBuffers;
}

async function run(scene: string, { width, height, memory }: RenderBuffers, samples: number, lit: boolean): Promise<void> {
  const file = new URL("worker.ts", import.meta.url).href;
  const threads = Array.from({ length: THREAD_COUNT }, async (_, first) => {
    const workerData: Task = { file, scene, width, height, samples, lit, memory, first, step: THREAD_COUNT };
    const worker = new Worker(THREAD_START, { eval: true, workerData });
    await new Promise<void>((resolve, reject) => worker.once("message", () => resolve()).once("error", reject));
  });
  await Promise.all(threads);
}

/** Renders a scene. `samples`: rays for each pixel of the light. */
export async function renderStage(scene: string, width: number, height: number, samples: number): Promise<RenderedStage> {
  const look = new RenderBuffers(width, height);
  const lit = new RenderBuffers(Math.ceil(width / 2), Math.ceil(height / 2));
  await run(scene, look, 4, false);
  await run(scene, lit, samples, true);
  return { look, lit };
}
