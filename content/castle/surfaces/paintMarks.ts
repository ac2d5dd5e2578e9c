/*
 * Paints marks such as claw scratches, footprints and ivy into one transparent PNG of four by four
 * squares. `paintMarks` goes through `MARKS` in key order, moves the brush to a square, clips it
 * and hands it over, so a drawing function works in coordinates from 0 to 256 and can leave the
 * brush changed. Many marks build on `scratch` for tapered strokes or on `blob` for soft spots,
 * and vary through numbers passed to `randomAt`. `placeOfMark` relies on the same key order to
 * find a mark's square.
 */
import { type SKRSContext2D, createCanvas } from "@napi-rs/canvas";
import { TITLE_FONT } from "../../fonts/titleFont.ts";
import { randomAt } from "../../noise.ts";

/** Pixels of a square. */
const SQUARE_PIXELS = 256;
const COLUMNS = 4;
const ROWS = 4;

/**
 * Paints one mark with the origin at the upper left of its square. Whatever reaches into the outer
 * 2 pixels is cut off by the caller's clip.
 */
type Draw = (brush: SKRSContext2D) => void;

/**
 * Fills a square with a radial gradient that is transparent at `radius`, so its corners don't
 * show. `colour` must be "#rrggbb", because two digits of opacity are appended: strength 0.4 gives
 * "66" in the middle and "38" at 0.6 of the radius.
 */
function blob(brush: SKRSContext2D, x: number, y: number, radius: number, colour: string, strength: number): void {
  const soft = brush.createRadialGradient(x, y, 0, x, y, radius);
  const alpha = (share: number): string => `${colour}${Math.round(strength * share * 255).toString(16).padStart(2, "0")}`;
  soft.addColorStop(0, alpha(1));
  soft.addColorStop(0.6, alpha(0.55));
  soft.addColorStop(1, alpha(0));
  brush.fillStyle = soft;
  brush.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** Draws a scratch that is interrupted where the stone is uneven. */
function scratch(brush: SKRSContext2D, points: readonly (readonly [number, number])[], width: number, colour: string, seed: number): void {
  // Puts two rim points beside each point, at right angles to the line between its neighbours; an
  // end uses itself for the neighbour it lacks. Dividing by that line's length makes `half` a
  // distance in pixels, and `|| 1` avoids dividing by zero where the neighbours coincide.
  const rim = points.map(([x, y], i) => {
    const [before, after] = [points[i - 1] ?? [x, y], points[i + 1] ?? [x, y]];
    const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
    // Stays between 0 and 1 so that the ends are thin but not empty: three points get 0.1, 0.5 and
    // 0.9, and the sine is largest at the middle one.
    const share = (i + 0.25) / (points.length - 0.5);
    const half = (width * Math.sin(share * Math.PI) ** 0.6 * (0.7 + randomAt(i, seed) * 0.5)) / 2 / (Math.hypot(dx, dy) || 1);
    return { one: [x - dy * half, y + dx * half], other: [x + dy * half, y - dx * half] } as const;
  });
  brush.fillStyle = colour;
  brush.beginPath();
  // Runs along one rim and back along the other, which makes a closed outline. The first `lineTo`
  // of an empty path only sets its start.
  for (const [x, y] of [...rim.map(({ one }) => one), ...rim.map(({ other }) => other).reverse()]) brush.lineTo(x, y);
  brush.fill();
}

const claws: Draw = (brush) => {
  for (let finger = 0; finger < 4; finger += 1) {
    const points = Array.from({ length: 16 }, (_, i): [number, number] => [
      58 + finger * 38 + i * 2.4 + Math.sin(i * 0.5 + finger) * 3,
      24 + Math.abs(finger - 1.4) * 14 + i * (12.4 - Math.abs(finger - 1.6)),
    ]);
    // The pale copy goes first, shifted to the lower right, so that the dark stroke leaves just a
    // light edge of it, like a chipped rim.
    scratch(brush, points.map(([x, y]) => [x + 2.5, y + 1.5]), 8, "#c8bcae70", finger);
    scratch(brush, points, 9, "#0c0808e8", finger + 9);
  }
};

/** Finger marks of a body that was dragged away. */
const drag: Draw = (brush) => {
  for (let i = 0; i < 46; i += 1) {
    const x = 128 + (randomAt(i, 1) - 0.5) * 110;
    const start = randomAt(i, 2) * 90;
    const length = 70 + randomAt(i, 3) * 150;
    // The limit keeps the points at or above y 246, inside the clip. A streak that would go
    // further gathers its last points there.
    const points = Array.from({ length: 12 }, (_, k): [number, number] => [x + Math.sin(k * 0.4 + i * 0.2) * 5, 8 + Math.min(238, start + (length * k) / 11)]);
    scratch(brush, points, 4 + randomAt(i, 4) * 12, `#38080a${i % 3 ? "38" : "60"}`, i);
  }
};

const soot: Draw = (brush) => {
  for (let i = 0; i < 40; i += 1) {
    const up = randomAt(i, 5);
    // As `up` goes from 0 to 1, the blobs rise from y 200 to 50, spread over 150 instead of 60
    // pixels and fade from strength 0.34 to 0.12.
    blob(brush, 128 + (randomAt(i, 6) - 0.5) * (60 + up * 90), 200 - up * 150, 22 + randomAt(i, 7) * 26 * (1 - up * 0.4), "#060405", 0.34 * (1 - up * 0.65));
  }
};

/** Streaks of water. */
const damp: Draw = (brush) => {
  for (let i = 0; i < 26; i += 1) {
    const x = 24 + randomAt(i, 8) * 208;
    // The sine makes streaks longest in the middle: its factor is 1 at x 128 but about 0.18 at x
    // 24 and 232.
    const length = 60 + randomAt(i, 9) * 180 * Math.sin(((x - 10) / 236) * Math.PI);
    const run = brush.createLinearGradient(0, 0, 0, length);
    run.addColorStop(0, "#0e140e00");
    run.addColorStop(0.12, "#0e140e70");
    run.addColorStop(1, "#0e140e00");
    brush.fillStyle = run;
    const width = 3 + randomAt(i, 10) * 15;
    brush.fillRect(x - width / 2, 0, width, length);
  }
};

/**
 * `side` mirrors the print: with 1 the big toe, which is toe 0, lies to the left, with -1 to the
 * right. `strength` from 0 to 1 becomes the two digits of opacity.
 */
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

/** Fading prints of bare feet. */
const steps: Draw = (brush) => {
  // The prints alternate between left and right while they go up, from y 226 at strength 0.85 to y
  // 46 at 0.31.
  for (let i = 0; i < 4; i += 1) foot(brush, i % 2 ? 152 : 104, 226 - i * 60, i % 2 ? 1 : -1, 0.85 - i * 0.18);
};

const hand: Draw = (brush) => {
  brush.fillStyle = "#3c080ad0";
  brush.beginPath();
  brush.ellipse(128, 128, 27, 30, 0.1, 0, Math.PI * 2);
  brush.fill();
  // Root of a finger, its length, and its angle from upright in radians. The second one runs from
  // (120, 92) to about (116, 50). The root's x is also the seed of its stroke.
  for (const [x, y, length, turn] of [
    [104, 100, 34, -0.32],
    [120, 92, 42, -0.1],
    [138, 93, 40, 0.1],
    [154, 103, 32, 0.32],
    [97, 136, 30, -1.1],
  ] as const)
    scratch(brush, [0, 0.35, 0.7, 1].map((share) => [x + Math.sin(turn) * length * share, y - Math.cos(turn) * length * share]), 17, "#3c080ac0", x);
  // Smears below the hand.
  for (let i = 0; i < 9; i += 1) scratch(brush, [0, 1, 2, 3, 4, 5].map((k) => [104 + i * 6, 146 + k * (8 + randomAt(i, 11) * 11)]), 7, "#3c080a50", i);
};

const crack: Draw = (brush) => {
  // Walks in up to 11 pieces of 10 pixels, turning a little before each, and stops within 8 pixels
  // of the border. Branches call it again at 0.6 of the width; `depth` below 3 as the condition
  // ends the recursion, so widths go 7, 4.2, 2.52 and 1.512.
  const run = (x: number, y: number, angle: number, width: number, depth: number): void => {
    let [px, py, turn] = [x, y, angle];
    for (let i = 0; i < 11 && px > 8 && px < 248 && py > 8 && py < 248; i += 1) {
      turn += (randomAt(i, depth, Math.round(x)) - 0.5) * 1.1;
      const next = [px + Math.cos(turn) * 10, py + Math.sin(turn) * 10] as const;
      // The point halfway matters, as `scratch` is widest in the middle of its points; the two
      // ends alone would give a thinner piece.
      scratch(brush, [[px, py], [(px + next[0]) / 2, (py + next[1]) / 2], next], width * 1.3 * (1 - i / 13), "#080607e0", i);
      if (depth < 3 && randomAt(i, depth + 7, Math.round(y)) > 0.66) run(...next, turn + (i % 2 ? 0.9 : -0.9), width * 0.6, depth + 1);
      [px, py] = next;
    }
  };
  for (const angle of [0.5, 2.5, 4.4]) run(128, 128, angle, 7, 0);
};

const pool: Draw = (brush) => {
  for (let i = 0; i < 26; i += 1) {
    // Steps of 2.4 radians, close to the golden angle, spread the blobs around the centre without
    // visible spokes.
    const [far, turn] = [randomAt(i, 12) * 62, i * 2.4];
    blob(brush, 128 + Math.cos(turn) * far, 128 + Math.sin(turn) * far, 22 + randomAt(i, 13) * 34, "#4c0b10", 0.4);
  }
  brush.fillStyle = "#4c0b10c0";
  for (let i = 0; i < 22; i += 1) {
    const [far, turn] = [70 + randomAt(i, 14) * 48, randomAt(i, 15) * 6.28];
    brush.beginPath();
    // An end angle of 7 is more than a full turn, which draws a whole circle.
    brush.arc(128 + Math.cos(turn) * far, 128 + Math.sin(turn) * far, 1.5 + randomAt(i, 16) * 5, 0, 7);
    brush.fill();
  }
};

/** A round contact shadow for furniture and walls, darkest in its middle. */
const shade: Draw = (brush) => {
  const RIM = 92;
  for (let out = 0; out < RIM; out += 1) {
    // The faint layers add up, since a point is covered by each rectangle that contains it. The
    // outermost has an opacity of only about 0.006, so that no edge shows.
    brush.fillStyle = `rgba(4, 3, 8, ${0.028 * Math.sin((out / RIM) * Math.PI * 0.5 + 0.2)})`;
    brush.beginPath();
    brush.roundRect(4 + out, 4 + out, 248 - out * 2, 248 - out * 2, Math.max(12, RIM - out));
    brush.fill();
  }
};

/** A tally that ends in the middle. */
const tally: Draw = (brush) => {
  for (let group = 0; group < 7; group += 1) {
    const [x, y] = [26 + (group % 3) * 74, 34 + Math.floor(group / 3) * 74];
    // Groups 0 to 5 fill two rows of three and get a slanting fifth stroke. Group 6 starts the
    // third row with three strokes and no slanting one.
    const strokes = group === 6 ? 3 : 4;
    const cut = (points: [number, number][], seed: number): void => {
      scratch(brush, points.map(([px, py]) => [px + 1.5, py + 1]), 4, "#c8bcae60", seed);
      scratch(brush, points, 4.5, "#0c0808e0", seed);
    };
    for (let i = 0; i < strokes; i += 1) {
      const lean = (randomAt(i, group) - 0.5) * 8;
      cut([0, 0.33, 0.66, 1].map((share) => [x + i * 13 + lean * share, y + share * (44 + randomAt(group, i) * 8)]), i);
    }
    if (strokes === 4) cut([0, 0.5, 1].map((share) => [x - 8 + share * 60, y + 38 - share * 28]), 5);
  }
};

/** A warning, written with a finger. */
const warning: Draw = (brush) => {
  const letters = [..."别回头"];
  letters.forEach((letter, i) => {
    const [x, y] = [46 + i * 82, 118 + (randomAt(i, 21) - 0.5) * 26];
    brush.save();
    brush.translate(x, y);
    brush.rotate((randomAt(i, 22) - 0.5) * 0.22);
    brush.font = `${88 + randomAt(i, 23) * 14}px "${TITLE_FONT}"`;
    brush.textAlign = "center";
    brush.textBaseline = "middle";
    brush.fillStyle = "#4a0a0ce0";
    brush.fillText(letter, 0, 0);
    brush.restore();
    // Comes after `restore`, so the drops run straight down although their letter is tilted.
    // Squaring the random part makes short drops more common than long ones.
    for (let drop = 0; drop < 4; drop += 1) {
      const [left, length] = [x - 28 + drop * 19 + randomAt(i, drop) * 8, 14 + randomAt(drop, i, 24) ** 2 * 84];
      scratch(brush, [0, 0.3, 0.7, 1].map((share) => [left + share, y + 22 + share * length]), 3.4, "#4a0a0cb0", drop);
    }
  });
};

/** Torn pages of books. */
const pages: Draw = (brush) => {
  for (let i = 0; i < 9; i += 1) {
    brush.save();
    brush.translate(58 + randomAt(i, 25) * 140, 58 + randomAt(i, 26) * 140);
    brush.rotate(randomAt(i, 27) * 6.3);
    brush.fillStyle = "#08060a70";
    brush.fillRect(-21, -28, 46, 61);
    brush.fillStyle = i % 3 ? "#a3977f" : "#8a7c66";
    brush.fillRect(-23, -31, 46, 61);
    brush.fillStyle = "#3a3028a0";
    for (let line = 0; line < 8; line += 1) brush.fillRect(-17, -24 + line * 6, 22 + randomAt(i, line, 28) * 12, 1.8);
    if (i % 4 === 1) blob(brush, 8, 10, 18, "#3c080a", 0.8);
    brush.restore();
  }
};

/** A cobweb with its corner at the lower left. */
const web: Draw = (brush) => {
  const THREADS = 7;
  // Polar coordinates around the corner at (4, 252): thread 0 runs along the lower edge, thread 7
  // straight up. Fractions of a thread are valid and lie between two threads.
  const at = (thread: number, out: number): [number, number] => {
    const turn = (thread / THREADS) * (Math.PI / 2);
    const length = out * (215 + randomAt(thread, 31) * 34);
    return [4 + Math.cos(turn) * length, 252 - Math.sin(turn) * length];
  };
  brush.strokeStyle = "#c4c8d8";
  for (let thread = 0; thread <= THREADS; thread += 1) {
    // Has to be set again for each thread, because the cross threads before it leave the opacity
    // at 0.5 and the line at 1.5.
    brush.globalAlpha = 0.75;
    brush.lineWidth = 2;
    brush.beginPath();
    brush.moveTo(4, 252);
    brush.lineTo(...at(thread, 1));
    brush.stroke();
    // No cross threads beyond the last radial one.
    const rings = thread < THREADS ? 8 : 0;
    for (let ring = 1; ring <= rings; ring += 1) {
      if (randomAt(thread, ring, 32) < 0.16) continue;
      const [from, to] = [at(thread, ring / 9), at(thread + 1, ring / 9)];
      // The control point lies nearer to the corner than both ends, so the cross thread bends
      // inwards: ring 4 ends at 0.44 of the threads and is pulled towards 0.36.
      const sag = at(thread + 0.5, (ring - 0.75) / 9);
      brush.globalAlpha = 0.5;
      brush.lineWidth = 1.5;
      brush.beginPath();
      brush.moveTo(...from);
      brush.quadraticCurveTo(...sag, ...to);
      brush.stroke();
    }
  }
};

/** Ivy that climbs from the lower edge. */
const ivy: Draw = (brush) => {
  const leaf = (x: number, y: number, size: number, turn: number, tint: string): void => {
    brush.save();
    brush.translate(x, y);
    brush.rotate(turn);
    brush.fillStyle = "#05080480";
    brush.fillRect(-size * 0.4, size * 0.1, size, size * 0.9);
    brush.fillStyle = tint;
    brush.beginPath();
    // Alternates between the full size and 0.7 of it, which gives a leaf with five points.
    for (let tip = 0; tip < 10; tip += 1) {
      const [out, angle] = [tip % 2 ? size * 0.7 : size, (tip / 10) * Math.PI * 2];
      brush.lineTo(Math.sin(angle) * out, -Math.cos(angle) * out);
    }
    brush.fill();
    brush.restore();
  };
  for (let stem = 0; stem < 8; stem += 1) {
    let [x, y, lean] = [30 + stem * 28, 254, (randomAt(stem, 41) - 0.5) * 0.6];
    // A stem climbs 9 pixels per step, so 9 steps end at y 173 and 24 steps at y 38.
    const length = 9 + Math.floor(randomAt(stem, 42) * 16);
    for (let step = 0; step < length; step += 1) {
      lean += (randomAt(stem, step, 43) - 0.5) * 0.5;
      [x, y] = [Math.min(240, Math.max(14, x + Math.sin(lean) * 10)), y - 9];
      for (const side of [0, 1]) {
        const green = 46 + Math.round(randomAt(stem * 30 + step, side, 44) * 38);
        leaf(x + (randomAt(step, stem, 45 + side) - 0.5) * 26, y, 6.5 + randomAt(step, side, 46) * 5, randomAt(step, stem, 47) * 6, `rgb(${green * 0.62}, ${green}, ${green * 0.46})`);
      }
    }
  }
};

/** Torn paper or paint with stones below it. */
const torn: Draw = (brush) => {
  const edge = (out: number): [number, number][] =>
    Array.from({ length: 40 }, (_, i) => {
      const turn = (i / 40) * Math.PI * 2;
      // Three neighbouring points share the large random part and differ in the small one, which
      // gives broad tears with a ragged edge. The sine stretches the shape to the upper right and
      // lower left.
      const far = (64 + randomAt(Math.floor(i / 3), 51) * 44 + randomAt(i, 52) * 12 + out) * (1 + 0.2 * Math.sin(turn * 2));
      return [128 + Math.sin(turn) * far * 0.86, 128 - Math.cos(turn) * far];
    });
  // Only lays the path; the caller then fills, clips or strokes it.
  const cut = (points: readonly [number, number][], dx = 0, dy = 0): void => {
    brush.beginPath();
    for (const [x, y] of points) brush.lineTo(x + dx, y + dy);
    brush.closePath();
  };
  brush.fillStyle = "#6e6252";
  cut(edge(4));
  brush.fill();
  brush.save();
  // Uses the same seeds as the larger outline before it, so a strip of roughly 4 pixels of that
  // fill remains as the torn rim.
  cut(edge(0));
  brush.clip();
  brush.fillStyle = "#2c2624";
  brush.fillRect(0, 0, SQUARE_PIXELS, SQUARE_PIXELS);
  for (let row = 0; row < 13; row += 1) {
    // Starts at -1 because odd rows are shifted by half a stone and would otherwise leave a gap at
    // the left.
    for (let column = -1; column < 7; column += 1) {
      const warm = 54 + randomAt(row, column + 1, 53) * 34;
      brush.fillStyle = `rgb(${warm * 1.12}, ${warm * 0.82}, ${warm * 0.7})`;
      brush.fillRect(column * 42 + (row % 2) * 21 + 2, row * 20 + 2, 38, 16);
    }
  }
  // The rest stands out and casts a shadow.
  brush.lineWidth = 12;
  brush.strokeStyle = "#06040490";
  // The clip still holds, so only the part of the stroke inside the hole is seen. The shift makes
  // it wider along the upper left edge.
  cut(edge(0), 2, 4);
  brush.stroke();
  brush.restore();
};

/** Leaves that the wind blew in. */
const leaves: Draw = (brush) => {
  const tints = ["#5c4426", "#4a3018", "#6a5430", "#3e2c1a", "#5a3418"];
  for (let i = 0; i < 46; i += 1) {
    const [far, turn] = [randomAt(i, 61) ** 0.7 * 112, randomAt(i, 62) * 6.3];
    brush.save();
    brush.translate(128 + Math.sin(turn) * far, 128 + Math.cos(turn) * far);
    brush.rotate(randomAt(i, 63) * 6.3);
    for (const [tint, off] of [["#06040470", 2], [tints[i % tints.length] ?? "#5c4426", 0]] as const) {
      brush.fillStyle = tint;
      brush.beginPath();
      brush.ellipse(off, off, 8 + randomAt(i, 64) * 4, 3.4 + randomAt(i, 65) * 2, 0, 0, Math.PI * 2);
      brush.fill();
    }
    brush.restore();
  }
};

/** All marks, in their order in the texture. */
const MARKS = { claws, drag, soot, damp, steps, hand, crack, pool, shade, tally, warning, pages, web, ivy, torn, leaves };
export type MarkName = keyof typeof MARKS;

/** Area of a mark in the texture: left, top, width and height as shares of it. */
export function placeOfMark(name: MarkName): [number, number, number, number] {
  // Must match the placement in `paintMarks`. `crack` has index 6, so column 2 and row 1, which
  // gives [0.5, 0.25, 0.25, 0.25]. Reordering `MARKS` moves the areas, and a seventeenth mark
  // would need another row.
  const index = Object.keys(MARKS).indexOf(name);
  return [(index % COLUMNS) / COLUMNS, Math.floor(index / COLUMNS) / ROWS, 1 / COLUMNS, 1 / ROWS];
}

/** Paints the texture of all marks on a transparent ground. */
export function paintMarks(): Buffer {
  const canvas = createCanvas(SQUARE_PIXELS * COLUMNS, SQUARE_PIXELS * ROWS);
  const brush = canvas.getContext("2d");
  Object.values(MARKS).forEach((draw, index) => {
    // Saving and restoring undoes the shift, the clip and all settings of a mark before the next
    // one. The clip leaves 4 empty pixels between neighbours, which keeps them from mixing when
    // the texture is filtered.
    brush.save();
    brush.translate((index % COLUMNS) * SQUARE_PIXELS, Math.floor(index / COLUMNS) * SQUARE_PIXELS);
    brush.beginPath();
    brush.rect(2, 2, SQUARE_PIXELS - 4, SQUARE_PIXELS - 4);
    brush.clip();
    draw(brush);
    brush.restore();
  });
  return canvas.toBuffer("image/png");
}
