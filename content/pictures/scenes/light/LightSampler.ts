import { Ray, Vector3 } from "three";
import type { Lamp } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import type { Surfaces } from "./Surfaces.ts";

/** Linear RGB that light is added to. */
export type Sum = number[];

/** Intensity of a candlestick of power 1, in the units of `Stage.ambient`. */
const CANDLE_POWER = 2.6;
/** Distance round a lamp without shadows, in metres, so that its own stand casts none. */
const LAMP_CLEARANCE = 0.35;
/** Offset of a ray's origin from its surface, in metres. */
export const RAY_OFFSET = 0.004;
/** Longest distance that the light of the mist is sampled over, in metres. */
const MIST_DISTANCE = 45;

function randomFrom(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  };
}

function add(out: Sum, light: ArrayLike<number>, share = 1, most = Infinity): void {
  for (let part = 0; part < 3; part += 1) out[part] += Math.min(most, light[part]) * share;
}

/**
 * Samples the light at points of a scene, by Monte Carlo integration: single answers are noisy, and their mean is
 * right.
 */
export class LightSampler {
  random = randomFrom(1);
  private readonly lamps: readonly Lamp[];
  private readonly sunward: Vector3 | undefined;
  private readonly ray = new Ray();
  private readonly to = new Vector3();
  private readonly farPlace = new Vector3();
  private readonly farNormal = new Vector3();

  constructor(
    private readonly stage: Stage,
    private readonly surfaces: Surfaces,
  ) {
    this.lamps = stage.zones.flatMap((zone) => zone.lamps);
    this.sunward = stage.sun && new Vector3(...stage.sun.from).normalize();
  }

  /** Called for each pixel, so that the result doesn't depend on how threads share the work. */
  reseed(seed: number): void {
    this.random = randomFrom(seed);
  }

  /** Adds the light that falls on a surface. */
  addAll(out: Sum, place: Vector3, normal: Vector3): void {
    this.addLamps(out, place, normal);
    this.addSun(out, place, normal);
    this.addReflected(out, place, normal);
  }

  /** Adds the light that the air scatters towards the camera along a ray. `far`: its length in metres. */
  addAir(out: Float32Array, at: number, eyeRay: Ray, far: number, samples: number): void {
    const { air, ambient } = this.stage;
    if (!air) return;
    const { farPlace } = this;
    const long = Math.min(far, MIST_DISTANCE);
    farPlace.copy(eyeRay.direction).multiplyScalar(this.random() * long).add(eyeRay.origin);
    const thick = air.height === undefined ? 1 : Math.exp(-Math.max(0, farPlace.y) / air.height);
    const thrown = ambient.map((part) => part * 0.4);
    this.addLamps(thrown, farPlace);
    this.addSun(thrown, farPlace);
    for (let part = 0; part < 3; part += 1) out[at + part] += (Math.min(8, thrown[part]) * long * air.density * thick) / samples;
  }

  private strength({ at, colour, range, facing }: Lamp, from: Vector3, normal: Vector3 | undefined): number {
    const to = this.to.subVectors(at, from);
    const square = to.lengthSq();
    if (square > range * range * 4) return 0;
    const away = Math.sqrt(square) || 0.01;
    let share = normal ? Math.max(0, to.dot(normal) / away) : 0.5;
    if (facing) share *= Math.max(0, -to.dot(facing) / away);
    const fade = Math.max(0, 1 - square / (range * range * 4));
    return share > 0 ? (share * fade * fade * (colour.r + colour.g + colour.b)) / (square + 0.12) : 0;
  }

  /**
   * Importance sampling: casts a shadow ray to one lamp, chosen in proportion to its brightness, which stands for all
   * lamps.
   */
  private addLamps(out: Sum, from: Vector3, normal?: Vector3): void {
    let total = 0;
    let chosen: Lamp | undefined;
    for (const lamp of this.lamps) {
      const power = this.strength(lamp, from, normal);
      if (power <= 0) continue;
      total += power;
      if (this.random() * total < power) chosen = lamp;
    }
    if (!chosen) return;
    const { at, colour, facing } = chosen;
    const to = this.jitter(this.to.subVectors(at, from), facing ? 1 : 0.14);
    const away = to.length();
    this.ray.origin.copy(from);
    this.ray.direction.copy(to).divideScalar(away);
    if (away > LAMP_CLEARANCE && !this.surfaces.isOpen(this.ray, away - LAMP_CLEARANCE)) return;
    add(out, [colour.r, colour.g, colour.b], (CANDLE_POWER * total) / (colour.r + colour.g + colour.b));
  }

  private addSun(out: Sum, from: Vector3, normal?: Vector3): void {
    const { sun } = this.stage;
    if (!sun || !this.sunward) return;
    const { origin, direction } = this.ray;
    this.jitter(direction.copy(this.sunward), sun.soft ?? 0.02).normalize();
    const share = normal ? direction.dot(normal) : 0.5;
    if (share <= 0) return;
    origin.copy(from);
    if (this.surfaces.isOpen(this.ray, 300)) add(out, sun.light, share);
  }

  /** Adds the light that one other surface reflects. */
  private addReflected(out: Sum, place: Vector3, normal: Vector3): void {
    const { ray, farPlace, farNormal, stage } = this;
    this.aimRandomly(normal);
    ray.origin.copy(place);
    const hit = this.surfaces.cast(ray, 60);
    if (!hit) {
      if (stage.sky) add(out, stage.sky(ray.direction.x, ray.direction.y, ray.direction.z), 1, 1.5);
      return;
    }
    if (hit.shines) return add(out, hit.colour);
    farPlace.copy(ray.direction).multiplyScalar(hit.distance).add(ray.origin);
    farNormal.set(...hit.normal);
    farPlace.addScaledVector(farNormal, RAY_OFFSET);
    const thrown = [...stage.ambient];
    this.addLamps(thrown, farPlace, farNormal);
    this.addSun(thrown, farPlace, farNormal);
    for (let part = 0; part < 3; part += 1) out[part] += Math.min(4, thrown[part]) * hit.colour[part];
  }

  /** Chooses a random direction for the ray, with a cosine distribution round the normal. */
  private aimRandomly(normal: Vector3): void {
    const [turn, rise] = [this.random() * Math.PI * 2, this.random()];
    const flat = Math.sqrt(rise);
    const [x, y, z] = [Math.cos(turn) * flat, Math.sin(turn) * flat, Math.sqrt(1 - rise)];
    const side = Math.abs(normal.y) > 0.9 ? this.to.set(1, 0, 0) : this.to.set(0, 1, 0);
    const across = this.farNormal.copy(side).cross(normal).normalize();
    const along = this.farPlace.copy(normal).cross(across);
    this.ray.direction.set(
      across.x * x + along.x * y + normal.x * z,
      across.y * x + along.y * y + normal.y * z,
      across.z * x + along.z * y + normal.z * z,
    );
  }

  /** Moves a point within a cube of this size, which makes shadows soft. */
  private jitter(point: Vector3, size: number): Vector3 {
    point.x += (this.random() - 0.5) * size;
    point.y += (this.random() - 0.5) * size;
    point.z += (this.random() - 0.5) * size;
    return point;
  }
}
