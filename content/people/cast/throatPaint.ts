import type { Paint } from "../body/Skin.ts";

/** The inside of a mouth: gums, and darkness behind them. */
export const throatPaint =
  (gums: string): Paint =>
  (brush, width, height) => {
    const depth = brush.createLinearGradient(0, 0, 0, height);
    for (const [at, colour] of [[0, gums], [0.2, "#1c0206"], [0.5, "#050001"], [0.74, "#2a0408"], [0.9, gums], [1, gums]] as const) depth.addColorStop(at, colour);
    brush.fillStyle = depth;
    brush.fillRect(-4, -4, width + 8, height + 8);
  };
