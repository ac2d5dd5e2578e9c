import { archWidth } from "../../castle/openings.ts";
import { fractalNoise, noise } from "../../noise.ts";
import type { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { mix, rgb } from "../kit/Rgb.ts";
import { perPixel } from "../kit/perPixel.ts";
import { smoothstep } from "../kit/smoothstep.ts";

/** Pictures of light and smoke: soft shapes without a material. */

const glow =
  (colour: string, core = "#ffffff") =>
  (brush: Brush): void =>
    perPixel(brush, (u, v) => {
      const away = Math.hypot(u - 0.5, v - 0.5) * 2;
      return [mix(rgb(core), rgb(colour), away * 3), Math.max(0, 1 - away) ** 2.2];
    });

const rings =
  (...places: readonly number[]) =>
  (brush: Brush): void =>
    perPixel(brush, (u, v) => {
      const away = Math.hypot(u - 0.5, v - 0.5) * 2;
      const light = Math.max(
        ...places.map((place) => Math.exp(-(((away - place) / 0.035) ** 2)) + 0.4 * Math.exp(-(((away - place) / 0.1) ** 2))),
      );
      return [rgb("#cdbcff"), light * smoothstep(1, 0.94, away)];
    });

const FRAME_COUNT = 30;

/** Frames of mist and candlelight behind the gate, in a loop. */
const gate =
  (frame: number) =>
  (brush: Brush): void => {
    const turn = (frame / FRAME_COUNT) * Math.PI * 2;
    const flicker = 0.8 + 0.13 * Math.sin(turn * 2) + 0.1 * Math.sin(turn * 5 + 1);
    perPixel(brush, (u, v) => {
      const drift = [Math.cos(turn) * 0.05, Math.sin(turn) * 0.05];
      const low = fractalNoise(u * 0.5 + drift[0] + 1, v * 0.7 + drift[1] + 1, 4, 9, 4);
      const high = fractalNoise(u * 0.5 - drift[1] + 1, v * 0.7 + drift[0] + 1, 7, 21, 3);
      const mist = smoothstep(0.34, 0.75, low * 0.6 + high * 0.4);
      // The upper 0.45 of the gate's height is an arch.
      const half = v < 0.45 ? archWidth(1 - v / 0.45) : 1;
      const arch = smoothstep(0, 0.25, half - Math.abs(u - 0.5) * 2) * smoothstep(1, 0.9, v);
      const candle = Math.exp(-((Math.hypot((u - 0.5) * 1.2, v - 0.7) / 0.42) ** 2)) * flicker;
      const colour = mix(rgb("#7a4ad0"), rgb("#ffb038"), candle * 1.6);
      return [colour, arch * Math.min(1, mist * 0.7 + candle * (0.5 + mist * 0.9))];
    });
  };

/** Frames of a crystal that turns once, lit from within. */
const crystal =
  (frame: number) =>
  (brush: Brush): void => {
    const { context } = brush;
    const turn = (frame / FRAME_COUNT) * Math.PI * 2;
    const SIDES = 6;
    brush.glow(80, 100, 78, "#7a48ff", 0.6, 1.2);
    const corner = (side: number) => {
      const angle = turn + (side / SIDES) * Math.PI * 2;
      return { x: 80 + Math.cos(angle) * 40, depth: Math.sin(angle) };
    };
    const face = (side: number, back: boolean): void => {
      const [a, b] = [corner(side), corner(side + 1)];
      const middle = turn + ((side + 0.5) / SIDES) * Math.PI * 2;
      const towards = Math.sin(middle);
      if (back === towards > 0) return;
      const light = 0.35 + 0.65 * Math.max(0, Math.cos(middle - 2.2)) ** 2;
      const colour = mix(rgb("#5a30c0"), rgb("#f1e6ff"), light);
      const paint = (points: readonly (readonly [number, number])[], share: number): void => {
        context.fillStyle = `rgba(${mix([30, 10, 80], colour, share).map(Math.round).join(",")}, ${back ? 0.35 : 0.72})`;
        context.strokeStyle = `rgba(240, 228, 255, ${back ? 0.15 : 0.55})`;
        context.lineWidth = 0.8;
        context.beginPath();
        for (const point of points) context.lineTo(...point);
        context.closePath();
        context.fill();
        context.stroke();
      };
      const [topA, topB] = [66 + a.depth * 5, 66 + b.depth * 5];
      const [lowA, lowB] = [132 + a.depth * 7, 132 + b.depth * 7];
      paint(
        [
          [80, 12],
          [a.x, topA],
          [b.x, topB],
        ],
        1,
      );
      paint(
        [
          [a.x, topA],
          [b.x, topB],
          [b.x, lowB],
          [a.x, lowA],
        ],
        0.85,
      );
      paint(
        [
          [a.x, lowA],
          [b.x, lowB],
          [80, 190],
        ],
        0.65,
      );
    };
    for (const back of [true, false]) for (let side = 0; side < SIDES; side += 1) face(side, back);
    brush.glow(80, 100, 34, "#ffffff", 0.6, 1.6);
  };

const number = (frame: number): string => String(frame).padStart(2, "0");

/** Draws the outline of a card as light. */
const cardEdge =
  (colour: string) =>
  (brush: Brush): void => {
    const { context, width, height } = brush;
    for (let i = 0; i < 14; i += 1) {
      context.strokeStyle = `${colour}${i > 11 ? "dd" : "18"}`;
      context.lineWidth = i > 11 ? 2.5 : 26 - i * 2;
      context.beginPath();
      context.roundRect(13, 13, width - 26, height - 26, 12);
      context.stroke();
    }
  };

const smoke =
  (seed: number) =>
  (brush: Brush): void =>
    perPixel(brush, (u, v) => {
      const curl = fractalNoise(u, v + fractalNoise(u, v, 3, seed) * 0.3, 4, seed, 5);
      return [rgb("#8f82c8"), smoothstep(0.48, 0.8, curl) * smoothstep(0, 0.3, v) * smoothstep(1, 0.7, v) * 0.75];
    });

export const light: Drawings = {
  ...Object.fromEntries(Array.from({ length: FRAME_COUNT }, (_, i) => [`game/main_door_${number(i)}.png`, gate(i)])),
  ...Object.fromEntries(Array.from({ length: FRAME_COUNT }, (_, i) => [`game/crystal_gd_${number(i)}.png`, crystal(i)])),
  "game/glow_02.png": glow("#ffa53d"),
  "game/glow_04.png": glow("#a98cff"),
  "game/guide_light_spot.png": glow("#ffa53d"),
  "game/crystal_glow.png": glow("#8a5cff", "#e0d0ff"),
  "game/shop_panacea_glow.png": glow("#58d84a", "#d8ffc0"),
  "commercializeiii/obtain_floor.png": glow("#c9a24e", "#d9b868"),
  // Darkens the view behind the dial. Clear between ring and edges, so that approaching characters stay visible.
  "game/impact_shade.png": (brush) =>
    perPixel(brush, (u, v) => {
      const away = Math.hypot(u - 0.515, (v - 0.443) * 0.62) * 2;
      return [rgb("#000000"), smoothstep(0.09, 0.19, away) * (0.9 - 0.6 * smoothstep(0.22, 0.6, away))];
    }),
  "game/Ring_01.png": rings(0.82),
  "game/Ring_02.png": rings(0.84, 0.62),
  "game/glow_burst.png": (brush) =>
    perPixel(brush, (u, v) => {
      const [x, y] = [(u - 0.5) * 2, (v - 0.5) * 2];
      const away = Math.hypot(x, y);
      const spikes = Math.exp(-Math.abs(x * y) * 90) * Math.max(0, 1 - away) ** 1.3;
      return [mix(rgb("#ffffff"), rgb("#ffb648"), away * 2.4), spikes + Math.max(0, 1 - away * 1.6) ** 2];
    }),
  "game/sweep_light.png": (brush) =>
    perPixel(brush, (u) => [rgb("#fff3d0"), Math.exp(-(((u - 0.5) / 0.17) ** 2)) * smoothstep(0, 0.2, u) * smoothstep(1, 0.8, u)]),
  "game/card_ray.png": (brush) =>
    perPixel(brush, (u, v) => {
      const along = (450 / 512 - u) / (450 / 512);
      if (along <= 0) return [rgb("#ffffff"), 0];
      const wide = 0.012 + along * 0.12;
      const across = Math.abs(v - 0.5) / wide;
      return [mix(rgb("#ffffff"), rgb("#b79aff"), along * 1.4), Math.exp(-(across ** 2) * 2.2) * (1 - along) ** 0.8];
    }),
  "game/card_edge.png": cardEdge("#a67cff"),
  "game/zbjm_rewardt_card_jl_4.png": cardEdge("#ffc458"),
  "game/shop_box_radiate.png": (brush) =>
    perPixel(brush, (u, v) => {
      const [x, y] = [(u - 0.5) * 2, (v - 0.5) * 2];
      const away = Math.hypot(x, y);
      const [right, down] = [0.5 + (x / away) * 0.5, 0.5 + (y / away) * 0.5];
      const ray = smoothstep(0.42, 0.75, noise(right, down, 13, 4) * 0.7 + noise(right, down, 29, 8) * 0.3);
      return [mix(rgb("#fff6d8"), rgb("#ffb23c"), away * 1.5), ray * Math.max(0, 1 - away) ** 1.2 + Math.max(0, 1 - away * 3.4) ** 2];
    }),
  "game/shop_panacea_flash.png": (brush) =>
    perPixel(brush, (u, v) => {
      const up = 1 - v;
      const sway = (noise(up * 0.9, 0.3, 5, 3) - 0.5) * 0.35 * up;
      const wide = 0.3 * Math.sin(Math.min(1, up * 1.25 + 0.12) * Math.PI) ** 0.7 * (1 - up * 0.45);
      const across = Math.abs(u - 0.5 - sway) / Math.max(0.02, wide);
      const tongue = fractalNoise(u, up * 0.6, 6, 12, 3);
      const body = smoothstep(1.15, 0.25, across + (tongue - 0.5) * 0.9) * smoothstep(0, 0.06, up) * smoothstep(1, 0.7, up);
      return [mix(rgb("#3fbf3a"), rgb("#f6ffd4"), body * 1.3 - 0.35), body];
    }),
  "game/wenli_02.png": smoke(31),
  "game/wenli_03.png": smoke(57),
  "loading/cg_jindu_3_1.png": (brush) => {
    brush.glow(156, 60, 150, "#ff9a2e", 0.55, 0.38);
    brush.glow(156, 60, 60, "#ffd27a", 0.8, 0.9);
  },
  "commercializeiii/obtain_band.png": (brush) =>
    perPixel(brush, (u, v) => {
      const mist = fractalNoise(u * 0.9, v * 0.5, 5, 40, 5);
      const shape = smoothstep(0, 0.35, u) * smoothstep(1, 0.65, u) * Math.exp(-(((v - 0.5) / 0.25) ** 2)) * smoothstep(0, 0.12, v) * smoothstep(1, 0.88, v);
      const warm = Math.exp(-((Math.hypot((u - 0.5) * 2.2, (v - 0.5) * 1.2) / 0.5) ** 2));
      return [mix(rgb("#3a2370"), rgb("#f0a850"), warm * 0.75 + (mist - 0.5) * 0.5), shape * (0.55 + mist * 0.6)];
    }),
  "gameiii/angle_yingzi.png": (brush) =>
    perPixel(brush, (u, v) => [[0, 0, 0], Math.max(0, 1 - Math.hypot(u - 0.5, v - 0.5) * 2) ** 1.2 * 0.85]),
  "gameiii/select_role_fade.png": (brush) => perPixel(brush, (_, v) => [[19, 17, 27], smoothstep(0, 0.85, v)]),
  "gameiii/select_role_vignette.png": (brush) => perPixel(brush, (u) => [[4, 3, 9], smoothstep(0.3, 1, u) * 0.8]),
  "commercializeiii/home_shade.png": (brush) => perPixel(brush, (u) => [[0, 0, 0], (1 - u) * 0.8]),
  "gameiii/select_jineng_line.png": (brush) =>
    perPixel(brush, (u, v) => [rgb("#e3bd62"), smoothstep(0, 0.3, u) * smoothstep(1, 0.7, u) * smoothstep(0.5, 0.3, Math.abs(v - 0.5))]),
  "commercializeiii/settlement_line.png": (brush) => perPixel(brush, (u) => [rgb("#b9a06a"), (1 - u) * 0.45]),
  "game/bat.png": (brush) => {
    brush.glow(48, 32, 40, "#7a48d0", 0.35, 0.6);
    brush.symbol("bat", "night", 48, 32, 88, { outline: ["#8a68d8", 1.2] });
  },
  "commercializeiii/home_icon_floor_line.png": (brush) =>
    perPixel(brush, (_, v) => [rgb("#8d86a8"), smoothstep(0, 0.4, v) * smoothstep(1, 0.6, v) * 0.5]),
  "commercializeIV/warehouse_tab_line.png": (brush) => perPixel(brush, (_, v) => [rgb("#8d86a8"), smoothstep(0, 0.3, v) * smoothstep(1, 0.7, v) * 0.6]),
};
