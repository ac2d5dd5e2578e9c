import { MathUtils, type Matrix4, Sphere, Vector3 } from "three";
import { timer } from "../../time/timer.ts";
import { fixedVector } from "../fixedVector.ts";
import { hexColour } from "../hexColour.ts";
import type { ParticleEmitter3D } from "../ParticleEmitter3D.ts";
import type { ParticleSettings } from "../ParticleSettings.ts";
import { pictureShare } from "./particlePictures.ts";
import { EMITTER_TEXELS } from "./particleShader.ts";
import type { Sight } from "./Sight.ts";

/** Offset of time and count in the data. */
const TIME_OFFSET = 36;
/** Offset of the world matrix. */
const MATRIX_OFFSET = 40;
const STRETCH_OFFSET = 56;
/** Values that a particle in world space keeps of its birth: position, scale and rotation. */
export const BIRTH_SIZE = 8;

const SHAPES = ["point", "sphere", "ring", "box"] as const;
const { degToRad } = MathUtils;

const particlesInRun = ({ burst, rate, duration }: ParticleSettings): number => burst + Math.floor(rate * duration);

/** Number of particles emitted so far. */
function countEmitted(settings: ParticleSettings, seconds: number): number {
  if (seconds < 0) return 0;
  const { burst, rate, duration, loop } = settings;
  const runs = loop ? Math.floor(seconds / duration) : 0;
  const rest = Math.min(seconds - runs * duration, duration);
  return runs * particlesInRun(settings) + Math.min(particlesInRun(settings), burst + Math.floor(rate * rest));
}

/** The constant part of the data, in the order of the shader's fields. */
function numbersOf(settings: ParticleSettings): number[] {
  const {
    direction,
    gravity,
    drag = 0,
    orbit = 0,
    spin = 0,
    size,
    sizeVariation = 0,
    colours,
    alpha,
    extent,
    blending,
  } = settings;
  return [
    [particlesInRun(settings), settings.burst, settings.rate, settings.duration],
    [...settings.life, ...settings.speed],
    direction === "out" ? [0, 0, 0, 1] : [...direction, 0],
    [gravity, drag, degToRad(orbit), degToRad(spin)],
    [...size, sizeVariation, degToRad(settings.spread)],
    [...hexColour(colours[0]).toArray(), alpha[0]],
    [...hexColour(colours[1]).toArray(), alpha[1]],
    [...extent, SHAPES.indexOf(settings.shape)],
    [...pictureShare(settings.picture), settings.peak ?? -1, blending === "add" ? 1 : 0],
    [0, 0, settings.max, settings.worldSpace ? 1 : 0],
  ].flat();
}

/** Radius in metres around an emitter that contains most of its light. Tested against walls. */
const CORE_RADIUS = 1.5;

const ORIGIN = fixedVector();
const bounds = new Sphere();

/** Largest distance of a particle from its emitter, in metres. */
function flightRadius({ extent, speed, life, gravity, size }: ParticleSettings): number {
  const flight = Math.max(...speed.map(Math.abs)) * life[1] + 0.5 * Math.abs(gravity) * life[1] ** 2;
  return new Vector3(...extent).length() / 2 + flight + Math.max(...size);
}

const cache = new WeakMap<ParticleEmitter3D, EmitterNumbers>();

/** Data of an emitter for the particle shader. */
export class EmitterNumbers {
  readonly numbers = new Float32Array(EMITTER_TEXELS * 4);
  /** `BIRTH_SIZE` numbers for each particle; only for emitters in world space. */
  readonly births: Float32Array | undefined;
  /** Number of slots for particles in use, up to `max`. */
  slots = 0;
  /** Distance in front of the camera in metres, set by `ParticleDrawing`. */
  depth = 0;
  private readonly flightRadius: number;
  private count = 0;

  private constructor(
    private readonly emitter: ParticleEmitter3D,
    private readonly settings: ParticleSettings,
  ) {
    this.numbers.set(numbersOf(settings));
    this.numbers[STRETCH_OFFSET] = settings.stretch ?? 0;
    this.flightRadius = flightRadius(settings);
    if (settings.worldSpace) this.births = new Float32Array(settings.max * BIRTH_SIZE);
  }

  /** Undefined for an emitter without settings. */
  static of(emitter: ParticleEmitter3D): EmitterNumbers | undefined {
    const { settings } = emitter;
    const numbers = cache.get(emitter);
    if (!settings || numbers?.settings === settings) return settings && numbers;
    const made = new EmitterNumbers(emitter, settings);
    cache.set(emitter, made);
    return made;
  }

  /** World matrix of the emitter. */
  get matrix(): Matrix4 {
    return this.emitter.node.object.matrixWorld;
  }

  /** Updates the data for a picture. Returns whether the emitter is visible. */
  update(sight: Sight): boolean {
    const { delay = 0, duration, life, loop, worldSpace, max } = this.settings;
    const { startedAt, stoppedAt } = this.emitter;
    const start = startedAt + delay * 1000;
    const end = Math.min(stoppedAt, loop ? Infinity : start + duration * 1000);
    if (timer.now > end + life[1] * 1000) return false;
    const isInSight = this.isInSight(sight);
    if (!isInSight && !worldSpace) return false;
    const count = countEmitted(this.settings, (Math.min(timer.now, stoppedAt) - start) / 1000);
    this.slots = Math.min(count, max);
    this.numbers[TIME_OFFSET] = (timer.now - start) / 1000;
    this.numbers[TIME_OFFSET + 1] = count;
    this.matrix.toArray(this.numbers, MATRIX_OFFSET);
    if (this.births && count !== this.count) this.keepBirths(this.births, count);
    this.count = count;
    return isInSight;
  }

  /** Particles in world space may be far from their emitter, so those are only tested against walls. */
  private isInSight(sight: Sight): boolean {
    bounds.set(ORIGIN, this.flightRadius).applyMatrix4(this.matrix);
    if (!this.settings.worldSpace && !sight.isInView(bounds)) return false;
    bounds.radius = Math.min(bounds.radius, CORE_RADIUS);
    return !sight.isBehindWalls(bounds);
  }

  private keepBirths(births: Float32Array, count: number): void {
    const { max } = this.settings;
    const { position, rotation } = this.emitter.node.transform;
    const scale = new Vector3().setFromMatrixScale(this.matrix).y;
    const birth = [...position, scale, ...rotation];
    const first = count < this.count ? 0 : this.count;
    for (let number = Math.max(first, count - max); number < count; number++)
      births.set(birth, (number % max) * BIRTH_SIZE);
  }
}
