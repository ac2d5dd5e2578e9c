/*
 * Paints the title's characters one by one over a wide, flat glow, then builds the keyhole in the
 * gap at their centre. Plate, hole, inner glow, eye, iris and pupil follow from back to front, so
 * changing their order would hide some of them. Positions derive from a shared middle, and lengths
 * from the font size, so the whole title scales together.
 */
import type { Brush, Shape } from "./Brush.ts";
import { all, disc, polygon } from "./parts.ts";

const TITLE = "古堡夜捉迷藏";

/**
 * The game's title in worn gold, with an eye behind a keyhole between the characters. `aside`: distance from the
 * picture's middle.
 */
export function title(brush: Brush, y: number, size: number, aside = 0): void {
  const width = brush.width + 2 * aside;
  const step = size * 1.02;
  const keyhole = 3;
  // The 2.5 centres six characters and the 0.36 opens the gap. At size 100, the third lies 87 left
  // of the middle and the fourth 87 right, 174 apart instead of 102.
  const places = [...TITLE].map((letter, i) => ({ letter, x: width / 2 + (i - 2.5) * step + (i >= keyhole ? 0.36 : -0.36) * size }));
  brush.glow(width / 2, y, step * 3.8, "#e08a2a", 0.32, 0.3);
  places.forEach(({ letter, x }, i) => {
    const tall = size * (i % 2 ? 1.02 : 1.1);
    brush.text(letter, "gold", {
      x,
      y: y + (i % 2 ? size * 0.05 : -size * 0.03),
      size: tall,
      title: true,
      outline: ["#140903", size * 0.035],
      shadow: size * 0.05,
    });
  });
  /** The outline of a keyhole: a disc on a foot that widens downwards. Sizes are shares of the font size. */
  const lock = (radius: number, neck: number, foot: number, low: number): Shape =>
    all(
      disc(width / 2, y - size * 0.14, size * radius),
      polygon(
        width / 2 - size * neck,
        y,
        width / 2 + size * neck,
        y,
        width / 2 + size * foot,
        y + size * low,
        width / 2 - size * foot,
        y + size * low,
      ),
    );
  const hole = lock(0.235, 0.1, 0.2, 0.5);
  const plate = lock(0.31, 0.18, 0.28, 0.58);
  brush.fill("iron", plate, { outline: ["#140903", size * 0.03], shadow: size * 0.05 });
  brush.fill("ink", hole);
  brush.fill("darkIron", hole);
  brush.glow(width / 2, y - size * 0.12, size * 0.3, "#ff8a2a", 0.7);
  brush.fill("paleGold", (context) => {
    context.beginPath();
    context.moveTo(width / 2 - size * 0.2, y - size * 0.12);
    // A quadratic curve gets only halfway to its control point: the lids reach 0.215 and 0.035 of
    // the size above y, which leaves room for the iris between them.
    context.quadraticCurveTo(width / 2, y - size * 0.31, width / 2 + size * 0.2, y - size * 0.12);
    context.quadraticCurveTo(width / 2, y + size * 0.05, width / 2 - size * 0.2, y - size * 0.12);
    context.fill();
  });
  brush.fill("red", disc(width / 2, y - size * 0.13, size * 0.075));
  brush.fill("ink", (context) => {
    context.beginPath();
    context.ellipse(width / 2, y - size * 0.13, size * 0.02, size * 0.066, 0, 0, Math.PI * 2);
    context.fill();
  });
}
