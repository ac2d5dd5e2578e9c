/*
 * Builds layers of paint for clothes, hair and metal. Apart from the direct fill, the functions
 * take shares, counts and colours and return a Paint, which learns the size of its area only when
 * Skin runs it. Skin.add runs the layers in the order given, so opaque ones belong first and
 * translucent shading after them. Variation comes from sines and fractions of the loop index, so
 * the same arguments give the same picture. Brush settings may stay changed at the end of a layer,
 * because Skin wraps each one in save and restore.
 */
import type { Brush, Paint } from "./Skin.ts";

/**
 * Must be at least the gutter that Skin leaves round an area, which is 3. Skin clips at the
 * gutter's edge, so the excess can't reach a neighbouring area.
 */
const FILL_MARGIN = 4;

/** Fills an area and a margin round it. */
export function fill(brush: Brush, width: number, height: number, colour: string): void {
  brush.fillStyle = colour;
  brush.fillRect(-FILL_MARGIN, -FILL_MARGIN, width + 2 * FILL_MARGIN, height + 2 * FILL_MARGIN);
}

export const plain =
  (colour: string): Paint =>
  (brush, width, height) =>
    fill(brush, width, height, colour);

/** A horizontal band. `from` and `to`: shares of the height. */
export const band =
  (from: number, to: number, colour: string): Paint =>
  (brush, width, height) => {
    brush.fillStyle = colour;
    // A band that starts at 0 or ends at 1 runs on into the gutter, so that no other colour shows
    // at the rim. With a height of 100, shares 0 to 0.2 fill −4 to 20, and shares 0.8 to 1 fill 80
    // to 104.
    brush.fillRect(
      -FILL_MARGIN,
      height * from - (from === 0 ? FILL_MARGIN : 0),
      width + 2 * FILL_MARGIN,
      height * (to - from) + (from === 0 || to === 1 ? FILL_MARGIN : 0),
    );
  };

/** A vertical strip. `from` and `to`: shares of the circumference. */
export const strip =
  (from: number, to: number, colour: string, top = 0, bottom = 1): Paint =>
  (brush, width, height) => {
    brush.fillStyle = colour;
    brush.fillRect(width * from, height * top, width * (to - from), height * (bottom - top));
  };

/** Vertical folds, each with a crease, a shaded side and a lit one. `depth`: 0 to 1. */
export const folds =
  (count: number, depth = 0.25, top = 0): Paint =>
  (brush, width, height) => {
    // A wash over the whole area comes first: light at the top, clear in the middle and dark at
    // the hem. It is painted even if the count is 0.
    const fall = brush.createLinearGradient(0, 0, 0, height);
    fall.addColorStop(0, `rgba(255,244,224,${depth * 0.3})`);
    fall.addColorStop(0.5, "rgba(120,80,110,0)");
    fall.addColorStop(1, `rgba(22,8,34,${depth * 0.8})`);
    brush.fillStyle = fall;
    brush.fillRect(-FILL_MARGIN, -FILL_MARGIN, width + 2 * FILL_MARGIN, height + 2 * FILL_MARGIN);
    for (let i = 0; i < count; i += 1) {
      // The shift is at most 0.22 of a fold's spacing to either side, so neighbouring folds keep
      // their order and at least 0.56 of the spacing between them.
      const x = ((i + 0.5 + Math.sin(i * 2.4) * 0.22) / count) * width;
      const half = (width / count) * (0.4 + 0.12 * Math.sin(i * 3.7));
      const shade = brush.createLinearGradient(x - half, 0, x + half, 0);
      shade.addColorStop(0, "rgba(20,8,30,0)");
      // The crease peaks just right of the middle and turns into the lit side within 0.06 of the
      // fold's width. At the default depth its opacity is about 0.31, against 0.19 for the light.
      shade.addColorStop(0.46, `rgba(20,8,30,${depth})`);
      shade.addColorStop(0.52, `rgba(20,8,30,${depth * 1.25})`);
      shade.addColorStop(0.58, `rgba(255,245,228,${depth * 0.75})`);
      shade.addColorStop(0.74, `rgba(255,245,228,${depth * 0.25})`);
      shade.addColorStop(1, "rgba(255,245,228,0)");
      brush.fillStyle = shade;
      // Folds begin at different heights, up to 0.34 of the height below `top`. Each is a narrow
      // tip that widens towards the hem.
      const start = height * (top + 0.34 * Math.abs(Math.sin(i * 1.7)));
      const lean = half * 0.5 * Math.sin(i * 2.9);
      brush.beginPath();
      brush.moveTo(x + lean, start);
      brush.quadraticCurveTo(x + half * 0.7, height * 0.55, x + half, height + FILL_MARGIN);
      brush.lineTo(x - half, height + FILL_MARGIN);
      brush.quadraticCurveTo(x - half * 0.7, height * 0.55, x + lean, start);
      brush.fill();
    }
  };

/** Wrinkles in the cloth at a joint. `at`: share of the way along the limb; `depth`: 0 to 1. */
export const creases =
  (at: number, depth = 0.3): Paint =>
  (brush, width, height) => {
    brush.lineCap = "round";
    // Keeps the colour of dark cloth.
    brush.globalCompositeOperation = "soft-light";
    for (let i = 0; i < 12; i += 1) {
      const aside = i % 2 ? 1 : -1;
      // Steps by the golden ratio spread the wrinkles round the limb without clusters. Their
      // heights stay within 0.15 of the height above or below `at`.
      const [x, y] = [((i * 0.618034 + 0.1) % 1) * width, height * (at + ((i * 0.381966) % 1) * 0.3 - 0.15)];
      const [half, slant] = [width * (0.12 + 0.05 * Math.sin(i * 2.3)), height * 0.03 * aside];
      // A broad soft shadow, a thin dark line in it and a light edge 2.6 units lower together look
      // like a raised fold.
      for (const [colour, down, line] of [
        ["#000000", 0, 4],
        ["#000000", 0.5, 1.6],
        ["#ffffff", 2.6, 3],
      ] as const) {
        brush.strokeStyle = colour;
        // The limit matters for light strokes at depths above about 0.77: a canvas ignores an
        // opacity over 1 and would keep the one set before.
        brush.globalAlpha = Math.min(1, depth * (colour === "#ffffff" ? 1.3 : 0.75));
        brush.lineWidth = line;
        brush.beginPath();
        brush.moveTo(x - half, y - slant + down);
        brush.quadraticCurveTo(x, y + height * 0.03 + down, x + half, y + slant + down);
        brush.stroke();
      }
    }
    brush.globalAlpha = 1;
  };

/** Light on a round limb, brightest at its front and at the joint. `at`: share of the way along the limb. */
export const rounded =
  (at: number, depth = 0.3): Paint =>
  (brush, width, height) => {
    const across = brush.createLinearGradient(0, 0, width, 0);
    // The stops are symmetrical, so both edges have the same tone where they meet at the back. The
    // front is at 0.5.
    for (const [stop, colour] of [
      [0, `rgba(110,40,60,${depth * 0.9})`],
      [0.26, `rgba(110,40,60,${depth * 0.5})`],
      [0.5, `rgba(255,240,220,${depth * 0.9})`],
      [0.74, `rgba(110,40,60,${depth * 0.5})`],
      [1, `rgba(110,40,60,${depth * 0.9})`],
    ] as const)
      across.addColorStop(stop, colour);
    brush.fillStyle = across;
    brush.fillRect(-FILL_MARGIN, -FILL_MARGIN, width + 2 * FILL_MARGIN, height + 2 * FILL_MARGIN);
    // The radius depends on the width alone, so the reddish glow stays a circle on the picture
    // however long the limb is.
    const joint = brush.createRadialGradient(width / 2, height * at, 0, width / 2, height * at, width * 0.2);
    joint.addColorStop(0, `rgba(235,110,90,${depth * 0.9})`);
    joint.addColorStop(1, "rgba(235,110,90,0)");
    brush.fillStyle = joint;
    brush.fillRect(0, 0, width, height);
  };

/** Strands along the part, for hair, fur and straw, with a ring of highlights. */
export const strands =
  (count: number, dark: string, light: string): Paint =>
  (brush, width, height) => {
    brush.lineCap = "round";
    const strand = (i: number, colour: string, alpha: number, line: number, from: number, to: number): void => {
      // The fractional part of a golden ratio multiple places each new strand in a gap between
      // earlier ones, so any count covers the width fairly evenly.
      const x = ((i * 0.618034) % 1) * width;
      const bend = Math.sin(i * 3.1) * width * 0.02;
      brush.strokeStyle = colour;
      brush.globalAlpha = alpha;
      brush.lineWidth = line;
      brush.beginPath();
      brush.moveTo(x, height * from);
      brush.quadraticCurveTo(x + bend, height * (from + to) * 0.5, x - bend, height * to);
      brush.stroke();
    };
    for (let i = 0; i < count; i += 1) {
      const [from, to] = [((i * 0.41) % 1) * 0.5 - 0.05, 0.7 + 0.35 * ((i * 0.29) % 1)];
      strand(i, i % 3 === 0 ? light : dark, 0.3 + 0.35 * ((i * 0.37) % 1), 0.8 + 1.8 * ((i * 0.73) % 1), from, to);
    }
    // The ring consists of short, thin strokes whose middles all lie between 0.34 and 0.46 of the
    // height. The half added to the index moves them off the strands of the first loop.
    for (let i = 0; i < count; i += 1) {
      const middle = 0.4 + 0.06 * Math.sin(i * 1.3);
      strand(i + 0.5, light, 0.4 + 0.3 * ((i * 0.53) % 1), 0.9, middle - 0.07 - 0.06 * ((i * 0.31) % 1), middle + 0.07 + 0.06 * ((i * 0.47) % 1));
    }
    brush.globalAlpha = 1;
  };

/** A row of buttons along the front. */
export const buttons =
  (count: number, colour: string, at = 0.5, top = 0.15, bottom = 0.85, size = 3): Paint =>
  (brush, width, height) => {
    for (let i = 0; i < count; i += 1) {
      // Both ends get a button: five of them on a height of 100 lie at 15, 32.5, 50, 67.5 and 85.
      // The lower limit of 1 prevents 0 / 0 for a single button, which then sits at `top`.
      const y = height * (top + ((bottom - top) * i) / Math.max(1, count - 1));
      brush.fillStyle = "rgba(0,0,0,0.4)";
      brush.beginPath();
      brush.arc(width * at + 0.8, y + 1, size, 0, Math.PI * 2);
      brush.fill();
      brush.fillStyle = colour;
      brush.beginPath();
      brush.arc(width * at, y, size, 0, Math.PI * 2);
      brush.fill();
    }
  };

/** A pattern of crossing stripes. */
export const checks =
  (across: number, down: number, colour: string, thick = 0.3): Paint =>
  (brush, width, height) => {
    brush.fillStyle = colour;
    // Half opacity makes crossings stronger than single stripes, as in woven cloth: an opaque
    // colour covers 0.75 there.
    brush.globalAlpha = 0.5;
    for (let i = 0; i < across; i += 1) brush.fillRect((i / across) * width, -FILL_MARGIN, (width / across) * thick, height + 2 * FILL_MARGIN);
    for (let i = 0; i < down; i += 1) brush.fillRect(-FILL_MARGIN, (i / down) * height, width + 2 * FILL_MARGIN, (height / down) * thick);
  };

/** A V-shaped neckline at the front, with a border. */
export const neckline =
  (colour: string, edge: string, deep = 0.35, wide = 0.13): Paint =>
  (brush, width, height) => {
    brush.beginPath();
    // `wide` is half the opening: 0.13 on a width of 200 gives 74 to 126. The path stays open, so
    // the fill closes it at the top but the border follows only the two slanted edges.
    brush.moveTo(width * (0.5 - wide), -FILL_MARGIN);
    brush.lineTo(width * 0.5, height * deep);
    brush.lineTo(width * (0.5 + wide), -FILL_MARGIN);
    brush.fillStyle = colour;
    brush.fill();
    brush.strokeStyle = edge;
    brush.lineWidth = 4;
    brush.stroke();
  };

/** Vertical highlights for metal. */
export const polished =
  (dark: string, middle: string, bright: string): Paint =>
  (brush, width, height) => {
    // Both ends are dark, so the edges match at the back. The brightest line lies slightly to one
    // side of the front.
    const shine = brush.createLinearGradient(0, 0, width, 0);
    for (const [at, colour] of [
      [0, dark],
      [0.32, middle],
      [0.46, bright],
      [0.62, middle],
      [1, dark],
    ] as const)
      shine.addColorStop(at, colour);
    brush.fillStyle = shine;
    brush.fillRect(-FILL_MARGIN, -FILL_MARGIN, width + 2 * FILL_MARGIN, height + 2 * FILL_MARGIN);
  };
