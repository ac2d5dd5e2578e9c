/*
 * Lays gold paper, a smaller dark sheet, claw marks, seal and key over one another, so the order
 * of the calls matters. The paper is traced round its own centre, then moved and turned by the
 * canvas. The symbols and the seal get their places by sine and cosine of the same angle, which
 * keeps them on the paper at any `turn`.
 */
import type { Brush } from "./Brush.ts";
import { DARK, wax } from "./parts.ts";

/** A ticket of black paper with a violet seal, centred at (x, y). `turn`: degrees. */
export function pass(brush: Brush, x: number, y: number, width: number, turn = -12): void {
  const height = width * 0.6;
  const inTurn = (draw: (context: Brush["context"]) => void) => (context: Brush["context"]) => {
    context.save();
    context.translate(x, y);
    context.rotate((turn * Math.PI) / 180);
    draw(context);
    context.restore();
  };
  const ticket = (inset: number) =>
    inTurn((context) => {
      // The inset moves the sides but not the notch radius: a width of 100 and an inset of 3 give
      // 47, 27 and 7.2.
      const [w, h, bite] = [width / 2 - inset, height / 2 - inset, height * 0.12];
      context.beginPath();
      context.moveTo(-w, -h);
      context.lineTo(w, -h);
      context.lineTo(w, -bite);
      // Anticlockwise, the arc runs through the inside of the ticket and cuts a notch; clockwise
      // it would add a bulge.
      context.arc(w, 0, bite, -Math.PI / 2, Math.PI / 2, true);
      context.lineTo(w, h);
      context.lineTo(-w, h);
      context.lineTo(-w, bite);
      context.arc(-w, 0, bite, Math.PI / 2, -Math.PI / 2, true);
      context.fill();
    });
  brush.fill("gold", ticket(0), { outline: [DARK, 1.4], shadow: 3 });
  brush.fill("darkIron", ticket(width * 0.03));
  brush.symbol(
    "claw-slashes",
    "gold",
    x - Math.cos((turn * Math.PI) / 180) * width * 0.16,
    y - Math.sin((turn * Math.PI) / 180) * width * 0.16,
    height * 0.78,
    { turn },
  );
  const [sealX, sealY] = [x + Math.cos((turn * Math.PI) / 180) * width * 0.25, y + Math.sin((turn * Math.PI) / 180) * width * 0.25];
  wax(brush, sealX, sealY, height * 0.24, "violetWax", { outline: ["#1c0a33", 1] });
  brush.symbol("key", "moon", sealX, sealY, height * 0.24, { turn });
}
