/*
 * Turns a description of the weather into a function that gives the light from a direction (x, y,
 * z). It lays the parts over one another from far to near: gradient, stars, disc, clouds and last
 * the glow round the disc. The order counts, since clouds have to dim the stars and the disc
 * behind them. The direction must have length 1, as only the disc's own direction is normalised
 * here.
 */
import { fractalNoise } from "../../../noise.ts";
import { mix } from "../../kit/Rgb.ts";
import { smoothstep } from "../../kit/smoothstep.ts";
import type { Light, Stage } from "../Stage.ts";

export interface Weather {
  zenith: Light;
  horizon: Light;
  /** Moon or sun. `at`: its direction; `size`: its radius in degrees. */
  disc?: { at: readonly [number, number, number]; size: number; light: Light; halo: number };
  clouds: Light;
  /** Cloud cover, 0 to 1. */
  cover: number;
  stars?: boolean;
}

/** A sky with clouds that are lit from behind by the moon or sun. */
export function skyOf({ zenith, horizon, disc, clouds, cover, stars }: Weather): NonNullable<Stage["sky"]> {
  const length = disc ? Math.hypot(...disc.at) : 1;
  return (x, y, z) => {
    const up = Math.max(0, y);
    const ground = mix(horizon, zenith, up ** 0.55);
    const near = disc ? (x * disc.at[0] + y * disc.at[1] + z * disc.at[2]) / length : -1;
    // Angle to the disc in degrees, or 180 without a disc. The cap at 1 keeps a rounding error
    // from making acos return NaN.
    const away = (Math.acos(Math.min(1, near)) * 180) / Math.PI;
    const [u, v] = [Math.atan2(x, -z) / 6.283 + 0.5, up];
    const shape = fractalNoise(u * 1.5, v * 1.6 + fractalNoise(u, v, 6, 3) * 0.12, 9, 17, 5);
    // More cover lowers both thresholds: they are 0.44 and 0.68 at cover 0.6, but 0.32 and 0.6 at
    // cover 1. The second factor thins the clouds out towards the horizon.
    const dense = smoothstep(0.62 - cover * 0.3, 0.8 - cover * 0.2, shape) * smoothstep(-0.02, 0.12, y);
    const shine = disc ? disc.halo * (Math.exp(-away / 5) * 0.9 + Math.exp(-away / 18) * 0.35) : 0;
    let light = ground;
    if (stars) {
      const [placeX, placeY] = [u * 700, v * 330];
      const [cellX, cellY] = [Math.floor(placeX), Math.floor(placeY)];
      const chance = Math.abs(Math.sin(cellX * 127.1 + cellY * 311.7) * 43758.5453) % 1;
      // About one cell in a hundred holds a star, whose strength grows with `chance` from 0.16 to
      // 0.96.
      if (chance > 0.99) {
        const off = Math.hypot(placeX - cellX - 0.5, (placeY - cellY - 0.5) * 1.3);
        light = mix(light, [0.85, 0.88, 1.1], Math.exp(-off * off * 40) * (chance - 0.988) * 80);
      }
    }
    if (disc && away < disc.size) {
      const craters = 0.72 + fractalNoise(u * 9, v * 9, 12, 40, 4) * 0.5;
      light = mix(
        light,
        [disc.light[0] * craters, disc.light[1] * craters, disc.light[2] * craters],
        smoothstep(disc.size, disc.size * 0.97, away),
      );
    }
    // Thin cloud takes up more of the glow: the factor falls from 1.3 to 0.3 as `dense` rises from
    // 0 to 1.
    const lit = mix(
      clouds,
      [clouds[0] + (disc?.light[0] ?? 0) * 0.4, clouds[1] + (disc?.light[1] ?? 0) * 0.4, clouds[2] + (disc?.light[2] ?? 0) * 0.4],
      Math.min(1, shine * (1.3 - dense)),
    );
    light = mix(light, lit, dense * 0.92);
    return disc
      ? [light[0] + disc.light[0] * shine * 0.12, light[1] + disc.light[1] * shine * 0.12, light[2] + disc.light[2] * shine * 0.12]
      : light;
  };
}
