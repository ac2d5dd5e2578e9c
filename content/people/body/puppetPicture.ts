/*
 * Turns a character's finished picture into a wooden version by recolouring its pixels, then
 * drawing over eyes and face. The recolouring has to come first, or it would tint the embers and
 * cracks too.
 */
import type { Canvas } from "@napi-rs/canvas";
import type { Brush, Skin, Swatch } from "./Skin.ts";

/** Replaces an eye by an ember. */
function burnOut(brush: Brush, { x, y, width, height }: Swatch): void {
  brush.fillStyle = "#060309";
  brush.fillRect(x, y, width, height);
  const [middle, down] = [x + width / 2, y + height / 2];
  const ember = brush.createRadialGradient(middle, down, 0, middle, down, width * 0.26);
  ember.addColorStop(0, "#f4f0ff");
  ember.addColorStop(0.35, "#b07cff");
  ember.addColorStop(1, "rgba(120,50,220,0)");
  // Beyond the ember's radius the gradient is transparent, so the dark fill stays visible round
  // it.
  brush.fillStyle = ember;
  brush.fillRect(x, y, width, height);
}

/**
 * The picture of a hider as a puppet: the same clothes on bleached wood, with burnt-out eyes and a marionette's jaw.
 */
export function puppetPicture(skin: Skin): Canvas {
  const { size } = skin;
  const canvas = skin.small();
  const brush = canvas.getContext("2d");
  const picture = brush.getImageData(0, 0, size, size);
  const { data } = picture;
  for (let i = 0; i < data.length; i += 4) {
    const [red = 0, green = 0, blue = 0] = data.subarray(i, i + 3);
    const grey = red * 0.3 + green * 0.59 + blue * 0.11;
    const row = Math.floor(i / 4 / size);
    const column = (i / 4) % size;
    // Brightness varies by at most 7 percent. The inner sine shifts the streaks sideways from row
    // to row, so the grain looks wavy.
    const grain = 1 + 0.07 * Math.sin(column * 0.9 + Math.sin(row * 0.06) * 5) * Math.sin(column * 0.23 + 1);
    // Blending keeps a trace of the clothes' colour: before grain, (200, 0, 0) has grey 60 and
    // becomes about (104, 41, 47).
    const wood = [grey * 0.78 + 26, grey * 0.74 + 18, grey * 0.76 + 26];
    [red, green, blue].forEach((value, k) => {
      data[i + k] = Math.min(255, (value * 0.28 + (wood[k] ?? 0) * 0.66) * grain);
    });
  }
  brush.putImageData(picture, 0, 0);
  const { face, eyes } = skin;
  if (!face || !eyes) return canvas;
  // Must precede the translation, as the eyes' position counts from the whole picture's corner.
  burnOut(brush, eyes);
  brush.translate(face.x, face.y);
  const { width, height } = face;
  for (const side of [-1, 1]) {
    brush.strokeStyle = "rgba(15,6,14,0.85)";
    brush.lineWidth = 2.5;
    brush.beginPath();
    brush.moveTo(width * (0.5 + side * 0.12), height * 0.76);
    brush.lineTo(width * (0.5 + side * 0.15), height * 1.02);
    brush.stroke();
  }
  // A crack over the brow.
  brush.beginPath();
  [
    [0.3, 0.12],
    [0.36, 0.24],
    [0.33, 0.31],
    [0.4, 0.4],
    [0.38, 0.45],
  ].forEach(([x = 0, y = 0], i) => {
    if (i === 0) brush.moveTo(x * width, y * height);
    else brush.lineTo(x * width, y * height);
  });
  // Uses the colour and width set for the jaw lines.
  brush.stroke();
  return canvas;
}
