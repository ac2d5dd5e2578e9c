/*
 * Draws the overlay and footprint images in memory and returns them as PNG bytes, a format that
 * keeps the transparency they rely on. Callers pick an entry of `pictures`; it passes a size and a
 * drawing function to `paint`, which hands that function a fresh canvas. Nothing is drawn before
 * an entry is called, and each call draws anew.
 */
import { createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { randomAt } from "../noise.ts";

type Paint = (brush: SKRSContext2D, width: number, height: number) => void;

function paint(width: number, height: number, draw: Paint): Uint8Array {
  const canvas = createCanvas(width, height);
  draw(canvas.getContext("2d"), width, height);
  return canvas.toBuffer("image/png");
}

/** A vignette: clear in the centre, `colour` towards the edges. */
const edges =
  (colour: string, clear: number): Paint =>
  (brush, width, height) => {
    // Squeezes a width by width square into the view, so the round gradient becomes an ellipse: at
    // 128 by 72 the factor is 0.5625, and the 128 units filled below cover 72 pixels.
    brush.scale(1, height / width);
    const shade = brush.createRadialGradient(width / 2, width / 2, (width / 2) * clear, width / 2, width / 2, width * 0.66);
    // Two hex digits of alpha are appended, so `colour` must have the form #rrggbb.
    shade.addColorStop(0, `${colour}00`);
    shade.addColorStop(0.6, `${colour}a0`);
    shade.addColorStop(1, `${colour}ff`);
    brush.fillStyle = shade;
    brush.fillRect(0, 0, width, width);
  };

/** Edges of the doors' boards and opening, as shares of the view. */
const DOOR_EDGES = { edge: 0.15, gap: 0.088, ledges: [0.24, 0.74], lintel: 0.075, sill: 0.95 } as const;

/** The view of a hider from inside a hide point: two wooden doors, ajar, with light between them. */
const doors: Paint = (brush, width, height) => {
  for (const side of [0, 1]) {
    // Shares of the view serve as coordinates from here on. Side 1 is mirrored: x = 0 is the right
    // edge and 0.15 lands at 0.85 of the width.
    brush.setTransform(side ? -width : width, 0, 0, height, side * width, 0);
    const { edge, gap, ledges } = DOOR_EDGES;
    // The 0.006 between the boards stays unpainted, a slit of about 3 pixels at a width of 512.
    for (const [from, to] of [[0, gap - 0.003], [gap + 0.003, edge]] as const) {
      const board = brush.createLinearGradient(from, 0, to, 0);
      for (const [share, colour] of [[0, "#0c0705"], [0.15, "#1a0f09"], [0.75, "#22140c"], [0.93, "#4c3019"], [1, "#0c0705"]] as const) board.addColorStop(share, colour);
      brush.fillStyle = board;
      brush.fillRect(from, 0, to - from, 1);
      for (let i = 0; i < 9; i += 1) {
        brush.fillStyle = i % 2 ? "#00000050" : "#6a44281c";
        brush.fillRect(from + (to - from) * (0.08 + 0.8 * randomAt(i, side, to * 100)), 0, 0.0022, 1);
      }
    }
    for (const ledge of ledges) {
      const wood = brush.createLinearGradient(0, ledge - 0.05, 0, ledge + 0.05);
      for (const [share, colour] of [[0, "#000000a0"], [0.08, "#5a3a20"], [0.2, "#26180b"], [0.85, "#190e07"], [1, "#00000080"]] as const) wood.addColorStop(share, colour);
      brush.fillStyle = wood;
      brush.fillRect(0, ledge - 0.05, edge - 0.008, 0.1);
    }
  }
  // Drops the mirroring that the last side left behind.
  brush.setTransform(width, 0, 0, height, 0, 0);
  for (const [from, to] of [[DOOR_EDGES.lintel, 0], [DOOR_EDGES.sill, 1]] as const) {
    const dark = brush.createLinearGradient(0, from, 0, to);
    dark.addColorStop(0, "#05030500");
    dark.addColorStop(0.35, "#050305f0");
    dark.addColorStop(1, "#050305ff");
    brush.fillStyle = dark;
    // The lintel's pair runs upwards, from 0.075 to 0, so the rectangle needs the smaller value
    // and the absolute difference.
    brush.fillRect(0, Math.min(from, to), 1, Math.abs(to - from));
  }
};

const soles: Paint = (brush, width, height) => {
  brush.fillStyle = "#ffffff";
  // The second foot is a step ahead. Ball and heel stay apart: for y = 0.64 the ball ends at 0.75
  // and the heel starts at 0.76.
  for (const [x, y] of [
    [0.28, 0.64],
    [0.72, 0.36],
  ] as const) {
    brush.beginPath();
    brush.ellipse(width * x, height * (y - 0.06), width * 0.14, height * 0.17, 0, 0, Math.PI * 2);
    brush.fill();
    brush.beginPath();
    brush.ellipse(width * x, height * (y + 0.2), width * 0.1, height * 0.08, 0, 0, Math.PI * 2);
    brush.fill();
  }
};

export const pictures = {
  hidden: () => paint(512, 128, doors),
  invisible: () => paint(128, 72, edges("#2c3c78", 0.5)),
  perceive: () => paint(128, 72, edges("#8a7420", 0.55)),
  blinded: () => paint(128, 72, edges("#160a20", 0.15)),
  footprint: () => paint(96, 128, soles),
};
