/*
 * Computes every point from `u` and `v` alone. Distances that are negative inside a shape become
 * soft masks for window and figure, these set one brightness, and cloudy blind spots dim and grey
 * it.
 */
import { fractalNoise } from "../../noise.ts";
import type { Surface } from "./surfaces.ts";

const clamp = (value: number): number => Math.min(1, Math.max(0, value));
/**
 * Turns a signed distance into coverage: 1 from 0.0175 inside the edge, 0.5 on it, 0 from 0.0175
 * outside.
 */
const soft = (distance: number): number => clamp(0.5 - distance / 0.035);

/** Blind old glass that reflects a dim room with a window, and a figure who isn't there. */
export const mirror: Surface = {
  relief: 0.05,
  polish: 1,
  height: () => 0.9,
  colour(u, v) {
    const floor = clamp((v - 0.66) * 6);
    const depth = 0.5 + 0.5 * Math.cos((u - 0.5) * 2.4);
    const window = soft(Math.max(Math.abs(u - 0.3) - 0.07, Math.abs(v - 0.36) - 0.14)) * (Math.abs(u - 0.3) < 0.008 ? 0.3 : 1);
    const [x, y] = [u - 0.62, v - 0.42];
    const head = Math.hypot(x * 1.25, y) - 0.055;
    // Round shoulders, and a coat that widens.
    const body = Math.abs(x) - 0.115 * Math.sqrt(clamp((v - 0.465) * 9)) - clamp(v - 0.6) * 0.12;
    // The coat counts only below the shoulder line and fades out from `v` 0.81 to 0.98.
    const figure = Math.max(soft(head), v > 0.465 ? soft(body) * clamp((0.98 - v) * 6) : 0);
    const blind = clamp((fractalNoise(u, v, 5, 101, 5) - 0.5) * 5) * clamp(0.35 + Math.hypot(u - 0.5, v - 0.5) * 1.6);
    const light = (0.34 + 0.2 * depth - 0.16 * floor + window * 0.75) * (1 - figure * 0.72);
    const [bright, spots] = [light * 1.5 * (1 - blind * 0.35), blind * 0.5];
    return [98 * bright + 30 * spots, 116 * bright + 26 * spots, 148 * bright + 24 * spots];
  },
};
