import { reportError } from "../base/reportError.ts";
import type { Scene3D } from "../space/Scene3D.ts";
import { ticks } from "../time/ticks.ts";
import { decodeSound } from "./decodeSound.ts";
import type { Ears } from "./directionOf.ts";
import { Knob } from "./Knob.ts";
import { MusicPiece } from "./MusicPiece.ts";
import { openSoundOutput, type SoundOutput } from "./openSoundOutput.ts";
import { SoundChannel } from "./SoundChannel.ts";
import type { SoundManner } from "./SoundManner.ts";

/** Seconds over which music comes and goes. */
const FADE = 1;
/** Ticks between two looks at what has changed: where everybody is, and how loud. */
const LOOK = 3;
/** Hz up to which a shut door lets sounds through, and seconds until it is shut. */
const DOOR = 900;
const DOOR_FADE = 0.3;
const HAS_SOUND = typeof AudioContext !== "undefined";

let output: SoundOutput | undefined;
let door: Knob | undefined;
let ears: Ears | undefined;
let looks = 0;
const playing = new Set<SoundChannel>();

/** All that was ever played, since each remembers where it was left. */
const pieces = new Map<string, MusicPiece>();
/** Addresses; empty: none. */
let music = "";
let cover = "";
/** How loud the second piece is, 0 to 1. The first one steps back as far. */
let covered = 0;

function openOutput(): SoundOutput | undefined {
  if (!HAS_SOUND || output) return output;
  output = openSoundOutput();
  door = new Knob(output.context, output.places.frequency);
  ticks.add("animate", playing, follow);
  return output;
}

function follow(): void {
  if (looks++ % LOOK) return;
  const camera = sounds.scene?.activeCamera?.transform;
  ears = camera && { position: camera.position, right: camera.right, forward: camera.forward };
  door!.turn(sounds.isBehindDoor ? DOOR : output!.context.sampleRate / 2, DOOR_FADE);
  for (const channel of playing) channel.follow(ears);
  for (const piece of pieces.values()) piece.rest();
}

function mixMusic(seconds: number, loops = 0): void {
  const output = openOutput();
  if (!output) return;
  for (const url of [music, cover]) if (url && !pieces.has(url)) pieces.set(url, new MusicPiece(url, output, loops));
  for (const [url, piece] of pieces) piece.turn(url === cover ? covered : url === music ? 1 - covered : 0, seconds);
}

/** Plays files by address. Where no sound can be heard, everything answers as usual. */
export const sounds = {
  /** What has a place is heard from where this scene's camera is. */
  scene: undefined as Scene3D | undefined,
  /** A shut door dulls all that has a place. */
  isBehindDoor: false,

  /** Called some seconds before a long piece begins: it starts at once then, and readying it holds up nothing that moves. */
  ready(url: string): void {
    const output = openOutput();
    // Whoever plays a broken one hears of it.
    if (output && url) decodeSound(url, output.context).catch(() => {});
  },

  /** Fades from what is played into this, where it was left; what plays already simply goes on. 0 loops: without end. */
  playMusic(url: string, loops = 0): void {
    music = url;
    mixMusic(FADE, loops);
  },

  /** A second piece over the first one, which steps back for it. `volume`: 0 to 1, reached after so many seconds. */
  coverMusic(url: string, volume: number, seconds = FADE): void {
    cover = volume ? url : "";
    covered = cover ? volume : 0;
    mixMusic(seconds);
  },

  stopMusic(): void {
    music = cover = "";
    covered = 0;
    mixMusic(FADE);
  },

  playSound(url: string, manner: SoundManner = {}): SoundChannel {
    const channel = new SoundChannel(url, manner, () => playing.delete(channel));
    const output = openOutput();
    if (output || manner.loops === 0) playing.add(channel);
    if (output)
      channel
        .start(output, () => ears)
        .catch((error: unknown) => {
          channel.stop();
          reportError("sounds", error);
        });
    return channel;
  },

  stopSound(url: string): void {
    for (const channel of playing) if (channel.url === url) channel.stop();
  },

  stopAll(): void {
    for (const channel of playing) channel.stop();
  },

  /** Addresses that sound now, the music first. */
  get playing(): string[] {
    return [music, cover, ...Array.from(playing, ({ url }) => url)].filter(Boolean);
  },
};
