import { execFileSync } from "node:child_process";
import { fileURLToPath } from "node:url";
import { RATE, Sound } from "./Sound.ts";

/** Level below which the beginning of a recording counts as silent. */
const SILENCE = 0.01;

const cache = new Map<string, Sound>();

function read(name: string): Sound {
  const file = fileURLToPath(new URL(`../recordings/${name}.ogg`, import.meta.url));
  const decode = ["-nostdin", "-v", "error", "-i", file, "-ac", "1", "-ar", `${RATE}`, "-f", "f32le", "-"];
  const bytes = execFileSync("ffmpeg", decode, { maxBuffer: 1e8 });
  const whole = new Sound(new Float32Array(new Uint8Array(bytes).buffer)).to(1);
  const begins = whole.samples.findIndex((sample) => Math.abs(sample) > SILENCE) / RATE;
  return whole.cut(Math.max(0, begins - 0.002), whole.seconds, 0.001);
}

/** A file of `recordings/` at full level. At half the speed it is an octave lower. */
export function recording(name: string, speed = 1): Sound {
  if (!cache.has(name)) cache.set(name, read(name));
  return cache.get(name)!.speed(speed).to(1);
}
