import { spawn } from "node:child_process";
import { mkdir } from "node:fs/promises";
import { dirname } from "node:path";
import { RATE, type Sound } from "./kit/Sound.ts";

/** Samples a second of music: nothing in it lies above 14 kHz. */
const MUSIC_RATE = 32_000;
/** What a loop gets of itself at both ends while its rate changes, so that they still meet. Seconds. */
const LAP = 0.05;

/** LAME's settings: 0 is its best quality, 9 its smallest. */
const SETTINGS = {
  effect: ["-q:a", "6"],
  music: ["-q:a", "6"],
  matchMusic: ["-abr", "1", "-b:a", "48k"],
} as const;

export type Encoding = keyof typeof SETTINGS;

/** Makes one row of samples out of a left and a right one. */
function weave(channels: readonly Sound[]): Float32Array {
  const woven = new Float32Array(channels[0].samples.length * channels.length);
  for (const [number, channel] of channels.entries()) {
    for (let i = 0; i < channel.samples.length; i++) woven[i * channels.length + number] = channel.samples[i];
  }
  return woven;
}

/** Seconds in which a loop looks for a place to begin. */
const SEARCH = 0.1;

/** Lets a loop begin a moment earlier, where all sides are next to silent: encoders blur the first and the last sample. */
function calm(loops: readonly Sound[]): Sound[] {
  const { length } = loops[0].samples;
  const loud = (at: number) => Math.max(...loops.map(({ samples }) => Math.abs(samples[at - 1]) + Math.abs(samples[at])));
  let start = length - 1;
  for (let at = start; at > length - SEARCH * RATE; at--) if (loud(at) < loud(start)) start = at;
  return loops.map((loop) => loop.cut(start / RATE, loop.seconds, 1e-9).add(loop.cut(0, start / RATE, 1e-9), (length - start) / RATE));
}

const lapped = (loop: Sound) => loop.cut(loop.seconds - LAP, loop.seconds, 1e-9).add(loop, LAP).add(loop.cut(0, LAP, 1e-9), LAP + loop.seconds);

/** Writes an .mp3 through ffmpeg; its header tells players what to cut off, so that loops have no gap. */
export async function encode(channels: readonly Sound[], file: string, encoding: Encoding): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  const slower = encoding !== "effect";
  const first = LAP * MUSIC_RATE;
  const end = first + Math.round(channels[0].seconds * MUSIC_RATE);
  const resample = slower ? ["-af", `aresample=${MUSIC_RATE},atrim=start_sample=${first}:end_sample=${end},asetpts=PTS-STARTPTS`] : [];
  const woven = weave(slower ? calm(channels).map(lapped) : channels);
  const input = ["-f", "f32le", "-ar", `${RATE}`, "-ac", `${channels.length}`, "-i", "-"];
  const output = [
    ...resample,
    "-c:a",
    "libmp3lame",
    ...SETTINGS[encoding],
    "-compression_level",
    "0",
    "-id3v2_version",
    "0",
    "-map_metadata",
    "-1",
    file,
  ];
  const ffmpeg = spawn("ffmpeg", ["-hide_banner", "-loglevel", "error", "-y", ...input, ...output], {
    stdio: ["pipe", "inherit", "inherit"],
  });
  ffmpeg.stdin.end(Buffer.from(woven.buffer));
  await new Promise<void>((resolve, reject) => {
    ffmpeg.once("error", reject);
    ffmpeg.once("close", (code) => (code ? reject(new Error(`ffmpeg could not write ${file}`)) : resolve()));
  });
}
