import type { Brush, Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import type { MaterialName } from "../kit/materials.ts";
import { box, DARK, OUTLINE, polygon, rivet, stroke } from "../kit/parts.ts";
import { pass } from "../kit/pass.ts";

/** Banners that carry the daily gifts. */

const thin = { outline: [DARK, 1.2] } as const;

/** A hanging banner with a pointed foot, in the middle of the picture. */
const bannerShape = (brush: Brush, inset = 0, wide = 128): Shape => {
  const [x, top, foot] = [brush.width / 2, 16 + inset, brush.height - 12 - inset * 1.6];
  const half = wide / 2 - inset;
  return polygon(x - half, top, x + half, top, x + half, foot - 34, x, foot, x - half, foot - 34);
};

const banner =
  (cloth: MaterialName, trim: MaterialName, wide = 128) =>
  (brush: Brush): void => {
    const { context, width } = brush;
    const x = width / 2;
    brush.fill(trim, bannerShape(brush, 0, wide), { outline: [DARK, 1.4], shadow: 4 });
    brush.fill(cloth, bannerShape(brush, 6, wide));
    const fold = context.createLinearGradient(x - wide / 2, 0, x + wide / 2, 0);
    for (let i = 0; i <= 8; i += 1) fold.addColorStop(i / 8, `rgba(0, 0, 0, ${i % 2 ? 0 : 0.2})`);
    context.fillStyle = fold;
    context.fillRect(x - wide / 2 + 6, 24, wide - 12, brush.height - 82);
    brush.fill("iron", box(x - wide / 2 - 8, 9, wide + 16, 11, 5), { outline: [DARK, 1.2], shadow: 2 });
    for (const side of [-1, 1]) rivet(brush, x + side * (wide / 2 + 8), 14.5, 5, "gold");
  };

const bannerGlow =
  (colour: string) =>
  ({ context, width, height }: Brush): void => {
    const wide = 136;
    const most = 44;
    context.fillStyle = colour;
    for (let grow = most; grow > 0; grow -= 1) {
      context.globalAlpha = (1 - grow / most) * 0.035;
      context.beginPath();
      context.roundRect((width - wide) / 2 - grow, most - grow, wide + grow * 2, height - (most - grow) * 2, 14 + grow);
      context.fill();
    }
    context.globalAlpha = 1;
  };

const numbers =
  (material: MaterialName) =>
  (brush: Brush): void => {
    for (let i = 0; i < 7; i += 1) brush.text(String(i + 1), material, { x: 14 + i * 28, size: 36, width: 28, outline: [DARK, 1.6] });
  };

export const gifts: Drawings = {
  "commercializeIV/sign_in_floor_1.png": banner("violet", "gold"),
  "commercializeIV/sign_in_floor_2.png": banner("goldCloth", "paleGold"),
  "commercializeIV/sign_in_floor_5.png": banner("ash", "iron"),
  "commercializeIV/sign_in_floor_3.png": (brush) => {
    banner("redWax", "gold", 136)(brush);
    // Leaves openings through which the moving smoke behind the cloth is visible.
    const { context } = brush;
    context.globalCompositeOperation = "destination-out";
    context.fillStyle = "rgba(0, 0, 0, 0.4)";
    bannerShape(brush, 9, 136)(context);
    context.globalCompositeOperation = "source-over";
  },
  "game/skill4_bg_mask.png": (brush) => {
    brush.context.fillStyle = "#ffffff";
    bannerShape(brush, 0, 136)(brush.context);
  },
  "commercializeIV/sign_in_floor_glow.png": bannerGlow("#ffc458"),
  "commercializeIV/sign_in_floor_icon_1.png": (brush) => {
    for (const [x, turn] of [
      [84, -26],
      [126, 20],
      [105, -4],
    ] as const)
      pass(brush, x, 62 + Math.abs(x - 105) * 0.22, 88, turn);
  },
  "commercializeIV/sign_in_floor_icon_2.png": (brush) => {
    brush.glow(105, 66, 100, "#8a5cff", 0.6, 0.6);
    for (const [x, y, size] of [
      [64, 86, 42],
      [146, 86, 42],
      [82, 66, 58],
      [128, 66, 58],
      [105, 56, 88],
    ] as const) {
      brush.filledSymbol("crystal-growth", "crystal", "violet", x, y, size, { outline: ["#160a38", 1.6], shadow: 2 });
    }
  },
  "commercializeIV/sign_in_mask.png": (brush) => {
    const { context } = brush;
    context.fillStyle = "rgba(5, 3, 10, 0.55)";
    bannerShape(brush)(context);
    brush.fill("gold", stroke(13, 62, 196, 82, 220, 122, 168), OUTLINE);
  },
  "commercializeIV/sign_in_number_1.png": numbers("moon"),
  "commercializeIV/sign_in_number_2.png": numbers("gold"),
  "commercializeIV/sign_in_number_3.png": numbers("ash"),
  "commercializeIV/obtain_floor_2.png": (brush) => {
    brush.fill("gold", polygon(6, 6, 79, 6, 79, 206, 6, 206), { outline: [DARK, 1.2], shadow: 3 });
    brush.fill("cloth", box(10, 10, 65, 192, 1));
    for (let i = 0; i < 9; i += 1)
      brush.fill("gold", polygon(7 + i * 8, 205, 14 + i * 8, 205, 10.5 + i * 8, 226), { outline: [DARK, 0.8] });
    brush.fill("iron", box(1, 2, 83, 10, 5), thin);
  },
};
