import { type SKRSContext2D, createCanvas } from "@napi-rs/canvas";
import { TITLE_FONT } from "../../fonts/titleFont.ts";
import { dice } from "./noise.ts";

/** Pixels of one square. */
const SQUARE = 256;
const COLUMNS = 4;
const ROWS = 3;

type Draw = (brush: SKRSContext2D) => void;

function blob(brush: SKRSContext2D, x: number, y: number, radius: number, colour: string, strength: number): void {
  const soft = brush.createRadialGradient(x, y, 0, x, y, radius);
  const alpha = (share: number): string => `${colour}${Math.round(strength * share * 255).toString(16).padStart(2, "0")}`;
  soft.addColorStop(0, alpha(1));
  soft.addColorStop(0.6, alpha(0.55));
  soft.addColorStop(1, alpha(0));
  brush.fillStyle = soft;
  brush.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** A worn line: it breaks where the stone was high. */
function scratch(brush: SKRSContext2D, points: readonly (readonly [number, number])[], width: number, colour: string, seed: number): void {
  const rim = points.map(([x, y], i) => {
    const [before, after] = [points[i - 1] ?? [x, y], points[i + 1] ?? [x, y]];
    const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
    const share = (i + 0.25) / (points.length - 0.5);
    const half = (width * Math.sin(share * Math.PI) ** 0.6 * (0.7 + dice(i, seed) * 0.5)) / 2 / (Math.hypot(dx, dy) || 1);
    return { one: [x - dy * half, y + dx * half], other: [x + dy * half, y - dx * half] } as const;
  });
  brush.fillStyle = colour;
  brush.beginPath();
  for (const [x, y] of [...rim.map(({ one }) => one), ...rim.map(({ other }) => other).reverse()]) brush.lineTo(x, y);
  brush.fill();
}

const claws: Draw = (brush) => {
  for (let finger = 0; finger < 4; finger += 1) {
    const points = Array.from({ length: 16 }, (_, i): [number, number] => [
      58 + finger * 38 + i * 2.4 + Math.sin(i * 0.5 + finger) * 3,
      24 + Math.abs(finger - 1.4) * 14 + i * (12.4 - Math.abs(finger - 1.6)),
    ]);
    scratch(brush, points.map(([x, y]) => [x + 2.5, y + 1.5]), 8, "#c8bcae70", finger);
    scratch(brush, points, 9, "#0c0808e8", finger + 9);
  }
};

/** Somebody was pulled away, and held on. */
const drag: Draw = (brush) => {
  for (let i = 0; i < 46; i += 1) {
    const x = 128 + (dice(i, 1) - 0.5) * 110;
    const start = dice(i, 2) * 90;
    const length = 70 + dice(i, 3) * 150;
    const points = Array.from({ length: 12 }, (_, k): [number, number] => [x + Math.sin(k * 0.4 + i * 0.2) * 5, 8 + Math.min(238, start + (length * k) / 11)]);
    scratch(brush, points, 4 + dice(i, 4) * 12, `#38080a${i % 3 ? "38" : "60"}`, i);
  }
};

const soot: Draw = (brush) => {
  for (let i = 0; i < 40; i += 1) {
    const up = dice(i, 5);
    blob(brush, 128 + (dice(i, 6) - 0.5) * (60 + up * 90), 200 - up * 150, 22 + dice(i, 7) * 26 * (1 - up * 0.4), "#060405", 0.34 * (1 - up * 0.65));
  }
};

/** Water has run down here for years. */
const damp: Draw = (brush) => {
  for (let i = 0; i < 26; i += 1) {
    const x = 24 + dice(i, 8) * 208;
    const length = 60 + dice(i, 9) * 180 * Math.sin(((x - 10) / 236) * Math.PI);
    const run = brush.createLinearGradient(0, 0, 0, length);
    run.addColorStop(0, "#0e140e00");
    run.addColorStop(0.12, "#0e140e70");
    run.addColorStop(1, "#0e140e00");
    brush.fillStyle = run;
    const width = 3 + dice(i, 10) * 15;
    brush.fillRect(x - width / 2, 0, width, length);
  }
};

const foot = (brush: SKRSContext2D, x: number, y: number, side: number, strength: number): void => {
  const alpha = Math.round(strength * 255).toString(16).padStart(2, "0");
  brush.fillStyle = `#2c0608${alpha}`;
  const oval = (dx: number, dy: number, w: number, h: number): void => {
    brush.beginPath();
    brush.ellipse(x + dx * side, y + dy, w, h, 0, 0, Math.PI * 2);
    brush.fill();
  };
  oval(0, 14, 7, 9);
  oval(2, -8, 10, 12);
  for (let toe = 0; toe < 5; toe += 1) oval(-7 + toe * 4.4, -25 + Math.abs(toe - 0.6) * 2.2, toe ? 2.2 : 3.4, toe ? 2.8 : 4);
};

/** Bare, and fading. */
const steps: Draw = (brush) => {
  for (let i = 0; i < 4; i += 1) foot(brush, i % 2 ? 152 : 104, 226 - i * 60, i % 2 ? 1 : -1, 0.85 - i * 0.18);
};

const hand: Draw = (brush) => {
  brush.fillStyle = "#3c080ad0";
  brush.beginPath();
  brush.ellipse(128, 128, 27, 30, 0.1, 0, Math.PI * 2);
  brush.fill();
  for (const [x, y, length, turn] of [
    [104, 100, 34, -0.32],
    [120, 92, 42, -0.1],
    [138, 93, 40, 0.1],
    [154, 103, 32, 0.32],
    [97, 136, 30, -1.1],
  ] as const)
    scratch(brush, [0, 0.35, 0.7, 1].map((share) => [x + Math.sin(turn) * length * share, y - Math.cos(turn) * length * share]), 17, "#3c080ac0", x);
  // It slid down.
  for (let i = 0; i < 9; i += 1) scratch(brush, [0, 1, 2, 3, 4, 5].map((k) => [104 + i * 6, 146 + k * (8 + dice(i, 11) * 11)]), 7, "#3c080a50", i);
};

const crack: Draw = (brush) => {
  const run = (x: number, y: number, angle: number, width: number, depth: number): void => {
    let [px, py, turn] = [x, y, angle];
    for (let i = 0; i < 11 && px > 8 && px < 248 && py > 8 && py < 248; i += 1) {
      turn += (dice(i, depth, Math.round(x)) - 0.5) * 1.1;
      const next = [px + Math.cos(turn) * 10, py + Math.sin(turn) * 10] as const;
      scratch(brush, [[px, py], [(px + next[0]) / 2, (py + next[1]) / 2], next], width * 1.3 * (1 - i / 13), "#080607e0", i);
      if (depth < 3 && dice(i, depth + 7, Math.round(y)) > 0.66) run(...next, turn + (i % 2 ? 0.9 : -0.9), width * 0.6, depth + 1);
      [px, py] = next;
    }
  };
  for (const angle of [0.5, 2.5, 4.4]) run(128, 128, angle, 7, 0);
};

const pool: Draw = (brush) => {
  for (let i = 0; i < 26; i += 1) {
    const [far, turn] = [dice(i, 12) * 62, i * 2.4];
    blob(brush, 128 + Math.cos(turn) * far, 128 + Math.sin(turn) * far, 22 + dice(i, 13) * 34, "#22060a", 0.4);
  }
  brush.fillStyle = "#22060ac0";
  for (let i = 0; i < 22; i += 1) {
    const [far, turn] = [70 + dice(i, 14) * 48, dice(i, 15) * 6.28];
    brush.beginPath();
    brush.arc(128 + Math.cos(turn) * far, 128 + Math.sin(turn) * far, 1.5 + dice(i, 16) * 5, 0, 7);
    brush.fill();
  }
};

/** Where no light gets: below furniture, and along walls. Dark in the middle. */
const shade: Draw = (brush) => {
  const RIM = 92;
  for (let out = 0; out < RIM; out += 1) {
    brush.fillStyle = `rgba(4, 3, 8, ${0.028 * Math.sin((out / RIM) * Math.PI * 0.5 + 0.2)})`;
    brush.beginPath();
    brush.roundRect(4 + out, 4 + out, 248 - out * 2, 248 - out * 2, Math.max(12, RIM - out));
    brush.fill();
  }
};

/** Somebody counted the nights, and stopped. */
const tally: Draw = (brush) => {
  for (let group = 0; group < 7; group += 1) {
    const [x, y] = [26 + (group % 3) * 74, 34 + Math.floor(group / 3) * 74];
    const strokes = group === 6 ? 3 : 4;
    const cut = (points: [number, number][], seed: number): void => {
      scratch(brush, points.map(([px, py]) => [px + 1.5, py + 1]), 4, "#c8bcae60", seed);
      scratch(brush, points, 4.5, "#0c0808e0", seed);
    };
    for (let i = 0; i < strokes; i += 1) {
      const lean = (dice(i, group) - 0.5) * 8;
      cut([0, 0.33, 0.66, 1].map((share) => [x + i * 13 + lean * share, y + share * (44 + dice(group, i) * 8)]), i);
    }
    if (strokes === 4) cut([0, 0.5, 1].map((share) => [x - 8 + share * 60, y + 38 - share * 28]), 5);
  }
};

/** Written with a finger, in haste. */
const warning: Draw = (brush) => {
  const letters = [..."别回头"];
  letters.forEach((letter, i) => {
    const [x, y] = [46 + i * 82, 118 + (dice(i, 21) - 0.5) * 26];
    brush.save();
    brush.translate(x, y);
    brush.rotate((dice(i, 22) - 0.5) * 0.22);
    brush.font = `${88 + dice(i, 23) * 14}px "${TITLE_FONT}"`;
    brush.textAlign = "center";
    brush.textBaseline = "middle";
    brush.fillStyle = "#4a0a0ce0";
    brush.fillText(letter, 0, 0);
    brush.restore();
    for (let drop = 0; drop < 4; drop += 1) {
      const [left, length] = [x - 28 + drop * 19 + dice(i, drop) * 8, 14 + dice(drop, i, 24) ** 2 * 84];
      scratch(brush, [0, 0.3, 0.7, 1].map((share) => [left + share, y + 22 + share * length]), 3.4, "#4a0a0cb0", drop);
    }
  });
};

/** Torn out of books. */
const pages: Draw = (brush) => {
  for (let i = 0; i < 9; i += 1) {
    brush.save();
    brush.translate(58 + dice(i, 25) * 140, 58 + dice(i, 26) * 140);
    brush.rotate(dice(i, 27) * 6.3);
    brush.fillStyle = "#08060a70";
    brush.fillRect(-21, -28, 46, 61);
    brush.fillStyle = i % 3 ? "#a3977f" : "#8a7c66";
    brush.fillRect(-23, -31, 46, 61);
    brush.fillStyle = "#3a3028a0";
    for (let line = 0; line < 8; line += 1) brush.fillRect(-17, -24 + line * 6, 22 + dice(i, line, 28) * 12, 1.8);
    if (i % 4 === 1) blob(brush, 8, 10, 18, "#3c080a", 0.8);
    brush.restore();
  }
};

/** What happened here, in the order in which it lies in the picture. */
const MARKS = { claws, drag, soot, damp, steps, hand, crack, pool, shade, tally, warning, pages };
export type MarkName = keyof typeof MARKS;

/** Where a mark lies in the picture: left, top, width and height as shares of it. */
export function placeOfMark(name: MarkName): [number, number, number, number] {
  const index = Object.keys(MARKS).indexOf(name);
  return [(index % COLUMNS) / COLUMNS, Math.floor(index / COLUMNS) / ROWS, 1 / COLUMNS, 1 / ROWS];
}

/** The one picture of all marks, on clear ground. */
export function paintMarks(): Buffer {
  const canvas = createCanvas(SQUARE * COLUMNS, SQUARE * ROWS);
  const brush = canvas.getContext("2d");
  Object.values(MARKS).forEach((draw, index) => {
    brush.save();
    brush.translate((index % COLUMNS) * SQUARE, Math.floor(index / COLUMNS) * SQUARE);
    brush.beginPath();
    brush.rect(2, 2, SQUARE - 4, SQUARE - 4);
    brush.clip();
    draw(brush);
    brush.restore();
  });
  return canvas.toBuffer("image/png");
}
