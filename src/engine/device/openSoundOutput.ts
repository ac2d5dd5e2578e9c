import { device } from "./device.ts";

export interface SoundOutput {
  readonly context: AudioContext;
  readonly music: AudioNode;
  readonly effects: AudioNode;
  /** Effects that have a place. A closed door lowers its cutoff frequency. */
  readonly places: BiquadFilterNode;
  /** End of the ducking by important sounds, in seconds of the audio clock. */
  duckedUntil: number;
}

const LIMITER_THRESHOLD = -6; // dB
/** Decibels of input for one decibel of output above the threshold. */
const LIMITER_RATIO = 20;
/** Undoes the make-up gain that browsers add: 0.6 of what full scale loses in the limiter. */
const INPUT_GAIN = 10 ** ((0.6 * LIMITER_THRESHOLD * (1 - 1 / LIMITER_RATIO)) / 20);

/** Opens the audio output: music and effects, with a common limiter. */
export function openSoundOutput(): SoundOutput {
  const context = new AudioContext();
  const limiter = new DynamicsCompressorNode(context, {
    threshold: LIMITER_THRESHOLD,
    ratio: LIMITER_RATIO,
    knee: 0,
    attack: 0.001,
    release: 0.1,
  });
  const music = new GainNode(context, { gain: INPUT_GAIN });
  const effects = new GainNode(context, { gain: INPUT_GAIN });
  const places = new BiquadFilterNode(context, { type: "lowpass", frequency: context.sampleRate / 2, Q: -3 });
  places.connect(effects).connect(limiter).connect(context.destination);
  music.connect(limiter);
  const wake = () => void context.resume();
  for (const name of ["pointerdown", "touchend", "keydown"]) addEventListener(name, wake);
  device.onHide(() => void context.suspend());
  device.onShow(wake);
  return { context, music, effects, places, duckedUntil: 0 };
}
