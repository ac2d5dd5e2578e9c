import { dice } from "./dice.ts";
import type { Mode } from "./ring.ts";

interface Material {
  /** Frequencies of the partials, relative to the lowest. */
  ratios: readonly number[];
  /** Decay time of the lowest partial in seconds. */
  seconds: number;
  /** Damping of higher partials: with 0 all decay equally, with 1 an octave higher means half the time. */
  damping: number;
  /** Level of each partial relative to the previous one. */
  fall: number;
}

const materials = {
  /** A small bar, held in the middle */
  bar: { ratios: [1, 2.756, 5.404, 8.933], seconds: 0.12, damping: 0.8, fall: 0.6 },
  /** Doors, crates, cupboards: many tones close together */
  plank: {
    ratios: [1, 1.34, 1.47, 1.98, 2.23, 2.51, 2.86, 3.17, 3.55, 3.94, 4.4, 4.9, 5.5, 6.2, 6.9, 7.7, 8.8],
    seconds: 0.14,
    damping: 0.7,
    fall: 0.92,
  },
  stone: {
    ratios: [1, 1.19, 1.37, 1.61, 1.83, 2.13, 2.41, 2.79, 3.2, 3.62, 4.1, 4.8, 5.6, 6.4, 7.3, 8.5, 10],
    seconds: 0.045,
    damping: 0.5,
    fall: 0.97,
  },
  china: { ratios: [1, 1.62, 2.33, 3.41, 4.6], seconds: 0.11, damping: 0.5, fall: 0.8 },
  glass: { ratios: [1, 2.32, 4.25, 6.63, 9.38], seconds: 1.4, damping: 0.7, fall: 0.55 },
  /** Sheets, blades and chain links */
  iron: {
    ratios: [1, 1.08, 1.59, 1.71, 2.27, 2.55, 2.92, 3.31, 3.76, 4.2, 4.73, 5.3, 5.95, 6.6, 7.4, 8.6],
    seconds: 0.5,
    damping: 0.5,
    fall: 0.92,
  },
  skin: { ratios: [1, 1.59, 2.14, 2.3, 2.65, 2.92, 3.5], seconds: 0.4, damping: 0.8, fall: 0.75 },
} satisfies Record<string, Material>;

export type MaterialName = keyof typeof materials;

/** Partials of a body, with random deviations. `length` is a factor for the decay time. */
export function body(name: MaterialName, lowest: number, length = 1): Mode[] {
  const { ratios, seconds, damping, fall }: Material = materials[name];
  return ratios.map((ratio, index) => ({
    frequency: lowest * ratio * (name === "bar" ? 1 : dice.about(0.03)),
    seconds: (length * seconds) / ratio ** damping,
    gain: fall ** index * dice.about(0.25),
  }));
}
