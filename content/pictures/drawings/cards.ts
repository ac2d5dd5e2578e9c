/*
 * Maps picture paths to painter functions, each of which draws one picture on the Brush it is
 * given. Entries of the exported map are either written inline or made by small factories that
 * take materials, a colour or a sign and return the painter. Within a painter the order of calls
 * is the order of layers, so later pieces cover earlier ones. Many coordinates are fixed numbers
 * that assume one picture size, while others follow the brush's width and height. Painters share
 * the brush's context state, so helpers that change opacity or clipping put it back before other
 * drawing follows. Scattered details are placed by arithmetic on a loop index, without randomness,
 * so positions repeat on every run.
 */
import { Brush, type Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { chest } from "../kit/chest.ts";
import { flame } from "../kit/flame.ts";
import { frameShape } from "../kit/frameShape.ts";
import type { MaterialName } from "../kit/materials.ts";
import { all, box, disc, fadingLine, OUTLINE, polygon, ring, rivet, stroke } from "../kit/parts.ts";
import { pass } from "../kit/pass.ts";
import { star } from "../kit/star.ts";

/** Cards, banners and signs of the zodiac: the fortune teller, the alchemist, the daily gifts. */

const DARK = "#07060b";
/**
 * The const assertion keeps the outline a colour and width pair. Without it the type would widen
 * to an array of strings and numbers.
 */
const thin = { outline: [DARK, 1.2] } as const;

/** Stars scattered by a fixed rule. */
function stars(brush: Brush, count: number, colour: string, clear: (x: number, y: number) => boolean = () => false): void {
  // The count is an upper limit, because a star for which clear returns true is skipped and not
  // moved elsewhere.
  const { context, width, height } = brush;
  for (let i = 0; i < count; i += 1) {
    // The fraction of i times an irrational-looking step spreads points evenly without visible
    // rows. Scaling by the size less 24 and adding 12 keeps centres at least 12 from each edge.
    // For i = 0 the point is x = 12 and y = 12 plus 0.3 of the usable height.
    const [x, y] = [((i * 0.618034) % 1) * (width - 24) + 12, ((i * 0.754878 + 0.3) % 1) * (height - 24) + 12];
    if (clear(x, y)) continue;
    context.fillStyle = colour;
    // Opacity runs from 0.35 to about 0.91 in ten steps. Since 7 and 10 share no factor,
    // neighbouring stars differ clearly: i = 1 gives 0.35 + 7/16, about 0.79, and i = 2 gives 0.35
    // + 4/16 = 0.6.
    context.globalAlpha = 0.35 + ((i * 7) % 10) / 16;
    context.beginPath();
    context.arc(x, y, 0.7 + (i % 4) * 0.45, 0, Math.PI * 2);
    context.fill();
  }
  // Opacity belongs to the shared context, so whatever is painted next would otherwise inherit the
  // last star's value.
  context.globalAlpha = 1;
}

/**
 * Lays the base for the cards: the frame is inset by 5 and the ground by 14, which leaves a 9 wide
 * border. The rivets sit at 10, inside that border, and a gold frame gets paler rivets so that
 * they stand out. It must run first, since it covers the picture's middle.
 */
function cardBody(brush: Brush, frame: MaterialName, ground: MaterialName): void {
  const { width, height } = brush;
  brush.piece(frame, box(5, 5, width - 10, height - 10, 13), { outline: [DARK, 1.5], shadow: 3 });
  brush.piece(ground, box(14, 14, width - 28, height - 28, 7), { outline: [DARK, 1.2] });
  for (const x of [10, width - 10]) for (const y of [10, height - 10]) rivet(brush, x, y, 2.4, frame === "gold" ? "paleGold" : "gold");
}

/**
 * Returns a painter with the materials fixed. Everything is centred on (103, 192), the middle of a
 * 206 by 384 picture. The ground also picks the accent colours: cloth gets a violet glow and eye,
 * any other ground a golden glow and a red eye.
 */
const cardBack =
  (ground: MaterialName, metal: MaterialName) =>
  (brush: Brush): void => {
    cardBody(brush, metal, ground);
    stars(brush, 60, "#ffe9b0", (x, y) => Math.hypot(x - 103, y - 192) < 66);
    brush.glow(103, 192, 92, ground === "cloth" ? "#8a5cff" : "#ffc458", 0.5);
    brush.piece("gold", all(disc(103, 192, 66, 62), disc(103, 192, 56, 54.5)), thin);
    // Sixteen rays stand on a circle of radius 68, long ones (88) at even steps and short ones
    // (78) at odd. Each base spans 0.07 radians either side of its angle, about 9.5 across. Ray 0
    // points right, with its tip at (191, 192).
    for (let i = 0; i < 16; i += 1) {
      const angle = (i / 16) * Math.PI * 2;
      const reach = i % 2 ? 78 : 88;
      brush.piece("gold", polygon(103 + Math.cos(angle - 0.07) * 68, 192 + Math.sin(angle - 0.07) * 68, 103 + Math.cos(angle) * reach, 192 + Math.sin(angle) * reach,
        103 + Math.cos(angle + 0.07) * 68, 192 + Math.sin(angle + 0.07) * 68));
    }
    brush.thing("sunken-eye", "paleGold", ground === "cloth" ? "violet" : "redWax", 103, 192, 92, thin);
    // Both moons lie 134 from the centre at y = 192, and the lower one is turned over, so the back
    // reads the same from either end.
    for (const y of [58, 326]) brush.symbol("moon", "gold", 103, y, 34, { ...thin, turn: y > 200 ? 180 : 0 });
  };

/**
 * The warm wash below has radius 64, the same number as the second radius given to the metal disc
 * around it, so the two must change together.
 */
const cardFace =
  (metal: MaterialName) =>
  (brush: Brush): void => {
    const { context } = brush;
    cardBody(brush, metal, "paper");
    fadingLine(brush, 103, 58, 150, 1.5, "#5a4426");
    brush.piece(metal, disc(97, 146, 68, 64), { outline: [DARK, 0.8] });
    context.fillStyle = "rgba(60, 36, 12, 0.2)";
    context.beginPath();
    context.arc(97, 146, 64, 0, Math.PI * 2);
    context.fill();
    fadingLine(brush, 103, 250, 150, 1.5, "#5a4426");
    fadingLine(brush, 103, 292, 150, 1.5, "#5a4426");
    brush.symbol("all-seeing-eye", "ink", 103, 330, 48, { opacity: 0.7 });
  };

/** The demon of the cards: a shadow with lit eyes and a hat, its feet at (x, foot). */
function demon(brush: Brush, x: number, foot: number, height: number, laughing = false): void {
  // Turns fractions of the figure's height into picture coordinates. The second value counts
  // upwards from the feet, while canvas y grows downwards, hence the subtraction. With x = 103,
  // foot = 352 and height = 300, the hat's tip at (0.08, 1) lands on (127, 52).
  const at = (dx: number, up: number) => [x + dx * height, foot - up * height] as const;
  const body: Shape = (context) => {
    context.beginPath();
    context.moveTo(...at(-0.26, 0));
    context.bezierCurveTo(...at(-0.1, 0.18), ...at(-0.16, 0.42), ...at(-0.2, 0.56));
    context.bezierCurveTo(...at(-0.12, 0.62), ...at(-0.06, 0.62), ...at(-0.05, 0.66));
    context.lineTo(...at(0.05, 0.66));
    context.bezierCurveTo(...at(0.06, 0.62), ...at(0.12, 0.62), ...at(0.2, 0.56));
    context.bezierCurveTo(...at(0.16, 0.42), ...at(0.1, 0.18), ...at(0.26, 0));
    // Walks the hem back from right to left as a zigzag, raising odd points by 0.06. It stops at i
    // = 7, x = -0.195, because the fill closes the path to the start at -0.26, which is where step
    // 8 would fall.
    for (let i = 1; i < 8; i += 1) context.lineTo(...at(0.26 - i * 0.065, i % 2 ? 0.06 : 0));
    context.fill();
  };
  const head: Shape = (context) => {
    context.beginPath();
    context.ellipse(...at(0, 0.745), height * 0.105, height * 0.115, 0, 0, Math.PI * 2);
    context.fill();
  };
  const hat = polygon(...at(-0.2, 0.815), ...at(-0.09, 0.835), ...at(-0.075, 0.98), ...at(-0.01, 0.94), ...at(0.08, 1), ...at(0.09, 0.835), ...at(0.2, 0.815), ...at(0, 0.79));
  // The sign of side mirrors the arm, so one description serves left and right. Three thin strokes
  // fan out from the wrist as fingers.
  const arm = (side: number): Shape =>
    all(stroke(height * 0.03, ...at(side * 0.17, 0.54), ...at(side * 0.27, 0.4), ...at(side * 0.24, 0.27)),
      ...[-0.035, 0, 0.035].map((spread) => stroke(height * 0.012, ...at(side * 0.24, 0.27), ...at(side * 0.24 + spread, 0.19))));
  brush.glow(...at(0, 0.5), height * 0.5, "#7a3cff", 0.5, 1.2);
  // Outline width scales with the figure but never drops below 1, a floor that takes effect for
  // figures under about 167 high.
  brush.piece("night", all(body, head, arm(1), arm(-1)), { outline: ["#8a5cff", Math.max(1, height * 0.006)] });
  brush.piece("cloth", hat, { outline: ["#8a5cff", Math.max(1, height * 0.006)] });
  brush.piece("gold", polygon(...at(-0.09, 0.83), ...at(0.09, 0.83), ...at(0.085, 0.855), ...at(-0.085, 0.855)));
  for (const side of [-1, 1]) {
    brush.glow(...at(side * 0.042, 0.757), height * 0.06, "#ffd04a", 0.9);
    // The outer corner (0.778) is higher than the inner one (0.748), which gives the eyes their
    // slant.
    brush.piece("paleGold", polygon(...at(side * 0.018, 0.748), ...at(side * 0.07, 0.778), ...at(side * 0.062, 0.742)));
  }
  const mouth: Shape = laughing
    ? polygon(...at(-0.062, 0.715), ...at(-0.03, 0.7), ...at(0, 0.705), ...at(0.03, 0.7), ...at(0.062, 0.715), ...at(0.03, 0.665), ...at(0, 0.655), ...at(-0.03, 0.665))
    : stroke(height * 0.009, ...at(-0.05, 0.7), ...at(-0.02, 0.688), ...at(0.02, 0.688), ...at(0.05, 0.7));
  brush.piece("fire", mouth);
}

const demonCard =
  (laughing: boolean) =>
  (brush: Brush): void => {
    cardBody(brush, "iron", "darkRed");
    brush.context.save();
    brush.context.beginPath();
    // Repeats the ground box of cardBody for a 206 by 384 picture. The demon's glow has a radius
    // of 150 and the ground is only 89 wide to each side, so without the clip it would spill over
    // the iron frame.
    brush.context.roundRect(14, 14, 178, 356, 7);
    brush.context.clip();
    demon(brush, 103, 352, 300, laughing);
    brush.context.restore();
    // Runs after the clip is lifted and lies above the demon, so the demon's area has to be left
    // clear. The factor 1.4 narrows that area to an oval 100 to each side and 140 up and down. At
    // y = 200 the farthest possible star is 91 away, and 91 * 1.4 = 127 is under 140, so sparks
    // appear only towards the top and bottom.
    stars(brush, 40, "#ff8a5a", (x, y) => Math.hypot((x - 103) * 1.4, y - 200) < 140);
  };

/** Hanging cloth with a pointed foot, 128 wide, around the picture's middle. */
const bannerShape = (brush: Brush, inset = 0, wide = 128): Shape => {
  // The inset moves the top and sides in by its own amount but lifts the point by 1.6 times as
  // much. An inset of 6 raises the point by 9.6, so the trim left showing there is taller than at
  // the sides.
  const [x, top, foot] = [brush.width / 2, 16 + inset, brush.height - 12 - inset * 1.6];
  const half = wide / 2 - inset;
  return polygon(x - half, top, x + half, top, x + half, foot - 34, x, foot, x - half, foot - 34);
};

/**
 * Paints the banner from back to front: trim, a cloth inset by 6 that leaves the trim as a border,
 * shading for the folds, then the rod over the top edge. A caller that wants another width must
 * pass the same width to bannerShape to match it.
 */
const banner =
  (cloth: MaterialName, trim: MaterialName, wide = 128) =>
  (brush: Brush): void => {
    const { context, width } = brush;
    const x = width / 2;
    brush.piece(trim, bannerShape(brush, 0, wide), { outline: [DARK, 1.4], shadow: 4 });
    brush.piece(cloth, bannerShape(brush, 6, wide));
    const fold = context.createLinearGradient(x - wide / 2, 0, x + wide / 2, 0);
    // Nine stops alternate between a faint shadow and nothing, which makes five dark folds with
    // four clear ridges between them.
    for (let i = 0; i <= 8; i += 1) fold.addColorStop(i / 8, `rgba(0, 0, 0, ${i % 2 ? 0 : 0.2})`);
    context.fillStyle = fold;
    // This rectangle is not clipped, so its bounds must stay within the cloth. It ends at height -
    // 58, just above height - 55.6, where the inset cloth starts to narrow to its point.
    context.fillRect(x - wide / 2 + 6, 24, wide - 12, brush.height - 82);
    brush.piece("iron", box(x - wide / 2 - 8, 9, wide + 16, 11, 5), { outline: [DARK, 1.2], shadow: 2 });
    for (const side of [-1, 1]) rivet(brush, x + side * (wide / 2 + 8), 14.5, 5, "gold");
  };

/**
 * Builds a soft halo without a blur by stacking 44 rounded boxes, each one smaller than the last.
 * The middle is covered by all of them and the rim by few. The core is 136 wide, like the wider
 * banners.
 */
const bannerGlow =
  (colour: string) =>
  ({ context, width, height }: Brush): void => {
    const wide = 136;
    const most = 44;
    context.fillStyle = colour;
    for (let grow = most; grow > 0; grow -= 1) {
      // The largest box gets opacity 0 and the smallest about 0.034. Layered together they reach
      // roughly half opacity in the middle.
      context.globalAlpha = (1 - grow / most) * 0.035;
      context.beginPath();
      context.roundRect((width - wide) / 2 - grow, most - grow, wide + grow * 2, height - (most - grow) * 2, 14 + grow);
      context.fill();
    }
    context.globalAlpha = 1;
  };

const numbers =
  (material: MaterialName) =>
  (brush: Brush): void => {
    // Seven digits share one strip in cells 28 wide, with x running 14, 42 and so on to 182.
    for (let i = 0; i < 7; i += 1) brush.text(String(i + 1), material, { x: 14 + i * 28, size: 36, width: 28, outline: [DARK, 1.6] });
  };

/**
 * The keys do three jobs: they name the symbol to draw, form part of the picture paths in the
 * exported map, and set the order around the star chart. Renaming or reordering them therefore
 * changes more than the labels. The values are the names written on the sign cards.
 */
const SIGNS: Record<string, string> = {
  aquarius: "水瓶座", pisces: "双鱼座", aries: "白羊座", taurus: "金牛座", gemini: "双子座", cancer: "巨蟹座",
  leo: "狮子座", virgo: "处女座", libra: "天秤座", scorpio: "天蝎座", sagittarius: "射手座", capricorn: "摩羯座",
};

const signCard = (sign: string, name: string) => (brush: Brush): void => {
  const { width, height } = brush;
  cardBody(brush, "gold", "night");
  // The clear radius of 84 keeps stars off the disc behind the sign. Those that fall under the
  // gold rings are covered later.
  stars(brush, 90, "#dfe4ff", (x, y) => Math.hypot(x - width / 2, y - 146) < 84);
  brush.glow(width / 2, 146, 128, "#5a78ff", 0.45);
  brush.piece("gold", all(disc(width / 2, 146, 92, 89), disc(width / 2, 146, 82, 81)), { outline: [DARK, 0.8] });
  for (let i = 0; i < 12; i += 1) {
    const angle = (i / 12) * Math.PI * 2;
    // Twelve small stars sit at radius 91, on the outer ring.
    brush.piece("paleGold", star(width / 2 + Math.cos(angle) * 91, 146 + Math.sin(angle) * 91, 6, 4), { outline: [DARK, 0.6] });
  }
  brush.symbol(sign, "paleGold", width / 2, 146, 124, { outline: [DARK, 1.6], shadow: 3 });
  brush.text(name, "paleGold", { y: height - 48, size: 38, width: width - 60, outline: [DARK, 1.8] });
};

/**
 * The vertical centre is also taken from the width, so the sign is centred only in a square
 * picture.
 */
const signAlone = (sign: string) => (brush: Brush): void => {
  const { width } = brush;
  brush.glow(width / 2, width / 2, width * 0.46, "#e8b04a", 0.22);
  brush.symbol(sign, "gold", width / 2, width / 2, width * 0.76, { outline: ["#3a220a", 1.2], shadow: 2 });
};

/** The zodiac's wheel. It fades out at its foot: there stands a bar with a number. */
function starChart(brush: Brush, x: number, y: number): void {
  const { width, height } = brush;
  // The chart is drawn on a brush of its own, because the fade below erases whatever lies outside
  // it and would wipe the picture already painted. Equal size lets both use the same coordinates.
  const chart = new Brush(width, height);
  const { context } = chart;
  context.strokeStyle = "rgba(60, 40, 16, 0.5)";
  context.lineWidth = 1.5;
  for (const radius of [160, 190, 200]) {
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    context.stroke();
  }
  for (const [i, name] of Object.keys(SIGNS).entries()) {
    // Half a step of offset puts the dividing lines between the signs. The first sign stands at
    // the top, at -90 degrees, between lines at -105 and -75.
    const angle = ((i + 0.5) / 12) * Math.PI * 2;
    context.beginPath();
    context.moveTo(x + Math.cos(angle) * 160, y + Math.sin(angle) * 160);
    context.lineTo(x + Math.cos(angle) * 200, y + Math.sin(angle) * 200);
    context.stroke();
    const sign = (i / 12) * Math.PI * 2 - Math.PI / 2;
    chart.symbol(name, "ink", x + Math.cos(sign) * 175, y + Math.sin(sign) * 175, 24, { opacity: 0.7 });
  }
  // A gradient keeps its end colours beyond its ends. For y = 270 the chart is whole down to 340
  // and gone from 390.
  const fade = context.createLinearGradient(0, y + 70, 0, y + 120);
  fade.addColorStop(0, "black");
  fade.addColorStop(1, "transparent");
  // From here a fill keeps existing paint only where the fill is opaque, so this must follow all
  // drawing on the chart.
  context.globalCompositeOperation = "destination-in";
  context.fillStyle = fade;
  context.fillRect(0, 0, width, height);
  brush.lay(chart.canvas);
}

/** Cloth with a shine in its middle. It is larger than its frame, so its edge fades out. */
function meetingCard(brush: Brush, material: MaterialName, shine: string): void {
  const { context, width, height } = brush;
  brush.piece(material, box(0, 0, width, height, 4));
  const shade = context.createRadialGradient(width / 2, height * 0.42, width * 0.1, width / 2, height / 2, width * 0.8);
  shade.addColorStop(0, shine);
  shade.addColorStop(1, "rgba(0, 0, 0, 0.7)");
  context.fillStyle = shade;
  context.fillRect(0, 0, width, height);
  // From here fills erase by their opacity, so the cloth and its shade must already be in place.
  context.globalCompositeOperation = "destination-out";
  for (const [fromX, fromY, toX, toY] of [[0, 0, width * 0.06, 0], [width, 0, width * 0.94, 0], [0, 0, 0, height * 0.08], [0, height, 0, height * 0.92]]) {
    const fade = context.createLinearGradient(fromX, fromY, toX, toY);
    // Solid up to 0.2, so the outermost strip vanishes entirely before the fade begins. From the
    // left, the first 1.2% of the width is gone and full strength returns at 6%.
    fade.addColorStop(0.2, "black");
    fade.addColorStop(1, "transparent");
    context.fillStyle = fade;
    context.fillRect(0, 0, width, height);
  }
}

/** Thorns along the edge of a frame. */
function thorns(brush: Brush, inset: number, size: number, material: MaterialName = "iron"): void {
  const { width, height } = brush;
  const spikes: Shape[] = [];
  // Places thorns along one side. They point to the left of the direction of travel, so the four
  // calls below must go clockwise to make them point outwards. Going right along the top, the
  // direction (1, 0) gives a thorn pointing up.
  const along = (fromX: number, fromY: number, toX: number, toY: number): void => {
    const length = Math.hypot(toX - fromX, toY - fromY);
    const count = Math.round(length / (size * 2.1));
    const [dx, dy] = [(toX - fromX) / length, (toY - fromY) / length];
    for (let i = 0; i < count; i += 1) {
      // Each thorn takes the middle of an equal share of the side, which leaves half a share free
      // at both corners.
      const place = ((i + 0.5) / count) * length;
      const [x, y] = [fromX + dx * place, fromY + dy * place];
      // Length alternates every two thorns and lean every three, so the pattern repeats only after
      // six.
      const reach = size * (i % 2 ? 1 : 0.62);
      const lean = (i % 3) - 1;
      spikes.push(polygon(x - dx * size * 0.34, y - dy * size * 0.34, x + dy * reach + dx * lean * size * 0.3, y - dx * reach + dy * lean * size * 0.3, x + dx * size * 0.34, y + dy * size * 0.34));
    }
  };
  along(inset, inset, width - inset, inset);
  along(width - inset, inset, width - inset, height - inset);
  along(width - inset, height - inset, inset, height - inset);
  along(inset, height - inset, inset, inset);
  // The line is centred on the thorns' base line and hides their roots. It covers 0.31 of size
  // outwards, so even the short thorns, at 0.62, stick out by as much again.
  const frame: Shape = (context) => {
    context.lineWidth = size * 0.62;
    context.strokeStyle = "white";
    context.lineJoin = "round";
    context.strokeRect(inset, inset, width - inset * 2, height - inset * 2);
  };
  brush.piece(material, all(frame, ...spikes), { outline: [DARK, 1.6], shadow: 4 });
}

/**
 * Paints eight flames clockwise from the top, each dimmer than the one before, like a frozen step
 * of a turning loader. The ring's radius of 52 plus half a flame tile, 20, just fits a picture 145
 * across.
 */
const candleRing = (brush: Brush): void => {
  for (let i = 0; i < 8; i += 1) {
    const angle = (i / 8) * Math.PI * 2 - Math.PI / 2;
    const [x, y] = [72.5 + Math.cos(angle) * 52, 72.5 + Math.sin(angle) * 52];
    const bright = 1 - i / 9;
    // Glow and flame are first joined on a tile, so that one opacity dims them as a whole.
    const part = new Brush(40, 40);
    part.glow(20, 20, 20, "#ffb347", 0.8);
    flame(part, 20, 21, 11);
    // The power makes the tail fall off faster: the first flame has 1, while the last has 2/9
    // before it and about 0.09 after.
    brush.context.globalAlpha = bright ** 1.6;
    brush.context.drawImage(part.canvas, x - 20, y - 20, 40, 40);
    brush.context.globalAlpha = 1;
  }
};

export const cards: Drawings = {
  "commercializeIV/zb_card_2.png": cardBack("cloth", "iron"),
  "commercializeIV/zb_card_1.png": cardBack("goldCloth", "gold"),
  "commercializeIV/zb_card_2_1.png": cardFace("iron"),
  "commercializeIV/zb_card_1_1.png": cardFace("gold"),
  "commercializeIV/zb_card_2_2.png": demonCard(false),
  "commercializeIV/zb_card_3_1.png": demonCard(true),
  "commercializeIV/demon_role.png": (brush) => demon(brush, 88, 264, 252),
  "commercializeiii/zb_emo.png": (brush) => {
    brush.glow(100, 100, 98, "#8a4cff", 0.7);
    brush.symbol("imp-laugh", "violet", 100, 100, 148, { outline: ["#c9a0ff", 2] });
  },
  "commercializeIV/demon_floor.png": (brush) => {
    const { context, width, height } = brush;
    brush.piece("night", box(44, 44, width - 88, height - 88, 20), { outline: [DARK, 3] });
    context.save();
    context.beginPath();
    // Repeats the outline of the box above, so the smoke stays on the floor. The clip is lifted
    // before the thorns, which reach outside that box.
    context.roundRect(44, 44, width - 88, height - 88, 20);
    context.clip();
    for (let i = 0; i < 46; i += 1) {
      // A power above 1 pulls the fraction towards 0, which gathers the smoke near the bottom. A
      // fraction of 0.5 becomes 0.33, so that puff sits two thirds of the way down.
      const [x, y] = [((i * 0.618) % 1) * width, height - ((i * 0.7549) % 1) ** 1.6 * height];
      brush.glow(x, y, 70 + (i % 5) * 26, i % 3 ? "#4a1f9a" : "#8a3fd0", 0.2, 0.6);
    }
    context.restore();
    thorns(brush, 42, 26);
    const middle = width / 2;
    brush.piece("iron", polygon(middle - 232, 515, middle - 208, 492, middle + 208, 492, middle + 232, 515, middle + 208, 537, middle - 208, 537), OUTLINE);
    brush.piece("darkIron", polygon(middle - 218, 515, middle - 200, 498, middle + 200, 498, middle + 218, 515, middle + 200, 531, middle - 200, 531));
  },
  ...Object.fromEntries(Object.entries(SIGNS).flatMap(([sign, name]) => [
    [`commercializeIV/divine_home_${sign}.png`, signCard(sign, name)],
    [`commercializeIV/oil_${sign}.png`, signAlone(sign)],
  ])),
  "commercializeIV/oil_floor.png": (brush) => {
    const { context, width, height } = brush;
    brush.piece("iron", box(4, 4, width - 8, height - 8, 12), OUTLINE);
    brush.piece("paper", box(18, 18, width - 36, height - 36, 4), { outline: [DARK, 1.2] });
    for (const x of [12, width - 12]) for (const y of [12, height - 12]) rivet(brush, x, y, 5, "gold");
    context.fillStyle = "rgba(60, 36, 12, 0.25)";
    // Written as centre minus half size: a 300 by 430 panel around (244, 236).
    context.fillRect(244 - 150, 236 - 215, 300, 430);
    starChart(brush, 679, 270);
    brush.text("集齐碎片，迎来新的房客", "ink", { x: 679, y: 492, size: 26, width: 420, opacity: 0.85 });
  },
  "commercializeIV/oil_frame.png": (brush) => {
    brush.piece("gold", frameShape(brush, 18, 6), { outline: [DARK, 1.6], shadow: 4 });
    brush.piece("goldCloth", (context) => {
      context.lineWidth = 4;
      context.strokeStyle = "white";
      context.strokeRect(11, 11, 294, 436);
    });
    for (const x of [14, 302]) for (const y of [14, 444]) brush.piece("paleGold", star(x, y, 13, 8), thin);
  },
  "commercializeIV/oil_piece.png": (brush) => {
    brush.glow(64, 64, 62, "#9fb4ff", 0.6);
    brush.piece("moon", polygon(24, 36, 66, 10, 108, 50, 88, 112, 40, 100), { outline: [DARK, 2], shadow: 3 });
    brush.piece("night", polygon(34, 41, 66, 20, 98, 53, 82, 101, 46, 92));
    brush.piece("paleGold", star(65, 61, 24), { outline: [DARK, 1] });
  },
  "commercializeIV/divine_home_rules.png": (brush) => {
    ring(brush, 36.5, 34, 33, "iron", "night");
    brush.thing("perspective-dice-six-faces-random", "bone", "ink", 36.5, 30, 42, thin);
    brush.text("概率", "paleGold", { y: 60, size: 20, outline: [DARK, 2] });
  },
  "commercializeIV/divine_home_activity_description.png": (brush) => {
    brush.piece("paper", box(18, 18, 74, 134, 2), OUTLINE);
    for (const y of [16, 154]) {
      brush.piece("wood", box(8, y - 7, 94, 14, 6), OUTLINE);
      for (const x of [8, 102]) rivet(brush, x, y, 5, "gold");
    }
    // Spreading the string gives one entry per character, which stacks the label downwards at y =
    // 42, 71, 100 and 129.
    [..."玩法说明"].forEach((letter, i) => brush.text(letter, "ink", { x: 55, y: 42 + i * 29, size: 27 }));
  },

  "commercializeIV/sign_in_floor_1.png": banner("violet", "gold"),
  "commercializeIV/sign_in_floor_2.png": banner("goldCloth", "paleGold"),
  "commercializeIV/sign_in_floor_5.png": banner("ash", "iron"),
  "commercializeIV/sign_in_floor_3.png": (brush) => {
    banner("redWax", "gold", 136)(brush);
    // Smoke that moves behind the cloth shows through.
    const { context } = brush;
    // In this mode only the fill's opacity counts, not its colour, so 0.4 leaves 60% of the
    // banner's opacity.
    context.globalCompositeOperation = "destination-out";
    context.fillStyle = "rgba(0, 0, 0, 0.4)";
    // The inset of 9 is larger than the cloth's 6, so the trim and a thin edge of cloth stay
    // solid. The shape starts at y = 25, below the rod.
    bannerShape(brush, 9, 136)(context);
    context.globalCompositeOperation = "source-over";
  },
  "game/skill4_bg_mask.png": (brush) => {
    brush.context.fillStyle = "#ffffff";
    // Uses the same width as the 136 wide banner and no inset, so the mask covers that banner's
    // full outline without its rod.
    bannerShape(brush, 0, 136)(brush.context);
  },
  "commercializeIV/sign_in_floor_glow.png": bannerGlow("#ffc458"),
  "commercializeIV/sign_in_floor_icon_1.png": (brush) => {
    // The outer two come first and sit 4.6 lower, so the middle one lies on top of a small fan.
    for (const [x, turn] of [[84, -26], [126, 20], [105, -4]] as const) pass(brush, x, 62 + Math.abs(x - 105) * 0.22, 88, turn);
  },
  "commercializeIV/sign_in_floor_icon_2.png": (brush) => {
    brush.glow(105, 66, 100, "#8a5cff", 0.6, 0.6);
    // Ordered from small and outer to large and central, so that each later crystal overlaps those
    // behind it.
    for (const [x, y, size] of [[64, 86, 42], [146, 86, 42], [82, 66, 58], [128, 66, 58], [105, 56, 88]] as const) {
      brush.thing("crystal-growth", "crystal", "violet", x, y, size, { outline: ["#160a38", 1.6], shadow: 2 });
    }
  },
  "commercializeIV/sign_in_mask.png": (brush) => {
    const { context } = brush;
    context.fillStyle = "rgba(5, 3, 10, 0.55)";
    bannerShape(brush)(context);
    brush.piece("gold", stroke(13, 62, 196, 82, 220, 122, 168), OUTLINE);
  },
  "commercializeIV/sign_in_number_1.png": numbers("moon"),
  "commercializeIV/sign_in_number_2.png": numbers("gold"),
  "commercializeIV/sign_in_number_3.png": numbers("ash"),
  "commercializeIV/obtain_floor_2.png": (brush) => {
    brush.piece("gold", polygon(6, 6, 79, 6, 79, 206, 6, 206), { outline: [DARK, 1.2], shadow: 3 });
    brush.piece("cloth", box(10, 10, 65, 192, 1));
    // Nine points start at x = 7 and end at 78, just inside the gold edge, and hang 20 below it.
    for (let i = 0; i < 9; i += 1) brush.piece("gold", polygon(7 + i * 8, 205, 14 + i * 8, 205, 10.5 + i * 8, 226), { outline: [DARK, 0.8] });
    brush.piece("iron", box(1, 2, 83, 10, 5), thin);
  },

  "commercializeIV/shop_panacea.png": (brush) => {
    const oval = (y: number, wide: number, high: number): Shape => (context) => {
      context.beginPath();
      context.ellipse(110, y, wide, high, 0, 0, Math.PI * 2);
      context.fill();
    };
    brush.glow(110, 262, 104, "#ff7a2e", 0.75, 0.35);
    // The legs come before the pot so that its body covers their upper ends.
    brush.piece("darkIron", all(stroke(15, 62, 214, 46, 272), stroke(15, 158, 214, 174, 272)), OUTLINE);
    brush.piece("iron", (context) => {
      context.beginPath();
      context.moveTo(34, 44);
      context.bezierCurveTo(-12, 140, 14, 246, 110, 246);
      context.bezierCurveTo(206, 246, 232, 140, 186, 44);
      context.fill();
    }, { outline: [DARK, 3], shadow: 5 });
    brush.piece("iron", oval(38, 86, 24), { outline: [DARK, 2.4] });
    brush.piece("poison", oval(39, 74, 16), { outline: [DARK, 1.6] });
    for (const [x, y, r] of [[66, 38, 5], [92, 46, 7], [128, 33, 6], [152, 42, 4]] as const) {
      brush.piece("poison", disc(x, y, r), { outline: ["#d8ffc0", 0.8] });
    }
    for (const x of [22, 198]) brush.piece("gold", disc(x, 108, 15, 9), { outline: [DARK, 1.6], shadow: 2 });
    brush.symbol("skull-crossed-bones", "bone", 110, 150, 96, { outline: [DARK, 2] });
  },
  "game/shop_panacea_ladle.png": (brush) => {
    brush.piece("wood", stroke(7, 9, 8, 86, 60), { outline: [DARK, 1.4] });
    brush.piece("gold", disc(9, 8, 6, 2.5), { outline: [DARK, 1] });
    brush.glow(88, 62, 15, "#b8ff9a", 0.9, 0.4);
  },
  "commercializeIV/shop_box.png": (brush) => {
    brush.glow(140, 120, 136, "#ffb347", 0.45, 0.8);
    chest(brush, "leather", "gold");
  },
  "commercializeIV/shop_artifact.png": (brush) => {
    brush.glow(120, 116, 116, "#8a5cff", 0.5);
    // The same oval serves twice: grown by 13 it is the gold frame, and ungrown it is the dark
    // glass laid over it.
    const oval = (grow: number): Shape => (context) => {
      context.beginPath();
      context.ellipse(120, 112, 70 + grow, 92 + grow, 0, 0, Math.PI * 2);
      context.fill();
    };
    brush.piece("iron", all(polygon(112, 196, 128, 196, 134, 240, 106, 240), polygon(64, 258, 82, 236, 158, 236, 176, 258)), OUTLINE);
    brush.piece("gold", oval(13), { outline: [DARK, 2.4], shadow: 4 });
    brush.piece("night", oval(0), { outline: [DARK, 2] });
    brush.piece("violet", stroke(11, 84, 82, 118, 46), { opacity: 0.6 });
    brush.piece("violet", stroke(6, 94, 110, 146, 50), { opacity: 0.5 });
    // Each gem is centred within the 13 wide band of gold, for example 79 from the middle at the
    // sides, where the band runs from 70 to 83.
    for (const [x, y] of [[120, 10], [120, 214], [41, 112], [199, 112]] as const) {
      brush.piece("crystal", polygon(x, y - 12, x + 9, y, x, y + 12, x - 9, y), { outline: [DARK, 1.6] });
    }
    for (const side of [-1, 1]) {
      brush.glow(120 + side * 18, 120, 20, "#ff4a32", 0.9);
      brush.piece("fire", polygon(120 + side * 9, 122, 120 + side * 29, 112, 120 + side * 25, 125));
    }
  },

  "commercializeIV/vs_floor_4.png": (brush) => meetingCard(brush, "cloth", "rgba(150, 110, 220, 0.3)"),
  "commercializeIV/vs_floor_5.png": (brush) => thorns(brush, 24, 20),
  "commercializeIV/vs_floor_2.png": (brush) => meetingCard(brush, "night", "rgba(110, 140, 240, 0.3)"),
  "commercializeIV/vs_floor_1.png": (brush) => {
    brush.piece("iron", frameShape(brush, 5, 4), OUTLINE);
    for (const x of [5, 153]) for (const y of [5, 156]) rivet(brush, x, y, 3.4, "moon");
  },
  "commercializeIV/vs_loading.png": candleRing,
  "commercializeIV/vs_floor_3.png": candleRing,
};
