import { createCanvas, type SKRSContext2D } from "@napi-rs/canvas";

type Paint = (brush: SKRSContext2D, width: number, height: number) => void;

function paint(width: number, height: number, draw: Paint): Uint8Array {
  const canvas = createCanvas(width, height);
  draw(canvas.getContext("2d"), width, height);
  return canvas.toBuffer("image/png");
}

/** Clear in the middle, `colour` towards the edges. */
const edges =
  (colour: string, clear: number): Paint =>
  (brush, width, height) => {
    brush.scale(1, height / width);
    const shade = brush.createRadialGradient(width / 2, width / 2, (width / 2) * clear, width / 2, width / 2, width * 0.66);
    shade.addColorStop(0, `${colour}00`);
    shade.addColorStop(0.6, `${colour}a0`);
    shade.addColorStop(1, `${colour}ff`);
    brush.fillStyle = shade;
    brush.fillRect(0, 0, width, width);
  };

/** What a hider sees from inside: boards with slits between them. */
const boards: Paint = (brush, width, height) => {
  const boardCount = 7;
  for (let i = 0; i < boardCount; i += 1) {
    const left = (i / boardCount) * width;
    const middle = Math.abs(i - (boardCount - 1) / 2) / boardCount;
    const slit = (0.34 - middle * 0.3) * (width / boardCount);
    const shade = brush.createLinearGradient(left, 0, left + width / boardCount, 0);
    shade.addColorStop(0, "#050305ff");
    shade.addColorStop(0.5, "#120c0aff");
    shade.addColorStop(1, "#050305ff");
    brush.fillStyle = shade;
    brush.fillRect(left + slit / 2, 0, width / boardCount - slit, height);
  }
  brush.fillRect(0, 0, width, height * 0.06);
  brush.fillRect(0, height * 0.92, width, height * 0.08);
};

const soles: Paint = (brush, width, height) => {
  brush.fillStyle = "#ffffff";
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
  hidden: () => paint(256, 144, boards),
  invisible: () => paint(128, 72, edges("#2c3c78", 0.5)),
  perceive: () => paint(128, 72, edges("#8a7420", 0.55)),
  blinded: () => paint(128, 72, edges("#160a20", 0.15)),
  footprint: () => paint(96, 128, soles),
};
