/*
 * Paints whole scenes on a canvas and lists them by picture path, together with the castle map,
 * whose painter is imported. The scenes use fixed positions for their main figures, so they belong
 * to pictures of one size, even where backgrounds follow the brush. Each builds up from the ground
 * to the lights, and the order matters, because shades darken what is already there. Irregular
 * details come from randomAt with the loop index, or from plain arithmetic on it.
 */
import { randomAt } from "../../noise.ts";
import { Brush, type Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { flame } from "../kit/flame.ts";
import { title } from "../kit/gameTitle.ts";
import { all, box, DARK, disc, OUTLINE, polygon, stroke } from "../kit/parts.ts";
import { star } from "../kit/star.ts";
import { castleMap } from "./castleMap.ts";

/** Large pictures that are drawn instead of rendered. */

/** Background of the duel: red on the left, blue on the right, divided by a bolt. */
function versus(brush: Brush): void {
  const { context, width, height } = brush;
  // Sixteen points run from x 980 at the top to 820 at the bottom. Inner points jump right when
  // odd and left when even, by at least 8, since the square is never negative; the two ends stay
  // in place.
  const edge: [number, number][] = Array.from({ length: 16 }, (_, i) => [
    980 - (i / 15) * 160 + (i === 0 || i === 15 ? 0 : (i % 2 ? 1 : -1) * (8 + randomAt(i, 3) ** 2 * 70)),
    (i / 15) * height,
  ]);
  // The edge ends at the bottom, so the lower corner has to come before the upper one, or the
  // outline would cross itself.
  const side = (corner: number): Shape => polygon(...edge.flat(), corner, height, corner, 0);
  brush.fill("darkRed", side(-20));
  brush.fill("night", side(width + 20));
  // Limits `draw` to one side of the edge, so that glows and symbols do not spill over to the
  // other half. Restoring also removes the clip for the bolt that follows.
  const clip = (corner: number, draw: () => void): void => {
    context.save();
    context.beginPath();
    for (const [x, y] of [...edge, [corner, height], [corner, 0]]) context.lineTo(x, y);
    context.clip();
    draw();
    context.restore();
  };
  clip(-20, () => {
    brush.glow(430, 330, 620, "#e03a20", 0.35, 0.8);
    brush.symbol("daemon-skull", "darkRed", 400, 380, 560, { opacity: 0.5 });
    brush.symbol("claw-slashes", "red", 150, 560, 420, { opacity: 0.28 });
  });
  clip(width + 20, () => {
    brush.glow(1380, 330, 620, "#4a6af0", 0.35, 0.8);
    brush.symbol("medieval-gate", "night", 1400, 400, 620, { opacity: 0.55 });
    for (let i = 0; i < 40; i += 1) brush.glow(900 + randomAt(i, 1) * 900, randomAt(i, 2) * height, 5 + randomAt(i, 4) * 9, "#ffcf7a", 0.55);
  });
  // Goes down the edge shifted to the left and back up shifted to the right, which gives a closed
  // band twice `grow` wide: 18 for the crystal, 7 for its bright core. toReversed makes a copy, so
  // `edge` keeps its order.
  const bolt = (grow: number): Shape =>
    polygon(...edge.flatMap(([x, y]) => [x - grow, y]), ...edge.toReversed().flatMap(([x, y]) => [x + grow, y]));
  for (const [x, y] of edge) brush.glow(x, y, 130, "#b79aff", 0.42);
  brush.fill("crystal", bolt(9), { outline: ["#c9b0ff", 3] });
  brush.fill("moon", bolt(3.5));
  const shade = context.createLinearGradient(0, 0, 0, height);
  // The upper edge lies a little below that of the stage.
  for (const [stop, alpha] of [
    [0, 1],
    [0.04, 0.6],
    [0.25, 0],
    [0.75, 0],
    [1, 0.7],
  ])
    shade.addColorStop(stop, `rgba(4, 2, 8, ${alpha})`);
  context.fillStyle = shade;
  context.fillRect(0, 0, width, height);
}

/** Three candles seen from above, in their molten wax. */
function candles(brush: Brush, x: number, y: number): void {
  const wicks = [
    [0, 0, 21],
    [40, 22, 15],
    [-20, 40, 17],
  ] as const;
  brush.glow(x, y, 340, "#ff9a3c", 0.5);
  const wax = wicks.flatMap(([dx, dy, radius], candle) =>
    Array.from({ length: 9 }, (_, i) => {
      // Nine steps of 0.7 go almost once around the wick, and the varying reach makes the rim of
      // the puddle uneven.
      const [way, reach] = [i * 0.7 + candle, radius * (0.4 + randomAt(i, candle) * 0.5)];
      return disc(x + dx + Math.cos(way) * reach, y + dy + Math.sin(way) * reach, radius * 0.75);
    }),
  );
  brush.fill("bone", all(...wax), { shadow: 8, opacity: 0.5 });
  for (const [dx, dy, radius] of wicks) {
    brush.fill("bone", disc(x + dx, y + dy, radius), { outline: ["#3a2410", 1.2], shadow: 6 });
    brush.glow(x + dx, y + dy, radius * 2.4, "#ffb055", 0.6);
    flame(brush, x + dx, y + dy - radius * 0.6, radius * 0.85);
    brush.glow(x + dx, y + dy - radius * 0.5, radius * 1.6, "#ffd488", 0.45);
  }
}

/** A table seen from above: dark cloth with gold stars, and free space for the cards in the middle. */
function table(brush: Brush): void {
  const { context, width, height } = brush;
  brush.fill("wood", box(0, 0, width, height, 0));
  brush.fill("gold", box(46, 8, width - 92, height - 16, 26), { outline: [DARK, 3], shadow: 10 });
  brush.fill("cloth", box(54, 15, width - 108, height - 30, 20));
  // The fourth number is the inner radius, so these are thin rings, 3 and twice 1.4 wide. The
  // spokes below join the ring at 232 to the one at 300.
  const threads: Shape[] = [disc(900, 375, 330, 327), disc(900, 375, 300, 298.6), disc(900, 375, 232, 230.6)];
  for (let i = 0; i < 12; i += 1) {
    const angle = (i / 12) * Math.PI * 2;
    threads.push(
      stroke(1.4, 900 + Math.cos(angle) * 232, 375 + Math.sin(angle) * 232, 900 + Math.cos(angle) * 300, 375 + Math.sin(angle) * 300),
    );
  }
  brush.fill("goldCloth", all(...threads), { opacity: 0.8 });
  const stars: Shape[] = [];
  for (let i = 0; i < 90; i += 1) {
    // Keeping only the fraction of these multiples spreads the stars evenly without visible rows.
    // The horizontal shares begin 0, 0.618, 0.236.
    const [x, y] = [80 + ((i * 0.618034) % 1) * (width - 160), 60 + ((i * 0.7549) % 1) * (height - 120)];
    // Leaves out stars in the space for the cards, so fewer than 90 remain.
    if (y > 190 && y < 560 && x > 380 && x < 1420) continue;
    stars.push(star(x, y, 4 + randomAt(i, 5) * 9, i % 3 ? 4 : 8));
  }
  brush.fill("gold", all(...stars), { opacity: 0.85 });
  for (const [x, y, symbol] of [
    [190, 150, "moon"],
    [1610, 150, "sun"],
    [190, 600, "all-seeing-eye"],
    [1610, 600, "pentacle"],
  ] as const)
    brush.symbol(symbol, "goldCloth", x, y, 130);
  brush.glow(900, 360, 760, "#8a5cff", 0.22, 0.6);
  // Clear up to 300 from the middle and darker outwards. The candles are painted after it, so
  // their light is not dimmed.
  const shade = context.createRadialGradient(900, 375, 300, 900, 375, 1050);
  shade.addColorStop(0, "rgba(4, 2, 10, 0)");
  shade.addColorStop(1, "rgba(4, 2, 10, 0.85)");
  context.fillStyle = shade;
  context.fillRect(0, 0, width, height);
  // Only on the right, since the back button and the round counter are on the left.
  candles(brush, 1482, 92);
  candles(brush, 1470, 660);
}

/** The splash screen: the title in the light of a single candle. */
function splash(brush: Brush): void {
  const { context, width, height } = brush;
  context.fillStyle = "#000000";
  context.fillRect(0, 0, width, height);
  const [x, y] = [900, 520];
  // The title needs its own canvas, because the next mode erases whatever lies outside the light
  // and would take the black ground with it.
  const letters = new Brush(width, height);
  title(letters, 300, 190);
  letters.context.globalCompositeOperation = "destination-in";
  // Only the opacity counts here: letters stay whole within 120 of the flame, keep 0.85 at 408,
  // and never drop below 0.12, so distant ones remain faintly visible.
  const reach = letters.context.createRadialGradient(x, y - 60, 120, x, y - 60, 760);
  for (const [stop, alpha] of [
    [0, 1],
    [0.45, 0.85],
    [1, 0.12],
  ])
    reach.addColorStop(stop, `rgba(0, 0, 0, ${alpha})`);
  letters.context.fillStyle = reach;
  letters.context.fillRect(0, 0, width, height);
  // The glow ends inside the picture, whose edge is visible on the first screen.
  brush.glow(x, y - 30, 620, "#c8701c", 0.45, 0.41);
  brush.drawLayer(letters.canvas);
  // The points run up the left side, along an uneven upper rim and down the right side; fill
  // closes the base.
  brush.fill("bone", (layer) => {
    layer.beginPath();
    layer.moveTo(x - 26, y + 130);
    for (const [px, py] of [
      [-27, 20],
      [-22, 8],
      [-8, 14],
      [4, 6],
      [20, 12],
      [27, 4],
      [28, 60],
      [26, 130],
    ])
      layer.lineTo(x + px, y + py);
    layer.fill();
  });
  brush.fill("gold", polygon(x - 84, y + 128, x + 84, y + 128, x + 52, y + 150, x - 52, y + 150));
  brush.fill("ink", box(x - 1.6, y - 8, 3.2, 20, 1));
  brush.glow(x, y - 30, 150, "#ffb347", 0.85);
  flame(brush, x, y - 26, 27);
}

/** The rope that carries the banners of the days. */
function rope(brush: Brush): void {
  // A share of 0 gives 330, 200 and a share of 1 gives 1250, 150. The sine adds a sag of 26 in the
  // middle and nothing at the ends.
  const place = (share: number): [number, number] => [330 + share * 920, 200 - share * 50 + Math.sin(share * Math.PI) * 26];
  const strands =
    (phase: number): Shape =>
    (context) => {
      context.lineCap = "round";
      context.strokeStyle = "white";
      context.lineWidth = 5;
      for (let i = 0; i < 118; i += 1) {
        // A phase of 0.5 moves the strokes by half a step, about 4 pixels, so the wood strands
        // fall between the leather ones and the rope looks twisted.
        const [x, y] = place((i + phase) / 118);
        context.beginPath();
        context.moveTo(x - 4, y + 4);
        context.lineTo(x + 4, y - 4);
        context.stroke();
      }
    };
  brush.fill("leather", strands(0), { outline: [DARK, 2], shadow: 5 });
  brush.fill("wood", strands(0.5));
  for (const share of [0, 1]) {
    const [x, y] = place(share);
    // The rings come after the strands and cover both loose ends.
    brush.fill("iron", all(disc(x, y, 15, 8), disc(x, y - 16, 7)), OUTLINE);
  }
  brush.glow(480, 110, 300, "#e08a2a", 0.28, 0.4);
  brush.text("七日来客礼", "gold", { title: true, x: 480, y: 110, size: 72, width: 420, outline: ["#1a0c04", 2.6], shadow: 4 });
}

export const posters: Drawings = {
  "gameiii/loading_4.png": castleMap,
  "commercializeIV/vs_bg.jpg": versus,
  "commercializeIV/zb_bg.jpg": table,
  "loading/kaipin.png": splash,
  "commercializeIV/sign_in_bg.png": rope,
};
