/*
 * Computes repeating patterns from a position alone: a height function gives the relief, and a
 * colour function tints it. Stones, boards and damask come from helpers that turn a few numbers
 * into such a pair, other patterns are written out singly, and one table collects them by name.
 * Several colour functions use the height they are given to darken gaps, so it has to be the value
 * that the same pattern's height function returned at that point. Nothing is stored between calls:
 * relief and colour agree because both derive the same piece and the same seeds from the position.
 */
import { mirror } from "./mirror.ts";
import { randomAt, fractalNoise, noise } from "../../noise.ts";
import { paintings } from "./paintings.ts";

export type Colour = readonly [red: number, green: number, blue: number];

/** A tileable pattern of two by two metres. `u` runs to the right and `v` down, both from 0 to 1. */
export interface Surface {
  /** Height of the relief, 0 to 1. It is lit from the upper left. */
  height(u: number, v: number): number;
  /** Red, green and blue, 0 to 255. */
  colour(u: number, v: number, height: number): Colour;
  /** Strength of the relief. */
  relief?: number;
  /** How strongly clean areas reflect lamps, 0 to 1. */
  polish?: number;
}

/**
 * A share of 0 gives `a` and 1 gives `b`. The share is not limited here, so noise is usually
 * clamped before it is passed in.
 */
const mix = (a: Colour, b: Colour, share: number): Colour => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
  a[2] + (b[2] - a[2]) * share,
];
const shade = ([red, green, blue]: Colour, by: number): Colour => [red * by, green * by, blue * by];
const clamp = (value: number, low = 0, high = 1): number => Math.min(high, Math.max(low, value));

/** Start of piece `i` when a length is cut into `count` uneven pieces. */
const cutAt = (i: number, count: number, uneven: number, seed: number): number => (i + (randomAt(((i % count) + count) % count, seed, 3) - 0.5) * uneven) / count;

/** The piece that contains a position, and the distance to its ends. */
function cutUnevenly(at: number, count: number, uneven: number, seed: number): [piece: number, toEnd: number] {
  // The random shift repeats after `count` pieces while the position keeps growing, so
  // border(count) is exactly border(0) + 1. This lets the piece at the end of the tile continue at
  // its start.
  const border = (i: number): number => cutAt(i, count, uneven, seed);
  // The guess assumes equal pieces. Shifted borders can make it wrong by one: with 4 pieces, 0.52
  // gives piece 2, but if border 2 has moved to 0.6, the point belongs to piece 1.
  const guess = Math.floor(at * count);
  const piece = at < border(guess) ? guess - 1 : at >= border(guess + 1) ? guess + 1 : guess;
  // The piece can be -1 or `count` near the tile's ends, so its number is wrapped. The distances
  // use the unwrapped number, as the borders must lie on the same side of the seam as `at`.
  return [(piece + count) % count, Math.min(at - border(piece), border(piece + 1) - at)];
}

/**
 * Column and row also serve as the key for random values, which therefore stay constant across one
 * stone.
 */
interface Stone {
  /** Column of the stone. */
  x: number;
  /** Row of the stone. */
  y: number;
  /** Distance to the nearest edge in tile widths, with rounded corners. */
  edge: number;
}

/** Finds the stone at a point in rows of uneven stones. Every second row is offset by half a stone. */
function stoneAt(u: number, v: number, columns: number, rows: number, uneven: number, seed: number): Stone {
  const [y, toRow] = cutUnevenly(v, rows, uneven * 0.6, seed);
  // Adding to `u` moves the stones of odd rows to the left. `wholeStones` subtracts the same half
  // stone.
  const moved = u + (y % 2 ? 0.5 / columns : 0);
  // The position is wrapped to 0 to 1 again after the offset. The row is part of the seed, so that
  // the upright joints differ from row to row.
  const [x, toSide] = cutUnevenly(moved - Math.floor(moved), columns, uneven, seed + 17 * (y + 1));
  const ROUND = 0.022;
  const [a, b] = [Math.max(0, ROUND - toRow), Math.max(0, ROUND - toSide)];
  // Only a point near two edges at once is measured against the rounded corner. With both
  // distances 0.01 the result is 0.022 - 0.017 = 0.005 instead of 0.01, and in the very corner it
  // is negative, which counts as joint.
  return { x, y, edge: a && b ? ROUND - Math.hypot(a, b) : Math.min(toRow, toSide) };
}

interface Masonry {
  /** Number of stones in a row, and of rows. */
  count: readonly [columns: number, rows: number];
  stone: Colour;
  joint: Colour;
  seed: number;
  /**
   * Share of the height that comes from noise instead of the even face of a stone.
   */
  rough?: number;
  /** How much the sizes of the stones differ, 0 to 1. */
  uneven?: number;
  polish?: number;
}

/**
 * Areas of the stones that lie completely in the pattern, with half of their joints: left, top, width and height as
 * shares.
 */
function wholeStones({ count: [columns, rows], seed, uneven = 0.5 }: Masonry): readonly (readonly [number, number, number, number])[] {
  // The outer rows and columns are left out because their stones may cross the tile's edge. A
  // pattern of 4 by 6 stones gives 2 * 4 = 8 areas, listed column by column.
  return Array.from({ length: (rows - 2) * (columns - 2) }, (_, i) => {
    const [row, column] = [1 + (i % (rows - 2)), 1 + Math.floor(i / (rows - 2))];
    // These cuts repeat those of `stoneAt`, with the same factor 0.6 and the same seeds. The
    // default of `uneven` must also equal the one in `stones`, or the areas no longer match the
    // drawn stones.
    const [top, bottom] = [row, row + 1].map((at) => cutAt(at, rows, uneven * 0.6, seed));
    const [left, right] = [column, column + 1].map((at) => cutAt(at, columns, uneven, seed + 17 * (row + 1)) - (row % 2 ? 0.5 / columns : 0));
    return [left, top, right - left, bottom - top] as const;
  });
}

/** Worn stones with rounded edges, chips and pits. A few are cracked or set back. */
function stones({ count: [columns, rows], stone, joint, seed, rough = 0.25, uneven = 0.5, polish = 0.25 }: Masonry): Surface {
  const at = (u: number, v: number): Stone => stoneAt(u, v, columns, rows, uneven, seed);
  return {
    polish,
    height(u, v) {
      const { x, y, edge } = at(u, v);
      // Noise moves the edge in and out by a few thousandths of the tile, so that the outline of a
      // stone is not straight.
      const worn = (noise(u, v, 14, seed) - 0.5) * 0.012 + (noise(u, v, 47, seed + 1) - 0.5) * 0.007;
      const chip = clamp((fractalNoise(u, v, 9, seed + 5, 3) - 0.66) * 5) * 0.014;
      const face = clamp((edge + worn - chip) / 0.02);
      // Turns the straight slope into a quarter circle, steep at the joint and level on the face:
      // a `face` of 0.5 becomes 0.87.
      const round = Math.sqrt(face * (2 - face));
      const pits = clamp((fractalNoise(u, v, 40, seed + 7, 2) - 0.68) * 6);
      // Noise stays close to its middle value only along thin winding lines, which serve as
      // cracks. The random value is drawn per stone, so a crack ends at the joint.
      const crack = randomAt(x, y, seed + 9) > 0.8 && Math.abs(fractalNoise(u, v, 5, seed + 11, 3) - 0.5) < 0.008 ? 0.35 : 0;
      const deep = randomAt(x, y, seed + 13) * 0.22;
      // Both the face and its noise are multiplied by `round`, so the height falls to 0 in the
      // joints whatever the noise is.
      return clamp(round * (1 - rough - deep) + fractalNoise(u, v, 10, seed + 7, 5) * rough * round - pits * 0.16 - crack);
    },
    colour(u, v, height) {
      const { x, y } = at(u, v);
      const tint = 0.72 + randomAt(x, y, seed) * 0.42;
      // Shifts red and blue in opposite directions, so that single stones look warmer or colder
      // without changing much in brightness.
      const warm = (randomAt(x, y, seed + 21) - 0.5) * 0.16;
      const stain = 0.72 + fractalNoise(u, v, 3, seed + 3) * 0.34 + fractalNoise(u, v, 22, seed + 4, 3) * 0.26;
      const own = shade([stone[0] * (1 + warm), stone[1], stone[2] * (1 - warm)], tint * stain);
      // The joint's colour is used up to a height of about 0.05 and the stone's own from about
      // 0.58. Deep pits and cracks therefore take on the joint's colour too.
      return mix(joint, own, clamp(height * 1.9 - 0.1));
    },
  };
}

/**
 * Boards run along `v`, with `count` of them side by side. `across` is the number of lengths per
 * board in the tile; 0 leaves the boards uncut.
 */
function boards(count: number, wood: Colour, seed: number, polish: number, across = 0): Surface {
  return {
    polish,
    height(u, v) {
      const place = u * count;
      const board = Math.floor(place);
      const side = Math.min(place - board, 1 - (place - board)) / count;
      // The cut lies where the fraction is 0.5. With `across` 2 and a random value of 0.3 that is
      // at v = 0.1 and 0.6, and v = 0.2 is 0.1 away. Without cuts, 1 is larger than any distance
      // to a side, so the minimum ignores it.
      const cut = across ? Math.abs(((v * across + randomAt(board, 0, seed)) % 1) - 0.5) / across : 1;
      return clamp(Math.min(side, cut) / 0.006) * 0.75 + fractalNoise(u * 8, v, 4, seed) * 0.25;
    },
    colour(u, v, height) {
      const board = Math.floor(u * count);
      // Subtracting 0.5 makes the number change exactly at the cut found in `height`, so each
      // length gets its own brightness.
      const length = across ? Math.floor(v * across + randomAt(board, 0, seed) - 0.5) : 0;
      const streak = noise((u * 6) % 1, v, 24, seed + board) * 0.25 + fractalNoise(u, v * 0.25 + randomAt(board, 3, seed), 32, seed) * 0.3;
      return shade(wood, (0.62 + randomAt(board, length, seed + 1) * 0.3 + streak) * (0.35 + height * 0.65));
    },
  };
}

/** A soft edge for a signed distance: 1 inside, 0 outside. */
const inside = (distance: number, soft = 0.012): number => clamp(0.5 - distance / soft);
/** Signed distance from the edge of a leaf that stands on (0, 0). `long`: height; `wide`: width at its middle. */
const leaf = (x: number, y: number, long: number, wide: number): number => {
  // The exponent 0.8 moves the widest place down to about 42 % of the height. `wide` is measured
  // from the midline to one side.
  const share = clamp(y / long);
  return y < 0 || y > long ? Math.hypot(x, y < 0 ? y : y - long) : Math.abs(x) - wide * Math.sin(Math.PI * share ** 0.8) ** 0.9;
};
/**
 * Turns a point about (0, 0). Turning the point tilts the shape drawn with it the other way, so a
 * positive angle leans a leaf to the right.
 */
const turned = (x: number, y: number, by: number): [number, number] => [x * Math.cos(by) - y * Math.sin(by), x * Math.sin(by) + y * Math.cos(by)];

/** Silk damask: artichokes in a net of wavy lines. */
function damask(ground: Colour, figure: Colour, seed: number): Surface {
  const [COLUMNS, ROWS] = [4, 2];
  const drawn = (u: number, v: number): number => {
    const column = Math.floor(u * COLUMNS);
    // Each field is half as wide as high.
    const x = (u * COLUMNS - column - 0.5) / 2;
    // Here y points up, from -0.5 to 0.5. Odd columns are shifted by half a field, which staggers
    // the flowers.
    const y = 0.5 - ((v * ROWS + (column % 2) * 0.5) % 1);
    // The line reaches the side of the field, 0.25 from its middle, at y = 0, and closes to a
    // point at the upper and lower ends.
    const wave = 0.125 * (1 + Math.cos(2 * Math.PI * y));
    const net = Math.max(inside(Math.abs(Math.abs(x) - wave) - 0.007), inside(Math.abs(Math.abs(x) - wave + 0.024) - 0.003));
    const scales = 0.55 + 0.45 * clamp(Math.sin((y + Math.abs(x) * 1.4) * 100) * 2 + 0.6);
    let flower = inside(leaf(x, y + 0.12, 0.36, 0.076)) * scales;
    for (const [side, foot, lean, long] of [
      [1, -0.13, 0.75, 0.21],
      [-1, -0.13, -0.75, 0.21],
      [1, -0.18, 1.45, 0.15],
      [-1, -0.18, -1.45, 0.15],
    ] as const) {
      // The point is moved to the leaf's foot before it is turned, so that the leaf leans about
      // its foot and not about the middle of the field.
      const [a, b] = turned(x - side * 0.012, y - foot, lean);
      flower = Math.max(flower, inside(leaf(a, b, long, 0.03)));
    }
    const stalk = inside(Math.abs(x) - 0.006) * (y < -0.1 && y > -0.32 ? 1 : 0);
    return Math.max(net, flower, stalk);
  };
  return {
    relief: 0.3,
    polish: 0.35,
    height: (u, v) => drawn(u, v) * 0.5 + fractalNoise(u, v, 96, seed, 2) * 0.3 + 0.2,
    colour(u, v) {
      const worn = clamp((fractalNoise(u, v, 3, seed + 4, 4) - 0.52) * 4, 0, 0.55);
      // 480 half waves make 240 whole threads per tile, so the weave continues across the seam.
      const thread = 0.92 + 0.08 * Math.sin(v * 480 * Math.PI);
      return shade(mix(ground, figure, drawn(u, v) * (0.7 - worn)), (0.6 + fractalNoise(u, v, 4, seed + 2) * 0.6 - worn * 0.25) * thread);
    },
  };
}

const panelling: Surface = {
  relief: 1.3,
  polish: 0.6,
  height(u, v) {
    const [x, y] = [(u * 3) % 1, v];
    const frame = Math.min(x, 1 - x) < 0.1 || y < 0.08 || y > 0.92;
    // Depth of a point inside the frame. At x = 0.15 halfway up it is 0.05, which gives 0.25 + 0.3
    // = 0.55 before the scaling by 0.9; the panel levels off at 0.75.
    const bevel = Math.min(Math.min(x, 1 - x) - 0.1, (Math.min(y, 1 - y) - 0.08) * 1.5);
    return (frame ? 0.9 : clamp(0.25 + bevel * 6, 0, 0.75)) * 0.9 + fractalNoise(u * 4, v, 8, 31) * 0.1;
  },
  colour(u, v, height) {
    const [x, y] = [(u * 3) % 1, v];
    // Distance from the inner edge of the frame, for a dark line along it. As `x` counts in thirds
    // of the tile and `y` in whole tiles, the factors 3 and 9 make the line equally wide in both
    // directions.
    const groove = Math.min(Math.abs(Math.min(x, 1 - x) - 0.1) * 3, Math.abs(Math.min(y, 1 - y) - 0.08) * 9);
    const worn = 0.7 + fractalNoise(u, (v * 0.3) % 1, 40, 32) * 0.45 + noise(u, v, 5, 33) * 0.15;
    return shade([96, 62, 38], worn * (0.55 + height * 0.5) * (0.45 + 0.55 * clamp(groove / 0.14)));
  },
};

const marble: Surface = {
  relief: 0.6,
  polish: 1,
  height(u, v) {
    const edge = Math.min((u * 2) % 1, 1 - ((u * 2) % 1), (v * 2) % 1, 1 - ((v * 2) % 1));
    return clamp(edge / 0.014) * 0.9 + fractalNoise(u, v, 8, 41) * 0.1;
  },
  colour(u, v, height) {
    const dark = (Math.floor(u * 2) + Math.floor(v * 2)) % 2 === 1;
    const vein = Math.abs(fractalNoise(u, v, 4, dark ? 42 : 43, 5) - 0.5) < 0.012 ? 0.25 : 0;
    const tint: Colour = dark ? [56, 50, 62] : [104, 94, 90];
    // Veins lighten the dark slabs and darken the light ones.
    return shade(tint, (0.72 + fractalNoise(u, v, 5, 44) * 0.45 + (dark ? vein : -vein)) * (0.4 + 0.6 * height));
  },
};

/** Rubbed and stained lime, also used as fine stone for frames and figures. */
const plaster: Surface = {
  relief: 0.75,
  polish: 0.2,
  height(u, v) {
    const crack = Math.abs(fractalNoise(u, v, 4, 120, 4) - 0.5) < 0.004 ? 0.3 : 0;
    const pits = clamp((fractalNoise(u, v, 64, 121, 2) - 0.68) * 6) * 0.16;
    return clamp(0.55 + fractalNoise(u, v, 9, 18, 5) * 0.45 - pits - crack);
  },
  colour(u, v, height) {
    const stain = clamp((fractalNoise(u, v, 5, 122, 5) - 0.5) * 4);
    return shade(mix([172, 162, 148], [132, 118, 104], stain), 0.42 + height * 0.62 + (fractalNoise(u, v, 40, 19, 3) - 0.5) * 0.22);
  },
};

const books: Surface = {
  relief: 1.1,
  polish: 0.3,
  height(u, v) {
    const [place, inRow] = [u * 22, (v * 4) % 1];
    // Empty space above a book, as a share of the shelf's height, since `v` runs down. The board
    // that carries the books is the lowest 7 %.
    const tall = 0.16 + randomAt(Math.floor(place), Math.floor(v * 4), 51) * 0.2;
    if (inRow > 0.93) return 1;
    return inRow < tall ? 0 : 0.4 + Math.sin((place % 1) * Math.PI) * 0.4;
  },
  colour(u, v, height) {
    const [x, row, inRow] = [Math.floor(u * 22), Math.floor(v * 4), (v * 4) % 1];
    if (inRow > 0.93) return shade([92, 60, 38], 0.8 + fractalNoise(u, v, 20, 53) * 0.4);
    // Spines are at least 0.4 high, so a height below 0.1 can only be the gap above a book.
    if (height < 0.1) return [10, 7, 8];
    const covers: Colour[] = [
      [92, 40, 34],
      [50, 56, 46],
      [48, 50, 66],
      [98, 72, 44],
      [66, 44, 50],
      [108, 94, 72],
      [74, 54, 40],
    ];
    const cover = covers[Math.floor(randomAt(x, row, 52) * covers.length)] ?? [90, 60, 40];
    const gold = Math.abs(inRow - 0.5) < 0.02 || Math.abs(inRow - 0.8) < 0.015;
    const worn = 0.75 + fractalNoise(u * 2, v, 30, 54, 2) * 0.5;
    return gold && randomAt(x, row, 55) > 0.4 ? shade([150, 120, 66], worn) : shade(cover, (0.6 + height * 0.5) * worn);
  },
};

const glass: Surface = {
  relief: 0.2,
  height: () => 0.5,
  colour(u, v) {
    const slant = (value: number): number => Math.abs((value % 1) - 0.5);
    // The remainder of a negative number is negative, so 2 is added to keep the second diagonal
    // positive. It shifts the pattern by 12 whole panes and thus changes nothing visible.
    const lead = Math.min(slant((u + v) * 6), slant((u - v + 2) * 6));
    if (lead < 0.07) return [10, 11, 18];
    const pane = randomAt(Math.floor((u + v) * 6), Math.floor((u - v + 2) * 6), 61);
    // Uneven old panes, with the moon behind the upper ones.
    const tints: Colour[] = [[118, 146, 214], [128, 158, 222], [104, 132, 204], [138, 160, 208], [116, 150, 196]];
    const bubbles = fractalNoise(u * 2, v, 10, 62) * 0.3;
    return shade(tints[Math.floor(pane * tints.length)] ?? [120, 150, 214], 0.62 + bubbles + pane * 0.12);
  },
};

const carpet: Surface = {
  relief: 0.3,
  height: (u, v) => fractalNoise(u, v, 96, 71, 2),
  colour(u, v) {
    // Folds each of the 2 by 2 fields about its centre, so that one quarter of the ornament is
    // drawn and mirrored.
    const [x, y] = [Math.abs(((u * 2) % 1) - 0.5), Math.abs(((v * 2) % 1) - 0.5)];
    const [r, turn] = [Math.hypot(x, y), Math.atan2(y, x)];
    const out = x + y;
    // The radius swings between 0.03 and 0.17 eight times per turn, which draws the petals.
    const petals = r < 0.1 + 0.07 * Math.cos(turn * 8);
    const corner = Math.hypot(0.5 - x, 0.5 - y) < 0.1 + 0.04 * Math.cos(Math.atan2(0.5 - y, 0.5 - x) * 8);
    const line = Math.abs(out - 0.37) < 0.014 || Math.abs(out - 0.44) < 0.008 || Math.abs(out - 0.3 - 0.02 * Math.cos(turn * 20)) < 0.008;
    const ground: Colour = out < 0.37 ? [62, 16, 28] : out < 0.44 ? [34, 34, 54] : [98, 24, 32];
    // Flowers cover the lines and the lines cover the ground. The heart of a flower takes the
    // colour of the inner ground.
    const tint: Colour = petals || corner ? (r < 0.05 ? [62, 16, 28] : [158, 116, 66]) : line ? [164, 128, 76] : ground;
    const worn = clamp((fractalNoise(u, v, 4, 73, 3) - 0.5) * 3, 0, 0.35);
    return shade(mix(tint, [92, 72, 62], worn), 0.55 + fractalNoise(u, v, 64, 72, 2) * 0.6);
  },
};

/** Trodden earth with pebbles. */
const earth: Surface = (() => {
  const pebbles = stones({ count: [11, 13], stone: [118, 108, 100], joint: [70, 60, 52], seed: 83, rough: 0.3, uneven: 1.4 });
  /** Only a few pebbles are visible. */
  const open = (u: number, v: number): number => clamp((fractalNoise(u, v, 6, 84, 4) - 0.56) * 9);
  return {
    relief: 0.9,
    polish: 0.35,
    height: (u, v) => (0.3 + fractalNoise(u, v, 26, 81, 4) * 0.5) * (1 - open(u, v)) + pebbles.height(u, v) * open(u, v),
    colour(u, v, height) {
      const soil = shade(mix([88, 72, 60], [70, 78, 58], clamp(fractalNoise(u, v, 4, 82) * 3 - 1.2)), 0.5 + height * 0.9);
      // The pebbles get their own height, not the blended one, because their colour tells stone
      // from joint by it.
      return mix(soil, pebbles.colour(u, v, pebbles.height(u, v)), open(u, v) * 0.8);
    },
  };
})();

/** Hammered metal with dents, scratches and dull spots. Its tint makes it iron, steel or brass. */
const metal: Surface = {
  relief: 0.32,
  polish: 1,
  height: (u, v) => clamp(0.25 + fractalNoise(u, v, 22, 91, 2) * 0.75 - clamp((fractalNoise(u, v, 9, 92, 4) - 0.6) * 4) * 0.3),
  colour(u, v, height) {
    const dull = clamp((fractalNoise(u, v, 5, 93, 4) - 0.48) * 4);
    const scratch = Math.abs(fractalNoise(u * 2, (v * 0.25) % 1, 24, 94, 2) - 0.5) < 0.006 ? 0.2 : 0;
    return mix(shade([248, 246, 242], 0.72 + height * 0.34 + scratch), [150, 122, 104], dull * 0.55);
  },
};

/** Old flagstones with moss. */
const moss: Surface = (() => {
  const below = stones({ count: [3, 4], stone: [104, 102, 98], joint: [38, 44, 34], seed: 95, rough: 0.35, uneven: 0.9 });
  // Moss prefers low places: a joint of height 0 adds 0.8 to the growth, and a face of height 1
  // takes 0.8 away.
  const grown = (u: number, v: number, height: number): number => clamp((fractalNoise(u, v, 4, 96, 4) - 0.44) * 5 + (0.5 - height) * 1.6);
  return {
    polish: 0.3,
    height(u, v) {
      const stone = below.height(u, v);
      const green = grown(u, v, stone);
      return stone * (1 - green) + (0.45 + fractalNoise(u, v, 48, 97, 3) * 0.5) * green;
    },
    colour(u, v, height) {
      // The height passed in already includes the moss, so the bare stone is computed again.
      // Otherwise growth and joints would not match the relief.
      const stone = below.height(u, v);
      const blades = 0.55 + fractalNoise(u, v, 64, 98, 2) * 0.9;
      return mix(below.colour(u, v, stone), shade(mix([62, 78, 44], [96, 92, 50], fractalNoise(u, v, 6, 99)), blades), grown(u, v, stone) * (0.75 + height * 0.25));
    },
  };
})();

/** Field stones in pale lime. */
const cobbles: Surface = (() => {
  const found = stones({ count: [6, 8], stone: [104, 100, 92], joint: [150, 138, 116], seed: 131, rough: 0.3, uneven: 1.5 });
  // The new relief and colour must follow the spread to replace those of `found`. Only low places,
  // below 0.4, get the extra mottling.
  return { ...found, relief: 1.2, colour: (u, v, height) => shade(found.colour(u, v, height), height < 0.4 ? 0.62 + fractalNoise(u, v, 12, 132, 3) * 0.4 : 1) };
})();

/** Small glazed tiles in red and cream, some of them worn or missing. */
const tiles: Surface = (() => {
  const COUNT = 8;
  const at = (place: number): [tile: number, edge: number] => [Math.floor(place * COUNT), Math.min((place * COUNT) % 1, 1 - ((place * COUNT) % 1))];
  return {
    relief: 0.8,
    polish: 0.8,
    height(u, v) {
      const [[x, toSide], [y, toRow]] = [at(u), at(v)];
      // A missing tile keeps a height of 0.85 - 0.55 = 0.3 and so appears as a hollow, which
      // `colour` also darkens through the height.
      const lost = randomAt(x, y, 151) > 0.94 ? 0.55 : 0;
      return clamp(Math.min(toSide, toRow) / 0.05) * (0.85 - lost) + fractalNoise(u, v, 40, 152, 2) * 0.15;
    },
    colour(u, v, height) {
      const [[x], [y]] = [at(u), at(v)];
      const glaze: Colour = (x + y) % 2 ? [132, 62, 44] : [172, 152, 116];
      const worn = clamp((fractalNoise(u, v, 6, 153, 4) - 0.5) * 5);
      return shade(mix(glaze, [112, 84, 66], worn), (0.7 + randomAt(x, y, 154) * 0.3) * (0.3 + height * 0.75));
    },
  };
})();

/**
 * Shared by the surface "ashlar" and the list of its stones. Both must use this one object, or
 * faces cut from the list would show joints.
 */
const ASHLAR_PATTERN: Masonry = { count: [4, 6], stone: [150, 140, 134], joint: [58, 52, 52], seed: 10, rough: 0.22 };
/** Areas of single stones in "ashlar", for faces that show one stone each. */
export const ASHLAR_STONES = wholeStones(ASHLAR_PATTERN);

/** All surfaces, in their order in the texture. */
export const SURFACES = {
  plain: {
    relief: 0.15,
    height: (u, v) => fractalNoise(u, v, 24, 1, 3),
    colour: (u, v) => shade([236, 236, 236], 0.86 + fractalNoise(u, v, 6, 2) * 0.2),
  },
  ashlar: stones(ASHLAR_PATTERN),
  rubble: stones({ count: [5, 9], stone: [126, 118, 116], joint: [40, 36, 40], seed: 11, rough: 0.4, uneven: 0.8 }),
  slabs: stones({ count: [2, 3], stone: [124, 116, 116], joint: [34, 30, 34], seed: 12, polish: 0.55 }),
  brick: stones({ count: [7, 20], stone: [128, 78, 62], joint: [62, 52, 50], seed: 13, rough: 0.3, uneven: 0.2 }),
  marble,
  parquet: boards(8, [118, 76, 46], 14, 0.75, 2),
  planks: boards(6, [104, 78, 56], 15, 0.35),
  panelling,
  crimson: damask([96, 24, 34], [150, 62, 58], 16),
  green: damask([56, 86, 74], [112, 140, 104], 17),
  plaster,
  books,
  glass,
  carpet,
  earth,
  metal,
  moss,
  mirror,
  paintings,
  cobbles,
  blocks: stones({ count: [2, 3], stone: [92, 92, 108], joint: [24, 22, 32], seed: 141, rough: 0.42, uneven: 1.2, polish: 0.4 }),
  tiles,
} as const satisfies Record<string, Surface>;

/**
 * `as const satisfies` checks the entries but keeps their exact keys, so this is a union of the
 * names and grows with the table.
 */
export type SurfaceName = keyof typeof SURFACES;
