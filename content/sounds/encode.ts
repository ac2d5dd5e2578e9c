import { spawn } from "node:child_process";
import { mkdir } from "node:fs/promises";
import { dirname } from "node:path";
import { RATE, type Sound } from "./kit/Sound.ts";

/** Writes an .mp3 through ffmpeg; its header tells players what to cut off, so that loops have no gap. */
export async function encode(channels: readonly Sound[], file: string, quality: number): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  const woven = new Float32Array(channels[0].samples.length * channels.length);
  for (const [number, channel] of channels.entries()) {
    for (let i = 0; i < channel.samples.length; i++) woven[i * channels.length + number] = channel.samples[i];
  }
  const input = ["-f", "f32le", "-ar", `${RATE}`, "-ac", `${channels.length}`, "-i", "-"];
  const output = [
    "-c:a",
    "libmp3lame",
    "-q:a",
    `${quality}`,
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
