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

/** What a hider sees from inside: the edges of two doors, ajar and too close to be sharp. Screens show its middle two thirds. */
const doors: Paint = (brush, width, height) => {
  const [dark, clear] = [0.25, 0.37];
  for (const side of [0, 1]) {
    brush.setTransform(side ? -width : width, 0, 0, height, side * width, 0);
    const shade = brush.createLinearGradient(0, 0, clear, 0.03);
    shade.addColorStop(0, "#050305ff");
    shade.addColorStop(dark / clear, "#0a0607f4");
    shade.addColorStop((dark + 0.04) / clear, "#140d0ab0");
    shade.addColorStop(1, "#140d0a00");
    brush.fillStyle = shade;
    brush.fillRect(0, 0, clear, 1);
  }
  brush.setTransform(1, 0, 0, height, 0, 0);
  const lintel = brush.createLinearGradient(0, 0.16, 0, 0.4);
  lintel.addColorStop(0, "#050305ff");
  lintel.addColorStop(1, "#05030500");
  brush.fillStyle = lintel;
  brush.fillRect(0, 0, width, 0.4);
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
  hidden: () => paint(96, 54, doors),
  invisible: () => paint(128, 72, edges("#2c3c78", 0.5)),
  perceive: () => paint(128, 72, edges("#8a7420", 0.55)),
  blinded: () => paint(128, 72, edges("#160a20", 0.15)),
  footprint: () => paint(96, 128, soles),
};
