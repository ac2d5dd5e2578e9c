import { device } from "./device.ts";

export interface SoundOutput {
  readonly context: AudioContext;
  readonly music: AudioNode;
  readonly effects: AudioNode;
  /** Those effects that have a place. Turning down its frequency shuts a door. */
  readonly places: BiquadFilterNode;
  /** Seconds of its clock: until then something tells, and what yields is fainter. */
  hushedUntil: number;
}

/** Above this many dB 20 more make it only 1 dB louder: steps of several at once don't clip. */
const LIMIT = -6;
const RATIO = 20;
/** Browsers lift all that goes through by 0.6 of the dB that full scale loses there. It goes in so much fainter. */
const FAINTER = 10 ** ((0.6 * LIMIT * (1 - 1 / RATIO)) / 20);

/** Music and effects have a way each, and one limiter at its end. */
export function openSoundOutput(): SoundOutput {
  const context = new AudioContext();
  const limiter = new DynamicsCompressorNode(context, {
    threshold: LIMIT,
    ratio: RATIO,
    knee: 0,
    attack: 0.001,
    release: 0.1,
  });
  const music = new GainNode(context, { gain: FAINTER });
  const effects = new GainNode(context, { gain: FAINTER });
  const places = new BiquadFilterNode(context, { type: "lowpass", frequency: context.sampleRate / 2, Q: -3 });
  places.connect(effects).connect(limiter).connect(context.destination);
  music.connect(limiter);
  const wake = () => void context.resume();
  for (const name of ["pointerdown", "touchend", "keydown"]) addEventListener(name, wake);
  device.onHide(() => void context.suspend());
  device.onShow(wake);
  return { context, music, effects, places, hushedUntil: 0 };
}
