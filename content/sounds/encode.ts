import { spawn } from "node:child_process";
import { mkdir } from "node:fs/promises";
import { dirname } from "node:path";
import { RATE, type Sound } from "./kit/Sound.ts";

/** Sample rate of music in Hz. It has nothing above 14 kHz. */
const MUSIC_RATE = 32_000;
/** Seconds that are repeated at both ends of a loop while it is resampled, so that the ends still meet. */
const LAP = 0.05;

/** Options of the encoder. Quality 0 is the best, 9 the smallest. */
const SETTINGS = {
  effect: ["-q:a", "6"],
  music: ["-q:a", "6"],
  matchMusic: ["-abr", "1", "-b:a", "48k"],
} as const;

export type Encoding = keyof typeof SETTINGS;

/** Interleaves the samples of all channels. */
function interleave(channels: readonly Sound[]): Float32Array {
  const interleaved = new Float32Array(channels[0].samples.length * channels.length);
  for (const [number, channel] of channels.entries()) {
    for (let i = 0; i < channel.samples.length; i++) interleaved[i * channels.length + number] = channel.samples[i];
  }
  return interleaved;
}

/** Seconds before the end of a loop in which a quiet start is searched. */
const SEARCH_TIME = 0.1;

/** Rotates a loop so that it starts at a quiet moment, since encoders blur the first and the last sample. */
function startQuietly(loops: readonly Sound[]): Sound[] {
  const { length } = loops[0].samples;
  const loud = (at: number) => Math.max(...loops.map(({ samples }) => Math.abs(samples[at - 1]) + Math.abs(samples[at])));
  let start = length - 1;
  for (let at = start; at > length - SEARCH_TIME * RATE; at--) if (loud(at) < loud(start)) start = at;
  return loops.map((loop) => loop.cut(start / RATE, loop.seconds, 1e-9).add(loop.cut(0, start / RATE, 1e-9), (length - start) / RATE));
}

const lapped = (loop: Sound) => loop.cut(loop.seconds - LAP, loop.seconds, 1e-9).add(loop, LAP).add(loop.cut(0, LAP, 1e-9), LAP + loop.seconds);

/** Writes an .mp3 with ffmpeg. Its header says what players have to cut off, so that loops have no gap. */
export async function encode(channels: readonly Sound[], file: string, encoding: Encoding): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  const slower = encoding !== "effect";
  const first = LAP * MUSIC_RATE;
  const end = first + Math.round(channels[0].seconds * MUSIC_RATE);
  const resample = slower ? ["-af", `aresample=${MUSIC_RATE},atrim=start_sample=${first}:end_sample=${end},asetpts=PTS-STARTPTS`] : [];
  const interleaved = interleave(slower ? startQuietly(channels).map(lapped) : channels);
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
  ffmpeg.stdin.end(Buffer.from(interleaved.buffer));
  await new Promise<void>((resolve, reject) => {
    ffmpeg.once("error", reject);
    ffmpeg.once("close", (code) => (code ? reject(new Error(`ffmpeg could not write ${file}`)) : resolve()));
  });
}
