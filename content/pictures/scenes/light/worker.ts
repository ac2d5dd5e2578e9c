/*
 * Runs in a thread: loads the scene named in the thread's data, traces its share of the rows and
 * posts one message when done. Pixels go straight into the shared memory, so the message carries
 * no result.
 */
import { parentPort, workerData } from "node:worker_threads";
import type { Stage } from "../Stage.ts";
import { RenderBuffers } from "./RenderBuffers.ts";
import { traceRays } from "./traceRays.ts";
import { Surfaces } from "./Surfaces.ts";

export interface Task {
  /** URL of this file. */
  file: string;
  scene: string;
  width: number;
  height: number;
  samples: number;
  lit: boolean;
  memory: SharedArrayBuffer;
  first: number;
  step: number;
}

const { scene, width, height, samples, lit, memory, first, step } = workerData as Task;
/**
 * The scene's name is both the name of the file and that of the function it exports.
 */
const stages = (await import(`../stages/${scene}.ts`)) as Record<string, () => Promise<Stage>>;
const stage = await stages[scene]();
traceRays(stage, await Surfaces.of(stage.zones), new RenderBuffers(width, height, memory), samples, lit, first, step);
parentPort?.postMessage("done");
