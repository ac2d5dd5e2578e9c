/*
 * Maps picture paths to functions that draw the goods of a shop. The larger goods pass through
 * `withShadow`, which draws them on a layer of their own, shades that layer and lays it on the
 * picture over a floor shadow. The order of calls therefore decides the look: a glow put on
 * `brush` before `withShadow` ends up behind the figure, while shapes put there afterwards lie in
 * front and escape the shading.
 */
import { Brush, type Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { chest } from "../kit/chest.ts";
import { openChest } from "../kit/openChest.ts";
import { all, DARK, disc, OUTLINE, polygon, stroke } from "../kit/parts.ts";

/** Goods of the alchemist. They stand in niches behind candles. */

/**
 * Draws a figure with rounded shading and a shadow on the floor. `foot`: y of the floor; `reach`: half width of the
 * figure.
 */
function withShadow(brush: Brush, { foot, reach }: { foot: number; reach: number }, draw: (figure: Brush) => void): void {
  const figure = new Brush(brush.width, brush.height);
  draw(figure);
  const { context, width, height } = figure;
  const middle = width / 2;
  // Paints only where the figure already has pixels, so the full-size rectangles below keep to its
  // outline. Set before `draw`, it would leave the empty layer empty.
  context.globalCompositeOperation = "source-atop";
  // Spans the figure's width: with a reach of 98, the light band at 0.28 lies about 55 pixels from
  // the left end. Beyond both ends the outer colours continue.
  const round = context.createLinearGradient(middle - reach, 0, middle + reach, 0);
  for (const [at, shade] of [
    [0, "#05020890"],
    [0.12, "#05020830"],
    [0.28, "#ffe9c028"],
    [0.45, "#05020800"],
    [1, "#050208c8"],
  ] as const) {
    round.addColorStop(at, shade);
  }
  // Warm light from below, strongest at the floor. It is gone at 0.45 of 0.6, which is 27 % of the
  // picture's height above `foot`.
  const candles = context.createLinearGradient(0, foot, 0, foot - height * 0.6);
  candles.addColorStop(0, "#ff8a3355");
  candles.addColorStop(0.45, "#ff8a3300");
  for (const light of [round, candles]) {
    context.fillStyle = light;
    context.fillRect(0, 0, width, height);
  }
  brush.glow(middle, foot, reach * 1.25, "#050206", 1, 0.16);
  brush.drawLayer(figure.canvas);
}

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
    withShadow(brush, { foot: 274, reach: 98 }, (pot) => {
      pot.fill("darkIron", all(stroke(15, 62, 214, 46, 272), stroke(15, 158, 214, 174, 272)), OUTLINE);
      pot.fill(
        "iron",
        (context) => {
          // Mirrored about x = 110, so the x values of each pair add up to 220, such as -12 and
          // 232. The outer control points make the belly bulge to about x 12 and 208, which
          // matches the reach of 98.
          context.beginPath();
          context.moveTo(34, 44);
          context.bezierCurveTo(-12, 140, 14, 246, 110, 246);
          context.bezierCurveTo(206, 246, 232, 140, 186, 44);
          context.fill();
        },
        { outline: [DARK, 3], shadow: 5 },
      );
      pot.fill("iron", oval(38, 86, 24), { outline: [DARK, 2.4] });
      pot.fill("poison", oval(39, 74, 16), { outline: [DARK, 1.6] });
      for (const [x, y, r] of [
        [66, 38, 5],
        [92, 46, 7],
        [128, 33, 6],
        [152, 42, 4],
      ] as const) {
        pot.fill("poison", disc(x, y, r), { outline: ["#d8ffc0", 0.8] });
      }
      for (const x of [22, 198]) pot.fill("gold", disc(x, 108, 15, 9), { outline: [DARK, 1.6], shadow: 2 });
      pot.symbol("skull-crossed-bones", "bone", 110, 150, 96, { outline: [DARK, 2] });
    });
  },
  "game/shop_panacea_ladle.png": (brush) => {
    brush.fill("wood", stroke(7, 9, 8, 86, 60), { outline: [DARK, 1.4] });
    brush.fill("gold", disc(9, 8, 6, 2.5), { outline: [DARK, 1] });
    brush.glow(88, 62, 15, "#b8ff9a", 0.9, 0.4);
  },
  "commercializeIV/shop_box.png": (brush) => {
    brush.glow(140, 120, 136, "#ffb347", 0.45, 0.8);
    withShadow(brush, { foot: 202, reach: 108 }, (figure) => chest(figure, "leather", "gold"));
  },
  "commercializeIV/shop_box_open.png": (brush) =>
    withShadow(brush, { foot: brush.height - 28, reach: 108 }, (figure) => openChest(figure, "leather", "gold", 230)),
  "commercializeIV/shop_artifact.png": (brush) => {
    brush.glow(120, 116, 116, "#8a5cff", 0.5);
    // `grow` widens both radii alike: 13 gives the frame and 0 the glass, which leaves 13 pixels
    // of gold at the sides. The left crystal's centre, x 41, lies on this ring between 37 and 50.
    const oval =
      (grow: number): Shape =>
      (context) => {
        context.beginPath();
        context.ellipse(120, 112, 70 + grow, 92 + grow, 0, 0, Math.PI * 2);
        context.fill();
      };
    withShadow(brush, { foot: 256, reach: 84 }, (mirror) => {
      mirror.fill("gold", all(polygon(113, 196, 127, 196, 131, 240, 109, 240), disc(120, 228, 11)), OUTLINE);
      mirror.fill("gold", polygon(70, 260, 76, 249, 104, 238, 136, 238, 164, 249, 170, 260), OUTLINE);
      mirror.fill("gold", oval(13), { outline: [DARK, 2.4], shadow: 4 });
      mirror.fill("night", oval(0), { outline: [DARK, 2] });
      mirror.glow(120, 158, 66, "#7a3cff", 0.75, 0.8);
      mirror.glow(104, 92, 46, "#b08cff", 0.35, 1.3);
      for (const [x, y] of [
        [120, 10],
        [120, 214],
        [41, 112],
        [199, 112],
      ] as const) {
        mirror.fill("crystal", polygon(x, y - 12, x + 9, y, x, y + 12, x - 9, y), { outline: [DARK, 1.6] });
      }
    });
    brush.fill("moon", stroke(7, 80, 86, 112, 46), { opacity: 0.3 });
    brush.fill("moon", stroke(3, 86, 106, 134, 48), { opacity: 0.25 });
    for (const side of [-1, 1]) {
      brush.glow(120 + side * 18, 120, 20, "#ff4a32", 0.9);
      // For side 1 the corners are (129, 122), (149, 112) and (145, 125): the outer end is higher,
      // so the eyes slant.
      brush.fill("fire", polygon(120 + side * 9, 122, 120 + side * 29, 112, 120 + side * 25, 125));
    }
  },
};
