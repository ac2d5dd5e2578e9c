import { RATE, Sound } from "./Sound.ts";

/** Vibration mode of a body. */
export interface Mode {
  frequency: number;
  /** Time until it has lost 60 dB, in seconds. */
  seconds: number;
  gain: number;
}

/** Resonance of a body that is excited by a sound. */
export function ring(touch: Sound, modes: readonly Mode[], tail = Math.max(...modes.map((mode) => mode.seconds))): Sound {
  const result = Sound.silence(touch.seconds + tail);
  for (const mode of modes) {
    if (mode.frequency > RATE * 0.45) continue;
    const angle = (2 * Math.PI * mode.frequency) / RATE;
    const keep = Math.exp(-6.91 / (mode.seconds * RATE));
    const turn = 2 * keep * Math.cos(angle);
    const force = mode.gain * Math.sin(angle);
    let last = 0;
    let before = 0;
    for (let i = 0; i < result.samples.length; i++) {
      const now = force * (touch.samples[i] ?? 0) + turn * last - keep * keep * before;
      before = last;
      last = now;
      result.samples[i] += now;
    }
  }
  return result;
}
