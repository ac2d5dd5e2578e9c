/** The part that `orchestra.ts` uses. The package itself is only installed in `content/`. */
declare module "spessasynth_core" {
  interface Preset {
    readonly name: string;
  }
  interface SoundBank {
    readonly presets: readonly Preset[];
  }
  interface Channel {
    preset: Preset;
    setSystemParameter(name: "fineTune", cents: number): void;
  }
  export const SoundBankLoader: { fromArrayBuffer(bytes: ArrayBufferLike): SoundBank };
  export class SpessaSynthProcessor {
    readonly soundBankManager: { addSoundBank(bank: SoundBank, id: string): void };
    readonly processorInitialized: Promise<unknown>;
    readonly midiChannels: readonly [Channel, ...Channel[]];
    readonly voiceCount: number;
    constructor(rate: number, options: { effectsEnabled: boolean; eventsEnabled: boolean });
    noteOn(channel: number, key: number, force: number): void;
    noteOff(channel: number, key: number): void;
    process(left: Float32Array, right: Float32Array, start: number, count: number): void;
  }
}
