/*
 * Draws a mouth from two corner heights and a few curves that share them, so lips, opening and
 * teeth meet at the same points. Soft shadows come first, then the lips, the opening if there is
 * one, and last the line between the lips.
 */
import type { Face } from "./Face.ts";
import type { Brush } from "./Skin.ts";
import { spot } from "./spot.ts";

/** Distance from the crown on the picture of a face, as a share. */
const MOUTH_DOWN = 0.795;

/** Paints the lips, and the teeth of an open mouth. */
export function paintMouth(brush: Brush, face: Face, width: number, height: number): void {
  const { smile = 0.4, smirk = 0, open = 0, mouthWide = 1, lips = "#b04a52" } = face;
  const [x, y, wide] = [width / 2, height * MOUTH_DOWN, width * 0.152 * mouthWide];
  // The face's left is the picture's right.
  const corner = (side: number): number => y - (smile * 0.024 + (side > 0 ? smirk * 0.028 : -smirk * 0.008)) * height;
  // A smile of 0.4 raises both corners by 0.0096 of the height. A smirk of 0.5 lifts the left by
  // another 0.014 and lowers the right by 0.004.
  const [right, left] = [corner(-1), corner(1)];
  const bow = height * (0.015 + open * 0.004);
  const gap = height * 0.06 * open;
  const sag = height * smile * 0.018;
  const line = (lift: number, from: "move" | "line"): void => {
    if (from === "move") brush.moveTo(x - wide, right);
    brush.bezierCurveTo(x - wide * 0.5, y + sag + lift, x + wide * 0.5, y + sag + lift, x + wide, left);
  };
  // Returns from the left corner to the right, so the path must already have reached the left one.
  // The curve's middle moves by only three quarters of `lift`, which is why callers pass `gap *
  // 1.33` to lower it by `gap`.
  const back = (lift: number): void => brush.bezierCurveTo(x + wide * 0.55, y + sag + lift, x - wide * 0.55, y + sag + lift, x - wide, right);
  spot(brush, x, y + gap + height * 0.055, wide * 0.8, "rgba(140,46,52,0.28)", 0.34);
  for (const [side, at] of [
    [-1, right],
    [1, left],
  ] as const)
    spot(brush, x + side * wide * 1.08, at, wide * 0.24, "rgba(120,40,48,0.32)");

  brush.fillStyle = lips;
  brush.beginPath();
  brush.moveTo(x - wide, right);
  brush.quadraticCurveTo(x - wide * 0.5, y - bow * 1.25, x - wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x, y - bow * 0.7, x + wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x + wide * 0.5, y - bow * 1.25, x + wide, left);
  back(gap * 1.33 + height * 0.031);
  brush.fill();
  // Shadow on the upper lip, light on the lower one.
  brush.fillStyle = "rgba(70,14,28,0.24)";
  brush.beginPath();
  brush.moveTo(x - wide, right);
  brush.quadraticCurveTo(x - wide * 0.5, y - bow * 1.25, x - wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x, y - bow * 0.7, x + wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x + wide * 0.5, y - bow * 1.25, x + wide, left);
  back(0);
  brush.fill();
  spot(brush, x, y + sag + gap + height * 0.017, wide * 0.4, "rgba(255,236,228,0.42)", 0.26);

  if (gap > 0) {
    brush.save();
    brush.beginPath();
    line(0, "move");
    back(gap * 1.33);
    brush.clip();
    brush.fillStyle = "#3a0d16";
    // Larger than the opening; the clip trims it to shape.
    brush.fillRect(x - wide, y - height * 0.1, wide * 2, height * 0.3);
    if (open > 0.2) {
      brush.fillStyle = "#f6efe2";
      brush.beginPath();
      line(0, "move");
      // The teeth stop growing at `open` 0.4, where `gap` reaches 0.024 of the height.
      back(Math.min(gap, height * 0.024) * 1.1);
      brush.fill();
      spot(brush, x, y + sag + gap, wide * 0.5, "rgba(200,80,88,0.95)", 0.32);
    }
    // Lifts the clip, which would otherwise cut the line between the lips.
    brush.restore();
  }
  brush.strokeStyle = "rgba(58,10,22,0.9)";
  brush.lineCap = "round";
  brush.lineWidth = height * 0.0085;
  brush.beginPath();
  line(0, "move");
  brush.stroke();
}
