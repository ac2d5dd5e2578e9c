import { RATE, Sound } from "./Sound.ts";

export interface Room {
  /** Reverb time (60 dB) in seconds. */
  seconds: number;
  /** Distance between the walls in metres. */
  size: number;
  /** Highest frequency that the walls reflect well, in Hz. */
  bright: number;
}

export const rooms = {
  /** Inside a cupboard or a small cell */
  closet: { seconds: 0.25, size: 1.6, bright: 2500 },
  chamber: { seconds: 0.8, size: 5, bright: 5000 },
  corridor: { seconds: 1.6, size: 9, bright: 3500 },
  hall: { seconds: 2.8, size: 16, bright: 4500 },
  chapel: { seconds: 4.5, size: 24, bright: 4000 },
} satisfies Record<string, Room>;

/** Lengths of the delay lines as shares of the room's size, without common multiples. */
const DELAYS = [0.53, 0.61, 0.713, 0.797, 0.877, 0.971, 1.093, 1.187];
/** Delays of the diffusers in seconds. */
const DIFFUSERS = [0.0047, 0.0036, 0.0127, 0.0093];
const SOUND_SPEED = 343; // m/s

class Line {
  private readonly samples: Float32Array;
  private at = 0;
  constructor(seconds: number) {
    this.samples = new Float32Array(Math.max(1, Math.round(seconds * RATE)));
  }
  get oldest(): number {
    return this.samples[this.at];
  }
  push(sample: number): void {
    this.samples[this.at] = sample;
    this.at = (this.at + 1) % this.samples.length;
  }
}

/** Allpass filters that turn each click into a short burst, as rough walls do. */
function diffuse(input: Float32Array): Float32Array {
  let samples = input;
  for (const seconds of DIFFUSERS) {
    const line = new Line(seconds);
    samples = samples.map((sample) => {
      const old = line.oldest;
      const now = sample - 0.62 * old;
      line.push(now);
      return old + 0.62 * now;
    });
  }
  return samples;
}

/** Reverb of a room without the sound itself: a feedback network of eight delay lines. */
export function echoes(sound: Sound, room: Room): [left: Sound, right: Sound] {
  const tail = new Float32Array(sound.samples.length + Math.round(room.seconds * RATE));
  tail.set(sound.samples);
  const input = diffuse(tail);
  const lines = DELAYS.map((way) => {
    const seconds = (way * room.size * 2) / SOUND_SPEED + 0.004;
    return { line: new Line(seconds), keep: Math.exp((-6.91 * seconds) / room.seconds), dull: 0 };
  });
  const soft = 1 - Math.exp((-2 * Math.PI * room.bright) / RATE);
  const left = new Float32Array(tail.length);
  const right = new Float32Array(tail.length);
  for (let i = 0; i < tail.length; i++) {
    let sum = 0;
    for (let index = 0; index < lines.length; index++) {
      const way = lines[index];
      way.dull += soft * (way.line.oldest * way.keep - way.dull);
      sum += way.dull;
      const ear = index % 2 ? right : left;
      ear[i] += way.dull * (index % 4 < 2 ? 1 : -1);
    }
    for (const way of lines) way.line.push(input[i] * 0.35 + way.dull - sum / 4);
  }
  return [new Sound(left), new Sound(right)];
}

/** Adds the reverb of a room with a level. */
export const echo =
  (room: keyof typeof rooms, amount: number) =>
  (sound: Sound): Sound =>
    sound.gain(1).add(echoes(sound, rooms[room])[0], 0, amount);
