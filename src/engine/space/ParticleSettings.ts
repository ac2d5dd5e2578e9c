/** Each new particle takes a random value in this range. */
type ValueRange = readonly [low: number, high: number];

export type ParticlePicture = "soft" | "spark" | "smoke" | "ring" | "flame" | "rune" | "leaf" | "drop";

/** Settings of an emitter: the record `particles` in a node's extras. Lengths are metres in local space. */
export interface ParticleSettings {
  /** Maximum number of living particles. */
  max: number;
  /** New particles per second of a run. */
  rate: number;
  /** Particles emitted at the start of each run. */
  burst: number;
  /** Length of a run in seconds. */
  duration: number;
  /** Whether a new run follows each one. */
  loop: boolean;
  /** Delay of the first run, in seconds. */
  delay?: number;

  /** Lifetime in seconds. */
  life: ValueRange;
  /** Metres per second along `direction`; negative to move inwards. */
  speed: ValueRange;
  /** Unit vector; "out" moves away from the centre of the shape. */
  direction: readonly [x: number, y: number, z: number] | "out";
  /** Half angle of the cone around the direction, in degrees. */
  spread: number;
  /** Downward acceleration in m/s²; negative to rise. */
  gravity: number;
  /** Share of the speed lost in a second, from 0 to 1. */
  drag?: number;
  /** Rotation about the node's y axis, in degrees per second. */
  orbit?: number;

  /** Width at birth and at death. */
  size: readonly [start: number, end: number];
  /** Random reduction of the size, as a share from 0 to 1. */
  sizeVariation?: number;
  /** Screen colours, "#rrggbb". */
  colours: readonly [start: string, end: string];
  /** Opacity; `peak` is the one in the middle of the lifetime. */
  alpha: readonly [start: number, end: number];
  peak?: number;
  /** "add" glows, "normal" covers what is behind. */
  blending: "add" | "normal";
  picture: ParticlePicture;
  /** Stretches a particle along its flight by so many seconds, so that a spark becomes a streak. */
  stretch?: number;
  /** Rotation of the picture in a random direction, in degrees per second. */
  spin?: number;

  shape: "point" | "sphere" | "ring" | "box";
  /** Width, height and depth of the shape. Rings lie flat. */
  extent: readonly [x: number, y: number, z: number];
  /** Whether particles stay behind when the node moves. */
  worldSpace?: boolean;
}
