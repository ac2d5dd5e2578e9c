/*
 * Makes painters for two damaged surfaces, sewn slits and beaten metal. Both scatter their marks
 * by multiplying the index by a fraction and keeping the remainder, so equal arguments give the
 * same picture without a random source. Slits and dents consist of a light shape and a dark one
 * laid over it a little higher, which makes them look sunken.
 */
import type { Paint } from "./Skin.ts";

/** Slits in cloth or skin that are sewn up, all round the part. */
export const tears =
  (count: number, inside: string, thread: string, length = 20): Paint =>
  (brush, width, height) => {
    brush.lineCap = "round";
    for (let i = 0; i < count; i += 1) {
      // Lengths vary from 0.7 to 1.3 times the given one, so the default of 20 gives half lengths
      // from 7 to 13 pixels.
      const half = (length / 2) * (0.7 + 0.6 * ((i * 0.37) % 1));
      brush.save();
      brush.translate(((i * 0.618 + 0.04) % 1) * width, height * (0.16 + 0.68 * ((i * 0.382 + 0.3) % 1)));
      brush.rotate(0.5 + Math.sin(i * 2.7) * 1.1);
      for (const [colour, low] of [["rgba(255,235,220,0.3)", 1.4], [inside, 0]] as const) {
        brush.fillStyle = colour;
        brush.beginPath();
        brush.moveTo(-half, low);
        brush.quadraticCurveTo(0, -half * 0.22 + low, half, low);
        brush.quadraticCurveTo(0, half * 0.3 + low, -half, low);
        brush.fill();
      }
      brush.strokeStyle = thread;
      brush.lineWidth = 1.1;
      // Runs from -0.75 to 0.69 of the half length in steps of 0.36, which gives five stitches
      // however long the slit is.
      for (let x = -half * 0.75; x <= half * 0.8; x += half * 0.36) {
        brush.beginPath();
        brush.moveTo(x - 0.8, -half * 0.26);
        brush.lineTo(x + 0.8, half * 0.26);
        brush.stroke();
      }
      brush.restore();
    }
  };

/** Hammered iron: dents with bright rims, rust between them, and a row of rivets at its lower edge. */
export const hammered =
  (bright: string, rust: string): Paint =>
  (brush, width, height) => {
    const amount = Math.round((width * height) / 90);
    for (let i = 0; i < amount; i += 1) {
      const [x, y, size] = [((i * 0.618034) % 1) * width, ((i * 0.754878) % 1) * height, 3.5 + 3 * ((i * 0.37) % 1)];
      for (const [colour, down] of [[bright, 1], ["rgba(8,8,14,0.5)", 0]] as const) {
        brush.globalAlpha = 0.4;
        brush.fillStyle = colour;
        brush.beginPath();
        brush.arc(x, y + down, size, 0, Math.PI * 2);
        brush.fill();
      }
      // Rust runs down from every fifth dent. An area of 90 by 60 pixels gets 60 dents and 12
      // streaks.
      if (i % 5) continue;
      brush.globalAlpha = 0.35;
      brush.fillStyle = rust;
      brush.fillRect(x - 1.5, y, 3, size * 3.5);
    }
    brush.globalAlpha = 1;
    for (let i = 0; i < 10; i += 1) {
      const x = ((i + 0.5) / 10) * width;
      brush.fillStyle = "#0c0c12";
      brush.beginPath();
      brush.arc(x, height * 0.8 + 0.8, 2.6, 0, Math.PI * 2);
      brush.fill();
      brush.fillStyle = bright;
      brush.beginPath();
      brush.arc(x - 0.4, height * 0.8 - 0.4, 1.6, 0, Math.PI * 2);
      brush.fill();
    }
  };
