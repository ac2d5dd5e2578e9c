import { spawn } from "node:child_process";
import { mkdir } from "node:fs/promises";
import { dirname } from "node:path";
import { RATE, type Sound } from "./kit/Sound.ts";

/** Samples a second of the music that a first match has to fetch: nothing in it lies above 14 kHz. */
const MATCH_RATE = 32_000;
/** What a loop gets of itself at both ends while its rate changes, so that they still meet. Seconds. */
const LAP = 0.05;

/** LAME's settings: 0 is its best quality, 9 its smallest. */
const SETTINGS = {
  effect: ["-q:a", "6"],
  music: ["-q:a", "5"],
  matchMusic: ["-abr", "1", "-b:a", "56k"],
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

const lapped = (loop: Sound) => loop.cut(loop.seconds - LAP, loop.seconds, 1e-9).add(loop, LAP).add(loop.cut(0, LAP, 1e-9), LAP + loop.seconds);

/** Writes an .mp3 through ffmpeg; its header tells players what to cut off, so that loops have no gap. */
export async function encode(channels: readonly Sound[], file: string, encoding: Encoding): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  const slower = encoding === "matchMusic";
  const first = LAP * MATCH_RATE;
  const end = first + Math.round(channels[0].seconds * MATCH_RATE);
  const resample = slower ? ["-af", `aresample=${MATCH_RATE},atrim=start_sample=${first}:end_sample=${end},asetpts=PTS-STARTPTS`] : [];
  const woven = weave(slower ? channels.map(lapped) : channels);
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
