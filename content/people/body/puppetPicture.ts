import { createCanvas, type Canvas } from "@napi-rs/canvas";
import type { Skin } from "./Skin.ts";

/** The same clothes on a body of bleached wood, with burnt-out eyes and the jaw of a marionette. */
export function puppetPicture(skin: Skin): Canvas {
  const { size } = skin;
  const canvas = createCanvas(size, size);
  const brush = canvas.getContext("2d");
  brush.drawImage(skin.canvas, 0, 0);
  const picture = brush.getImageData(0, 0, size, size);
  const { data } = picture;
  for (let i = 0; i < data.length; i += 4) {
    const [red = 0, green = 0, blue = 0] = data.subarray(i, i + 3);
    const grey = red * 0.3 + green * 0.59 + blue * 0.11;
    const row = Math.floor(i / 4 / size);
    const column = (i / 4) % size;
    const grain = 1 + 0.07 * Math.sin(column * 0.9 + Math.sin(row * 0.06) * 5) * Math.sin(column * 0.23 + 1);
    const wood = [grey * 0.78 + 26, grey * 0.74 + 18, grey * 0.76 + 26];
    [red, green, blue].forEach((value, k) => {
      data[i + k] = Math.min(255, (value * 0.28 + (wood[k] ?? 0) * 0.66) * grain);
    });
  }
  brush.putImageData(picture, 0, 0);
  const face = skin.face;
  if (!face) return canvas;
  brush.translate(face.x, face.y);
  const { width, height } = face;
  for (const side of [-1, 1]) {
    const [x, y] = [width * (0.5 + side * 0.205), height * 0.52];
    const hollow = brush.createRadialGradient(x, y, width * 0.04, x, y, width * 0.16);
    hollow.addColorStop(0, "#050208");
    hollow.addColorStop(0.55, "rgba(8,3,12,0.9)");
    hollow.addColorStop(1, "rgba(8,3,12,0)");
    brush.fillStyle = hollow;
    brush.fillRect(x - width * 0.17, y - width * 0.17, width * 0.34, width * 0.34);
    const ember = brush.createRadialGradient(x, y, 0, x, y, width * 0.045);
    ember.addColorStop(0, "#f4f0ff");
    ember.addColorStop(0.35, "#b07cff");
    ember.addColorStop(1, "rgba(120,50,220,0)");
    brush.fillStyle = ember;
    brush.fillRect(x - width * 0.05, y - width * 0.05, width * 0.1, width * 0.1);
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
  brush.stroke();
  return canvas;
}
