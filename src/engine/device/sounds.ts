import { reportError } from "../base/reportError.ts";
import type { Scene3D } from "../space/Scene3D.ts";
import { ticks } from "../time/ticks.ts";
import { decodeSound } from "./decodeSound.ts";
import type { Ears } from "./directionOf.ts";
import { SmoothParam } from "./SmoothParam.ts";
import { MusicPiece } from "./MusicPiece.ts";
import { openSoundOutput, type SoundOutput } from "./openSoundOutput.ts";
import { SoundChannel } from "./SoundChannel.ts";
import type { SoundSettings } from "./SoundSettings.ts";

/** Default fade of music, in seconds. */
const MUSIC_FADE_TIME = 1;
const UPDATE_INTERVAL = 3; // ticks
/** Highest frequency that passes a closed door, in Hz. */
const MUFFLED_CUTOFF = 900;
const DOOR_FADE = 0.3; // s
const HAS_SOUND = typeof AudioContext !== "undefined";

let output: SoundOutput | undefined;
let door: SmoothParam | undefined;
let ears: Ears | undefined;
let frames = 0;
const playing = new Set<SoundChannel>();

/** All pieces played so far: each keeps its position. */
const pieces = new Map<string, MusicPiece>();
/** Addresses of the current music; empty for none. */
let musicUrl = "";
let coverUrl = "";
/** Volume of the second piece, from 0 to 1. The first one has the rest. */
let coverVolume = 0;

function openOutput(): SoundOutput | undefined {
  if (!HAS_SOUND || output) return output;
  output = openSoundOutput();
  door = new SmoothParam(output.context, output.places.frequency);
  ticks.add("animate", playing, follow);
  return output;
}

function follow(): void {
  if (frames++ % UPDATE_INTERVAL) return;
  const camera = sounds.scene?.activeCamera?.transform;
  ears = camera && { position: camera.position, right: camera.right, forward: camera.forward };
  door!.turn(sounds.isBehindDoor ? MUFFLED_CUTOFF : output!.context.sampleRate / 2, DOOR_FADE);
  for (const channel of playing) channel.follow(ears);
  for (const piece of pieces.values()) piece.rest();
}

function mixMusic(seconds: number, loops = 0): void {
  const output = openOutput();
  if (!output) return;
  for (const url of [musicUrl, coverUrl])
    if (url && !pieces.has(url)) pieces.set(url, new MusicPiece(url, output, loops));
  for (const [url, piece] of pieces)
    piece.turn(url === coverUrl ? coverVolume : url === musicUrl ? 1 - coverVolume : 0, seconds);
}

/** Plays sound files by address. Without an audio device all calls still work. */
export const sounds = {
  /** Sounds with a place are heard from the camera of this scene. */
  scene: undefined as Scene3D | undefined,
  /** Whether the listener is behind a closed door, which muffles sounds with a place. */
  isBehindDoor: false,

  /** Loads and decodes a long piece some seconds before it is played. */
  ready(url: string): void {
    const output = openOutput();
    // Errors are reported when it is played.
    if (output && url) decodeSound(url, output.context).catch(() => {});
  },

  /** Fades to a piece, which resumes where it stopped. `loops`: number of plays; 0 for endless. */
  playMusic(url: string, loops = 0): void {
    musicUrl = url;
    mixMusic(MUSIC_FADE_TIME, loops);
  },

  /** Fades in a second piece over the first one, to a volume from 0 to 1. */
  coverMusic(url: string, volume: number, seconds = MUSIC_FADE_TIME): void {
    coverUrl = volume ? url : "";
    coverVolume = coverUrl ? volume : 0;
    mixMusic(seconds);
  },

  stopMusic(): void {
    musicUrl = coverUrl = "";
    coverVolume = 0;
    mixMusic(MUSIC_FADE_TIME);
  },

  playSound(url: string, settings: SoundSettings = {}): SoundChannel {
    const channel = new SoundChannel(url, settings, () => playing.delete(channel));
    const output = openOutput();
    if (output || settings.loops === 0) playing.add(channel);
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

  /** Addresses of what is playing, music first. */
  get playing(): string[] {
    return [musicUrl, coverUrl, ...Array.from(playing, ({ url }) => url)].filter(Boolean);
  },
};
