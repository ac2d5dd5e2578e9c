/** From and to; each new particle takes a value between them. */
export type ValueRange = readonly [low: number, high: number];

export type ParticlePicture = "soft" | "spark" | "smoke" | "ring" | "flame" | "rune" | "leaf" | "drop";

/** An emitter: the record `particles` in a node's extras. Lengths are metres in the node's own space. */
export interface ParticleSettings {
  /** The most particles alive at once. */
  max: number;
  /** New particles a second while the emitter runs. */
  rate: number;
  /** Particles thrown at the start of each run. */
  burst: number;
  /** Length of a run in seconds. */
  duration: number;
  /** Starts a new run when one ends. */
  loop: boolean;
  /** Seconds after the node is turned on until the first run starts. */
  delay?: number;

  /** Seconds. */
  life: ValueRange;
  /** Metres a second along `direction`. With a negative speed they draw together. */
  speed: ValueRange;
  /** Unit vector; "out" flies away from the middle of the shape. */
  direction: readonly [x: number, y: number, z: number] | "out";
  /** Half angle in degrees round the direction. */
  spread: number;
  /** Metres a second, each second, downwards; negative rises. */
  gravity: number;
  /** Share of the speed lost each second, 0 to 1. */
  drag?: number;
  /** Degrees a second round the node's y axis. */
  orbit?: number;

  /** Width at birth and at death. */
  size: readonly [start: number, end: number];
  /** Each particle's own size lies between 1 - this and 1 times `size`. */
  sizeVariation?: number;
  /** Screen colours, "#rrggbb". */
  colours: readonly [start: string, end: string];
  /** Opacity in the middle of the life is `peak`, if given. */
  alpha: readonly [start: number, end: number];
  peak?: number;
  /** "add" glows, "normal" covers. */
  blending: "add" | "normal";
  picture: ParticlePicture;
  /** Seconds of its flight over which a particle is drawn out: a spark becomes a streak. */
  stretch?: number;
  /** Degrees a second that the picture turns, either way. */
  spin?: number;

  shape: "point" | "sphere" | "ring" | "box";
  /** Full width, height and depth of the shape. A ring lies flat. */
  extent: readonly [x: number, y: number, z: number];
  /** Particles stay where they were born when the node moves on. */
  worldSpace?: boolean;
}
