/*
 * Estimates by random sampling what each pixel sees and, if asked, how much light reaches it. For
 * every sample a ray goes from the eye to the nearest surface; sky, glow and shining surfaces go
 * to `shine`, while other hits add colour, normal, depth and the light of one lamp, the sun and
 * one bounce. The helpers share scratch vectors and one random generator, so `place` and `normal`
 * must be set before `addOthers` runs. Results are added to the buffers, which therefore have to
 * start at zero.
 */
import { Ray, Vector3 } from "three";
import type { Lamp } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import type { Exposure } from "./Exposure.ts";
import type { Surfaces } from "./Surfaces.ts";

/** A good candlestick, in the measure of `Stage.ambient`. */
const CANDLE = 2.6;
/** A lamp's own stand doesn't shade it. */
const CLEARANCE = 0.35;
/**
 * Raises a place off its surface, so that rays leaving it don't hit that same surface at once.
 */
const LIFT = 0.004;
/** Mist further away than this adds nothing. */
const CLEAR_AIR = 45;

/**
 * Gives the same numbers, from 0 up to but not including 1, for the same seed. `| 0` and
 * `Math.imul` keep the arithmetic in 32 bits.
 */
function randomFrom(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  };
}

/**
 * Follows light backwards from the eye, for every `step`th row from `first` on.
 * `lit`: asks what light arrives; else only what is seen where, which is much quicker.
 */
export function expose(
  stage: Stage,
  surfaces: Surfaces,
  exposure: Exposure,
  samples: number,
  lit: boolean,
  first: number,
  step: number,
): void {
  const { width, height } = exposure;
  const { camera, sun, ambient, air } = stage;
  const sky = stage.sky ?? (() => [0, 0, 0] as const);
  const lamps = stage.zones.flatMap((zone) => zone.lamps);
  const eye = new Vector3(...camera.at);
  const forward = new Vector3(...camera.towards).sub(eye).normalize();
  const right = forward
    .clone()
    .cross(new Vector3(0, 1, 0))
    .normalize();
  const up = right.clone().cross(forward);
  // Half the height of the picture at distance 1. Dividing by 360 turns the full angle in degrees
  // into half of it in radians: 60 gives tan 30°, about 0.58.
  const tall = Math.tan((camera.fieldOfView * Math.PI) / 360);
  const sunward = sun && new Vector3(...sun.from).normalize();

  const ray = new Ray();
  const to = new Vector3();
  const eyeRay = new Ray();
  let random = randomFrom(1);

  const strength = ({ at, colour, range, facing }: Lamp, from: Vector3, normal: Vector3 | undefined): number => {
    to.subVectors(at, from);
    const square = to.lengthSq();
    if (square > range * range * 4) return 0;
    const away = Math.sqrt(square) || 0.01;
    let share = normal ? Math.max(0, to.dot(normal) / away) : 0.5;
    if (facing) share *= Math.max(0, -to.dot(facing) / away);
    // Reaches 0 at twice the range, where the early return cuts off, so no edge shows. With range
    // 8, a place 8 away gets 0.75, which is squared below.
    const fade = Math.max(0, 1 - square / (range * range * 4));
    return share > 0 ? (share * fade * fade * (colour.r + colour.g + colour.b)) / (square + 0.12) : 0;
  };

  /** Adds what the lamps give to a place: one of them is asked, the likelier the brighter it is. */
  const addLamps = (out: number[], from: Vector3, normal: Vector3 | undefined): void => {
    let total = 0;
    let chosen: Lamp | undefined;
    for (const lamp of lamps) {
      const power = strength(lamp, from, normal);
      if (power <= 0) continue;
      total += power;
      // One pass picks in proportion to power: with powers 3 and 1 the first lamp is taken at
      // once, then replaced with a chance of 1 in 4.
      if (random() * total < power) chosen = lamp;
    }
    if (!chosen) return;
    // `to` still points to the last lamp asked, not to the chosen one.
    to.subVectors(chosen.at, from);
    const size = chosen.facing ? 0.5 : 0.07;
    // A random point in a small box round the lamp gives shadows soft edges over many samples.
    to.x += (random() - 0.5) * 2 * size;
    to.y += (random() - 0.5) * 2 * size;
    to.z += (random() - 0.5) * 2 * size;
    const away = to.length();
    ray.origin.copy(from);
    ray.direction.copy(to).divideScalar(away);
    if (away > CLEARANCE && !surfaces.isOpen(ray, away - CLEARANCE)) return;
    // The chosen lamp stands for all of them, so it carries the total. Powers already contain the
    // sum of a lamp's colour parts, hence the division.
    const bright = (CANDLE * total) / (chosen.colour.r + chosen.colour.g + chosen.colour.b);
    out[0] += chosen.colour.r * bright;
    out[1] += chosen.colour.g * bright;
    out[2] += chosen.colour.b * bright;
  };

  const addSun = (out: number[], from: Vector3, normal: Vector3 | undefined): void => {
    if (!sun || !sunward) return;
    const soft = sun.soft ?? 0.02;
    ray.direction.copy(sunward);
    ray.direction.x += (random() - 0.5) * soft;
    ray.direction.y += (random() - 0.5) * soft;
    ray.direction.z += (random() - 0.5) * soft;
    ray.direction.normalize();
    // Air has no normal and takes half from any direction.
    const share = normal ? ray.direction.dot(normal) : 0.5;
    if (share <= 0) return;
    ray.origin.copy(from);
    if (!surfaces.isOpen(ray, 300)) return;
    for (let part = 0; part < 3; part += 1) out[part] += sun.light[part] * share;
  };

  const [place, normal] = [new Vector3(), new Vector3()];
  const [farPlace, farNormal] = [new Vector3(), new Vector3()];

  /** Light that other surfaces throw on a place. */
  const addOthers = (out: number[]): void => {
    // The root crowds directions towards the normal in proportion to the cosine, so the light
    // found needs no further cosine factor.
    const [turn, rise] = [random() * Math.PI * 2, random()];
    const flat = Math.sqrt(rise);
    ray.direction.set(Math.cos(turn) * flat, Math.sin(turn) * flat, Math.sqrt(1 - rise));
    // Any direction around the normal, likelier the closer to it.
    const side = Math.abs(normal.y) > 0.9 ? to.set(1, 0, 0) : to.set(0, 1, 0);
    // `farNormal` and `farPlace` serve as axes here and are free again once the direction is set.
    const across = farNormal.copy(side).cross(normal).normalize();
    const along = farPlace.copy(normal).cross(across);
    const { x, y, z } = ray.direction;
    ray.direction.set(
      across.x * x + along.x * y + normal.x * z,
      across.y * x + along.y * y + normal.y * z,
      across.z * x + along.z * y + normal.z * z,
    );
    ray.origin.copy(place);
    const hit = surfaces.cast(ray, 60);
    if (!hit) {
      const beyond = sky(ray.direction.x, ray.direction.y, ray.direction.z);
      for (let part = 0; part < 3; part += 1) out[part] += Math.min(1.5, beyond[part]);
      return;
    }
    if (hit.shines) {
      for (let part = 0; part < 3; part += 1) out[part] += hit.colour[part];
      return;
    }
    const [nx, ny, nz] = hit.normal;
    farPlace.copy(ray.direction).multiplyScalar(hit.distance).add(ray.origin);
    farNormal.set(nx, ny, nz);
    farPlace.addScaledVector(farNormal, LIFT);
    // Only one bounce is followed; `ambient` takes the place of further ones.
    const thrown = [...ambient];
    addLamps(thrown, farPlace, farNormal);
    addSun(thrown, farPlace, farNormal);
    for (let part = 0; part < 3; part += 1) out[part] += Math.min(4, thrown[part]) * hit.colour[part];
  };

  const addAir = (at: number, far: number): void => {
    if (!air) return;
    const long = Math.min(far, CLEAR_AIR);
    // One random point speaks for the whole stretch, so its light is multiplied by `long` below.
    farPlace
      .copy(eyeRay.direction)
      .multiplyScalar(random() * long)
      .add(eye);
    const thick = air.height === undefined ? 1 : Math.exp(-Math.max(0, farPlace.y) / air.height);
    const thrown = ambient.map((part) => part * 0.4);
    addLamps(thrown, farPlace, undefined);
    addSun(thrown, farPlace, undefined);
    for (let part = 0; part < 3; part += 1) exposure.air[at + part] += (Math.min(8, thrown[part]) * long * air.density * thick) / samples;
  };

  // Calls with the same `step` and different `first` below it write separate rows: step 4 and
  // first 1 take rows 1, 5, 9 and so on.
  for (let y = first; y < height; y += step) {
    for (let x = 0; x < width; x += 1) {
      const i = y * width + x;
      // Seeding by pixel makes the noise independent of how the rows are shared out.
      random = randomFrom(i * 7919 + 13);
      for (let sample = 0; sample < samples; sample += 1) {
        const across = ((x + random()) / width - 0.5) * 2 * tall * (width / height);
        const high = (0.5 - (y + random()) / height) * 2 * tall;
        eyeRay.origin.copy(eye);
        eyeRay.direction.copy(forward).addScaledVector(right, across).addScaledVector(up, high).normalize();
        const hit = surfaces.cast(eyeRay);
        const far = hit?.distance ?? Infinity;
        surfaces.glowOn(eyeRay, far, exposure.shine, i * 3);
        if (lit) addAir(i * 3, far);
        if (!hit) {
          const beyond = sky(eyeRay.direction.x, eyeRay.direction.y, eyeRay.direction.z);
          for (let part = 0; part < 3; part += 1) exposure.shine[i * 3 + part] += beyond[part];
          continue;
        }
        if (hit.shines) {
          for (let part = 0; part < 3; part += 1) exposure.shine[i * 3 + part] += hit.colour[part];
          continue;
        }
        const [nx, ny, nz] = hit.normal;
        normal.set(nx, ny, nz);
        place.copy(eyeRay.direction).multiplyScalar(hit.distance).add(eye).addScaledVector(normal, LIFT);
        const light = [0, 0, 0];
        if (lit) {
          addLamps(light, place, normal);
          addSun(light, place, normal);
          addOthers(light);
        }
        for (let part = 0; part < 3; part += 1) {
          // Rays that miss add nothing here but still count in `samples`: if 2 of 4 hit, the
          // surface gives half its colour, and the sky fills in through `shine`.
          exposure.light[i * 3 + part] += Math.min(20, light[part]) / samples;
          exposure.colour[i * 3 + part] += hit.colour[part] / samples;
          exposure.normal[i * 3 + part] += hit.normal[part] / samples;
        }
        exposure.depth[i] += hit.distance / samples;
      }
      // The other buffers are divided sample by sample, `shine` only here, once all samples are
      // in.
      for (let part = 0; part < 3; part += 1) exposure.shine[i * 3 + part] /= samples;
    }
  }
}
