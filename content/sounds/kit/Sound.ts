import { type Band, filter } from "./filter.ts";

/** Samples a second. */
export const RATE = 44_100;

/** A value that changes with time (seconds). */
export type Curve = (time: number) => number;
export type Moving = number | Curve;

/** One channel of sound. All methods except `add` return a new sound. */
export class Sound {
  /** Its end meets its beginning, so that it can be repeated without a gap. */
  loops = false;

  constructor(public samples: Float32Array) {}

  static silence(seconds: number): Sound {
    return new Sound(new Float32Array(Math.round(seconds * RATE)));
  }

  static of(seconds: number, sample: Curve): Sound {
    return Sound.silence(seconds).map((_, time) => sample(time));
  }

  get seconds(): number {
    return this.samples.length / RATE;
  }

  get peak(): number {
    return this.samples.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
  }

  /** Mixes in another sound from a time on, and gets longer if necessary. */
  add(other: Sound, at = 0, gain = 1): this {
    const start = Math.round(at * RATE);
    const end = start + other.samples.length;
    if (end > this.samples.length) {
      const longer = new Float32Array(end);
      longer.set(this.samples);
      this.samples = longer;
    }
    for (let i = 0; i < other.samples.length; i++) this.samples[start + i] += other.samples[i] * gain;
    return this;
  }

  map(change: (sample: number, time: number) => number): Sound {
    return new Sound(this.samples.map((sample, i) => change(sample, i / RATE)));
  }

  gain(amount: Moving): Sound {
    return typeof amount === "number" ? this.map((sample) => sample * amount) : this.map((sample, time) => sample * amount(time));
  }

  /** Scales the sound to a peak level; 1 is full scale. */
  to(level: number): Sound {
    return this.gain(level / (this.peak || 1));
  }

  /** Saturates the sound, which adds overtones. */
  drive(amount: number): Sound {
    return this.map((sample) => Math.tanh(sample * amount) / Math.tanh(amount));
  }

  lowpass(frequency: Moving, sharpness = 0.7): Sound {
    return this.filtered("low", frequency, sharpness);
  }

  highpass(frequency: Moving, sharpness = 0.7): Sound {
    return this.filtered("high", frequency, sharpness);
  }

  bandpass(frequency: Moving, sharpness = 1): Sound {
    return this.filtered("band", frequency, sharpness);
  }

  /** Raises the range around a frequency. */
  boost(frequency: Moving, sharpness: number, amount: number): Sound {
    return this.bandpass(frequency, sharpness).gain(amount).add(this);
  }

  /** Applies a function in a chain of calls. */
  through(change: (sound: Sound) => Sound): Sound {
    return change(this);
  }

  reverse(): Sound {
    return new Sound(this.samples.toReversed());
  }

  /** Changes speed and pitch: 2 is an octave higher and half as long. */
  speed(factor: Moving): Sound {
    const { samples } = this;
    const changed: number[] = [];
    for (
      let place = 0;
      place < samples.length - 1;
      place += typeof factor === "number" ? factor : factor(changed.length / RATE)
    ) {
      const before = Math.floor(place);
      changed.push(samples[before] + (samples[before + 1] - samples[before]) * (place - before));
    }
    return new Sound(Float32Array.from(changed));
  }

  /** Part between two times, with short fades. */
  cut(from: number, to = this.seconds, fade = 0.004): Sound {
    const part = new Sound(this.samples.slice(Math.round(from * RATE), Math.round(to * RATE)));
    const { seconds } = part;
    return part.gain((time) => Math.min(1, time / fade, (seconds - time) / fade));
  }

  /** Part before a time, with a fade of so many seconds at the end. */
  until(time: number, fade: number): Sound {
    const part = this.cut(0, time);
    return part.gain((now) => Math.min(1, (part.seconds - now) / fade));
  }

  /** Makes a loop of so many seconds: the rest of the sound is mixed into the beginning. */
  loop(seconds: number): Sound {
    const folded = Sound.silence(seconds);
    const { length } = folded.samples;
    for (let i = 0; i < this.samples.length; i++) folded.samples[i % length] += this.samples[i];
    folded.loops = true;
    return folded;
  }

  private filtered(band: Band, frequency: Moving, sharpness: number): Sound {
    return new Sound(filter(this.samples, band, frequency, sharpness, RATE));
  }
}
