import { Ray, Vector3 } from "three";
import type { Stage } from "../Stage.ts";
import type { RenderBuffers } from "./RenderBuffers.ts";
import { RAY_OFFSET, LightSampler } from "./LightSampler.ts";
import type { Surfaces } from "./Surfaces.ts";

/** Limit for the light of a single sample, since brighter ones leave white dots. */
const MAX_SAMPLE_LIGHT = 20;

/**
 * Returns a function that aims a ray through a point of the picture. Its coordinates run from -1 at the left and lower
 * edge to 1.
 */
function aimFrom({ at, towards, fieldOfView }: Stage["camera"], ratio: number): (ray: Ray, x: number, y: number) => void {
  const eye = new Vector3(...at);
  const forward = new Vector3(...towards).sub(eye).normalize();
  const right = forward.clone().cross(new Vector3(0, 1, 0)).normalize();
  const up = right.clone().cross(forward);
  const tall = Math.tan((fieldOfView * Math.PI) / 360);
  return ({ origin, direction }, x, y) => {
    origin.copy(eye);
    direction.copy(forward).addScaledVector(right, x * tall * ratio).addScaledVector(up, y * tall).normalize();
  };
}

function add(out: Float32Array, at: number, light: ArrayLike<number>, share = 1): void {
  for (let part = 0; part < 3; part += 1) out[at + part] += light[part] * share;
}

/**
 * Traces rays from the camera for every `step`th row from `first` on. `lit`: samples the light, too; otherwise only the
 * surfaces, which is much faster.
 */
export function traceRays(stage: Stage, surfaces: Surfaces, exposure: RenderBuffers, samples: number, lit: boolean, first: number, step: number): void {
  const { width, height, shine } = exposure;
  const light = new LightSampler(stage, surfaces);
  const aim = aimFrom(stage.camera, width / height);
  const ray = new Ray();
  const [place, normal] = [new Vector3(), new Vector3()];

  /** Traces the ray and adds the result to a pixel. */
  const follow = (pixel: number): void => {
    const at = pixel * 3;
    const hit = surfaces.cast(ray);
    surfaces.addGlow(ray, hit?.distance ?? Infinity, shine, at);
    if (lit) light.addAir(exposure.air, at, ray, hit?.distance ?? Infinity, samples);
    if (!hit) {
      if (stage.sky) add(shine, at, stage.sky(ray.direction.x, ray.direction.y, ray.direction.z));
      return;
    }
    if (hit.shines) return add(shine, at, hit.colour);
    normal.set(...hit.normal);
    place.copy(ray.direction).multiplyScalar(hit.distance).add(ray.origin).addScaledVector(normal, RAY_OFFSET);
    const arrived = [0, 0, 0];
    if (lit) light.addAll(arrived, place, normal);
    add(exposure.light, at, arrived.map((part) => Math.min(MAX_SAMPLE_LIGHT, part)), 1 / samples);
    add(exposure.colour, at, hit.colour, 1 / samples);
    add(exposure.normal, at, hit.normal, 1 / samples);
    exposure.depth[pixel] += hit.distance / samples;
  };

  for (let y = first; y < height; y += step) {
    for (let x = 0; x < width; x += 1) {
      const pixel = y * width + x;
      light.reseed(pixel * 7919 + 13);
      for (let sample = 0; sample < samples; sample += 1) {
        aim(ray, ((x + light.random()) / width - 0.5) * 2, (0.5 - (y + light.random()) / height) * 2);
        follow(pixel);
      }
      for (let part = 0; part < 3; part += 1) shine[pixel * 3 + part] /= samples;
    }
  }
}
