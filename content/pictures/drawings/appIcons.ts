import type { Canvas } from "@napi-rs/canvas";
import type { Brush } from "../kit/Brush.ts";
import { catchers, silhouette } from "../kit/catchers.ts";
import type { Drawings } from "../kit/Drawings.ts";

/** Side in pixels at which the icon is drawn before it is scaled. */
const DRAWN_SIZE = 512;
/** Position and scale of the portrait in the icon. */
const PORTRAIT = { left: -4, top: -62, size: 1.62 };
/** Positions of the portrait's eyes. */
const EYES = [
  [144, 191],
  [180, 181],
] as const;

function darkened(): Canvas {
  const figure = silhouette(catchers.hangman);
  const context = figure.getContext("2d");
  context.globalCompositeOperation = "source-atop";
  context.fillStyle = "rgba(16, 8, 30, 0.5)";
  context.fillRect(0, 0, figure.width, figure.height);
  return figure;
}

/** The app icon, which is also the browser's: a hunter before the moon. */
function appIcon(brush: Brush): void {
  const { context, width } = brush;
  context.scale(width / DRAWN_SIZE, width / DRAWN_SIZE);
  const sky = context.createLinearGradient(0, 0, 0, DRAWN_SIZE);
  sky.addColorStop(0, "#1a1038");
  sky.addColorStop(0.6, "#43277a");
  sky.addColorStop(1, "#120a1e");
  context.fillStyle = sky;
  context.fillRect(0, 0, DRAWN_SIZE, DRAWN_SIZE);
  brush.glow(256, 226, 330, "#c9a8ff", 0.9);
  brush.shadedDisc(196, [230, 190, 20], [256, 226, 200], { 0: "#fffbe8", 0.8: "#ecdfc4", 1: "#c9b7c4" });

  const figure = darkened();
  const { left, top, size } = PORTRAIT;
  context.save();
  context.imageSmoothingQuality = "high";
  // A sharp outline.
  context.filter = "blur(0.8px)";
  context.drawImage(figure, left, top, figure.width * size, figure.height * size);
  context.restore();
  for (const [x, y] of EYES) {
    for (const [radius, colour, strength] of [
      [60, "#ff4a10", 0.7],
      [26, "#ff9a2c", 1],
      [12, "#fff3c0", 1],
    ] as const) {
      brush.glow(left + x * size, top + y * size, radius, colour, strength);
    }
  }
}

export const appIcons: Drawings = {
  "loading/icon.png": appIcon,
  "loading/icon_small.png": appIcon,
};
