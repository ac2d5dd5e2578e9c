import type { Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { chest } from "../kit/chest.ts";
import { openChest } from "../kit/openChest.ts";
import { all, DARK, disc, OUTLINE, polygon, stroke } from "../kit/parts.ts";

/** The alchemist's goods. */

export const alchemist: Drawings = {
  "commercializeIV/shop_panacea.png": (brush) => {
    const oval =
      (y: number, wide: number, high: number): Shape =>
      (context) => {
        context.beginPath();
        context.ellipse(110, y, wide, high, 0, 0, Math.PI * 2);
        context.fill();
      };
    brush.glow(110, 262, 104, "#ff7a2e", 0.75, 0.35);
    brush.piece("darkIron", all(stroke(15, 62, 214, 46, 272), stroke(15, 158, 214, 174, 272)), OUTLINE);
    brush.piece(
      "iron",
      (context) => {
        context.beginPath();
        context.moveTo(34, 44);
        context.bezierCurveTo(-12, 140, 14, 246, 110, 246);
        context.bezierCurveTo(206, 246, 232, 140, 186, 44);
        context.fill();
      },
      { outline: [DARK, 3], shadow: 5 },
    );
    brush.piece("iron", oval(38, 86, 24), { outline: [DARK, 2.4] });
    brush.piece("poison", oval(39, 74, 16), { outline: [DARK, 1.6] });
    for (const [x, y, r] of [
      [66, 38, 5],
      [92, 46, 7],
      [128, 33, 6],
      [152, 42, 4],
    ] as const) {
      brush.piece("poison", disc(x, y, r), { outline: ["#d8ffc0", 0.8] });
    }
    for (const x of [22, 198]) brush.piece("gold", disc(x, 108, 15, 9), { outline: [DARK, 1.6], shadow: 2 });
    brush.symbol("skull-crossed-bones", "bone", 110, 150, 96, { outline: [DARK, 2] });
  },
  "game/shop_panacea_ladle.png": (brush) => {
    brush.piece("wood", stroke(7, 9, 8, 86, 60), { outline: [DARK, 1.4] });
    brush.piece("gold", disc(9, 8, 6, 2.5), { outline: [DARK, 1] });
    brush.glow(88, 62, 15, "#b8ff9a", 0.9, 0.4);
  },
  "commercializeIV/shop_box.png": (brush) => {
    brush.glow(140, 120, 136, "#ffb347", 0.45, 0.8);
    chest(brush, "leather", "gold");
  },
  "commercializeIV/shop_box_open.png": (brush) => openChest(brush, "leather", "gold", 230),
  "commercializeIV/shop_artifact.png": (brush) => {
    brush.glow(120, 116, 116, "#8a5cff", 0.5);
    const oval =
      (grow: number): Shape =>
      (context) => {
        context.beginPath();
        context.ellipse(120, 112, 70 + grow, 92 + grow, 0, 0, Math.PI * 2);
        context.fill();
      };
    brush.piece("iron", all(polygon(112, 196, 128, 196, 134, 240, 106, 240), polygon(64, 258, 82, 236, 158, 236, 176, 258)), OUTLINE);
    brush.piece("gold", oval(13), { outline: [DARK, 2.4], shadow: 4 });
    brush.piece("night", oval(0), { outline: [DARK, 2] });
    brush.piece("violet", stroke(11, 84, 82, 118, 46), { opacity: 0.6 });
    brush.piece("violet", stroke(6, 94, 110, 146, 50), { opacity: 0.5 });
    for (const [x, y] of [
      [120, 10],
      [120, 214],
      [41, 112],
      [199, 112],
    ] as const) {
      brush.piece("crystal", polygon(x, y - 12, x + 9, y, x, y + 12, x - 9, y), { outline: [DARK, 1.6] });
    }
    for (const side of [-1, 1]) {
      brush.glow(120 + side * 18, 120, 20, "#ff4a32", 0.9);
      brush.piece("fire", polygon(120 + side * 9, 122, 120 + side * 29, 112, 120 + side * 25, 125));
    }
  },
};
