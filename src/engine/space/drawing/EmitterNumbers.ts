import { MathUtils, type Matrix4, Sphere, Vector3 } from "three";
import { timer } from "../../time/timer.ts";
import { fixedVector } from "../fixedVector.ts";
import { hexColour } from "../hexColour.ts";
import type { ParticleEmitter3D } from "../ParticleEmitter3D.ts";
import type { ParticleSettings } from "../ParticleSettings.ts";
import { pictureShare } from "./particlePictures.ts";
import { EMITTER_TEXELS } from "./particleShader.ts";
import type { Sight } from "./Sight.ts";

/** Where the changing numbers stand: the clock's, and the place in the world. */
const CLOCK = 36;
const PLACE = 40;
const STRETCH = 56;
/** Numbers that a particle which stays behind keeps of its birth: place, scale and turn. */
export const BIRTH = 8;

const SHAPES = ["point", "sphere", "ring", "box"] as const;
const { degToRad } = MathUtils;

const particlesInRun = ({ burst, rate, duration }: ParticleSettings): number => burst + Math.floor(rate * duration);

/** How many particles were thrown in this many seconds. */
function thrown(settings: ParticleSettings, seconds: number): number {
  if (seconds < 0) return 0;
  const { burst, rate, duration, loop } = settings;
  const runs = loop ? Math.floor(seconds / duration) : 0;
  const rest = Math.min(seconds - runs * duration, duration);
  return runs * particlesInRun(settings) + Math.min(particlesInRun(settings), burst + Math.floor(rate * rest));
}

/** What never changes, in the shader's order. */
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

/** Metres round an emitter in which most of its light is: what drifts further is too faint to be missed through a door. */
const DENSE = 1.5;

const ORIGIN = fixedVector();
const around = new Sphere();

/** How far particles may get from their emitter. */
function reach({ extent, speed, life, gravity, size }: ParticleSettings): number {
  const flight = Math.max(...speed.map(Math.abs)) * life[1] + 0.5 * Math.abs(gravity) * life[1] ** 2;
  return new Vector3(...extent).length() / 2 + flight + Math.max(...size);
}

const known = new WeakMap<ParticleEmitter3D, EmitterNumbers>();

/** What the graphics card must know of one emitter to draw its particles. */
export class EmitterNumbers {
  readonly numbers = new Float32Array(EMITTER_TEXELS * 4);
  /** `BIRTH` numbers for each particle; only when they stay where they were thrown. */
  readonly births: Float32Array | undefined;
  /** How many of the particles' places have been taken since the start. */
  taken = 0;
  /** Metres before the camera, kept by the one who draws. */
  depth = 0;
  private readonly reach: number;
  private count = 0;

  private constructor(
    private readonly emitter: ParticleEmitter3D,
    private readonly settings: ParticleSettings,
  ) {
    this.numbers.set(numbersOf(settings));
    this.numbers[STRETCH] = settings.stretch ?? 0;
    this.reach = reach(settings);
    if (settings.worldSpace) this.births = new Float32Array(settings.max * BIRTH);
  }

  /** Undefined for an emitter without settings. */
  static of(emitter: ParticleEmitter3D): EmitterNumbers | undefined {
    const { settings } = emitter;
    const numbers = known.get(emitter);
    if (!settings || numbers?.settings === settings) return settings && numbers;
    const made = new EmitterNumbers(emitter, settings);
    known.set(emitter, made);
    return made;
  }

  /** Where it stands in the world. */
  get place(): Matrix4 {
    return this.emitter.node.object.matrixWorld;
  }

  /** Called for each picture, once the emitter has its place. Returns whether it can be seen. */
  update(sight: Sight): boolean {
    const { delay = 0, duration, life, loop, worldSpace, max } = this.settings;
    const { startedAt, stoppedAt } = this.emitter;
    const start = startedAt + delay * 1000;
    const end = Math.min(stoppedAt, loop ? Infinity : start + duration * 1000);
    if (timer.now > end + life[1] * 1000) return false;
    const isInSight = this.isInSight(sight);
    if (!isInSight && !worldSpace) return false;
    const count = thrown(this.settings, (Math.min(timer.now, stoppedAt) - start) / 1000);
    this.taken = Math.min(count, max);
    this.numbers[CLOCK] = (timer.now - start) / 1000;
    this.numbers[CLOCK + 1] = count;
    this.place.toArray(this.numbers, PLACE);
    if (this.births && count !== this.count) this.keepBirths(this.births, count);
    this.count = count;
    return isInSight;
  }

  /** Particles that stay where they were thrown may be far from their emitter. */
  private isInSight(sight: Sight): boolean {
    around.set(ORIGIN, this.reach).applyMatrix4(this.place);
    if (!this.settings.worldSpace && !sight.isInView(around)) return false;
    around.radius = Math.min(around.radius, DENSE);
    return !sight.isBehindWalls(around);
  }

  private keepBirths(births: Float32Array, count: number): void {
    const { max } = this.settings;
    const { position, rotation } = this.emitter.node.transform;
    const scale = new Vector3().setFromMatrixScale(this.place).y;
    const birth = [...position, scale, ...rotation];
    const first = count < this.count ? 0 : this.count;
    for (let number = Math.max(first, count - max); number < count; number++) births.set(birth, (number % max) * BIRTH);
  }
}
