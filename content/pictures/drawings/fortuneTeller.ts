/*
 * Maps picture paths to drawings of fortune cards, zodiac signs and a demon. The card functions
 * are factories: they take a material, a sign or a mood and return a function that paints with a
 * Brush. Cards start with cardBody, and several add stars, which keeps a given area free for the
 * main symbol. PORTRAIT and EYES are shared by the mirror and the separate picture of glowing
 * eyes, so that the two line up when laid over each other. The pictures for the signs are
 * generated from SIGNS, two for each entry.
 */
import { Brush } from "../kit/Brush.ts";
import { catchers, silhouette } from "../kit/catchers.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { frameShape } from "../kit/frameShape.ts";
import type { MaterialName } from "../kit/materials.ts";
import { all, box, DARK, disc, fadingLine, OUTLINE, polygon, ring, rivet } from "../kit/parts.ts";
import { star } from "../kit/star.ts";
import { thorns } from "../kit/thorns.ts";

/** Pictures of the fortune teller: cards, the demon and the zodiac. */

const thin = { outline: [DARK, 1.2] } as const;

/** Draws stars at fixed pseudorandom positions. `clear` names areas without stars. */
function stars(brush: Brush, count: number, colour: string, clear: (x: number, y: number) => boolean = () => false): void {
  const { context, width, height } = brush;
  for (let i = 0; i < count; i += 1) {
    // Multiples of two fixed steps modulo 1 spread the points without chance, so the picture comes
    // out the same on each run. Positions keep 12 from the border: at width 206, star 1 has x =
    // 0.618034 * 182 + 12 = 124.5.
    const [x, y] = [((i * 0.618034) % 1) * (width - 24) + 12, ((i * 0.754878 + 0.3) % 1) * (height - 24) + 12];
    // A star in a clear area is dropped, not moved, so fewer than count may appear.
    if (clear(x, y)) continue;
    context.fillStyle = colour;
    // Ten steps of opacity from 0.35 to about 0.91; the radius below has four, from 0.7 to 2.05.
    context.globalAlpha = 0.35 + ((i * 7) % 10) / 16;
    context.beginPath();
    context.arc(x, y, 0.7 + (i % 4) * 0.45, 0, Math.PI * 2);
    context.fill();
  }
  context.globalAlpha = 1;
}

function cardBody(brush: Brush, frame: MaterialName, ground: MaterialName): void {
  const { width, height } = brush;
  brush.fill(frame, box(5, 5, width - 10, height - 10, 13), { outline: [DARK, 1.5], shadow: 3 });
  brush.fill(ground, box(14, 14, width - 28, height - 28, 7), { outline: [DARK, 1.2] });
  // The rivets sit on the rim between 5 and 14. A gold frame gets paler ones so that they stand
  // out.
  for (const x of [10, width - 10]) for (const y of [10, height - 10]) rivet(brush, x, y, 2.4, frame === "gold" ? "paleGold" : "gold");
}

const cardBack =
  (ground: MaterialName, metal: MaterialName) =>
  (brush: Brush): void => {
    cardBody(brush, metal, ground);
    // Keeps stars out of the ring, whose outer radius is also 66. The fixed centre (103, 192)
    // suits a card of 206 by 384.
    stars(brush, 60, "#ffe9b0", (x, y) => Math.hypot(x - 103, y - 192) < 66);
    brush.glow(103, 192, 92, ground === "cloth" ? "#8a5cff" : "#ffc458", 0.5);
    brush.fill("gold", all(disc(103, 192, 66, 62), disc(103, 192, 56, 54.5)), thin);
    for (let i = 0; i < 16; i += 1) {
      const angle = (i / 16) * Math.PI * 2;
      // Rays are long and short by turns. They start at 68, 2 pixels outside the ring, where their
      // base is about 9.5 wide.
      const reach = i % 2 ? 78 : 88;
      brush.fill(
        "gold",
        polygon(
          103 + Math.cos(angle - 0.07) * 68,
          192 + Math.sin(angle - 0.07) * 68,
          103 + Math.cos(angle) * reach,
          192 + Math.sin(angle) * reach,
          103 + Math.cos(angle + 0.07) * 68,
          192 + Math.sin(angle + 0.07) * 68,
        ),
      );
    }
    brush.filledSymbol("sunken-eye", "paleGold", ground === "cloth" ? "violet" : "redWax", 103, 192, 92, thin);
    for (const y of [58, 326]) brush.symbol("moon", "gold", 103, y, 34, { ...thin, turn: y > 200 ? 180 : 0 });
  };

const cardFace =
  (metal: MaterialName) =>
  (brush: Brush): void => {
    const { context } = brush;
    cardBody(brush, metal, "paper");
    fadingLine(brush, 103, 58, 150, 1.5, "#5a4426");
    brush.fill(metal, disc(97, 146, 68, 64), { outline: [DARK, 0.8] });
    context.fillStyle = "rgba(60, 36, 12, 0.2)";
    context.beginPath();
    // Radius 64 is the inner edge of the ring above, so the shade fills it without covering the
    // metal.
    context.arc(97, 146, 64, 0, Math.PI * 2);
    context.fill();
    fadingLine(brush, 103, 250, 150, 1.5, "#5a4426");
    fadingLine(brush, 103, 292, 150, 1.5, "#5a4426");
    brush.symbol("all-seeing-eye", "ink", 103, 330, 48, { opacity: 0.7 });
  };

/** Position and scale of the demon's portrait in the mirror. */
const PORTRAIT = { x: 190, y: 14, scale: 1.16 };
/** Positions of the eyes in the portrait. */
const EYES = [[146, 195], [182, 191]] as const;
/** Position of the picture of the burning eyes in the mirror. */
const EYES_POSITION = { x: 291.85, y: 145.5 };

/** The shadow of a hunter in violet smoke. */
function demonInTheMirror(brush: Brush): void {
  const portrait = catchers.gambler;
  const place = [PORTRAIT.x, PORTRAIT.y, portrait.width * PORTRAIT.scale, portrait.height * PORTRAIT.scale] as const;
  const [shadow, context] = brush.layer();
  context.drawImage(portrait, ...place);
  // source-atop paints just where the portrait has pixels, so the violet tints the figure and
  // leaves the rest empty.
  context.globalCompositeOperation = "source-atop";
  context.fillStyle = "rgba(30, 12, 78, 0.42)";
  context.fillRect(0, 0, brush.width, brush.height);
  // Cuts the layer down to the silhouette, which needs the same place and size as the portrait to
  // line up.
  context.globalCompositeOperation = "destination-in";
  context.drawImage(silhouette(portrait), ...place);
  brush.glow(380, 250, 330, "#a04cff", 0.85, 0.9);
  // The figure gets a brush of its own, because the erasing below would otherwise also remove the
  // glow and the background on the first one.
  const figure = new Brush(brush.width, brush.height);
  figure.drawLayer(shadow, { outline: ["#b98aff", 1.8] });
  // Smoke covers the cut edge of the portrait.
  figure.context.globalCompositeOperation = "destination-out";
  const [left, right, foot] = [place[0] - 2, place[0] + place[2] + 2, 500];
  // Each gradient erases fully at its edge and not at all 90 or 110 pixels further in. Canvas
  // gradients keep their end colours beyond the ends, so the whole picture can be filled. At the
  // left edge, 188, the figure is gone; at 233 it is half there, from 278 whole.
  for (const [x, y, toX, toY] of [[left, 0, left + 90, 0], [right, 0, right - 90, 0], [0, foot, 0, foot - 110]]) {
    const fading = figure.context.createLinearGradient(x, y, toX, toY);
    fading.addColorStop(0, "#000000");
    fading.addColorStop(1, "#00000000");
    figure.context.fillStyle = fading;
    figure.context.fillRect(0, 0, brush.width, brush.height);
  }
  brush.drawLayer(figure.canvas);
}

/** The burning eyes, which are shown over the mirror. */
function demonsEyes(brush: Brush): void {
  for (const [x, y] of EYES) {
    // Goes from portrait pixels to the mirror, then to this picture's own corner. The first eye
    // lands on 190 + 146 * 1.16 - 291.85 = 67.51 and 14 + 195 * 1.16 - 145.5 = 94.7.
    const place = [PORTRAIT.x + x * PORTRAIT.scale - EYES_POSITION.x, PORTRAIT.y + y * PORTRAIT.scale - EYES_POSITION.y] as const;
    brush.glow(...place, 34, "#ff3a1a", 0.7);
    brush.glow(...place, 11, "#ffd070", 0.95, 0.7);
  }
}

/** The card of the demon, who leans out of it. Laughing, it is larger and its eyes burn. */
const demonCard =
  (laughing: boolean) =>
  (brush: Brush): void => {
    cardBody(brush, "iron", "darkRed");
    const { context } = brush;
    const portrait = catchers.gambler;
    const scale = laughing ? 1.12 : 0.98;
    // Column 163 of the portrait, between the eyes, stays at x = 103 and its foot at 372, whatever
    // the scale. The foot is 2 below the clipped area, which hides the cut edge.
    const [x, y] = [103 - 163 * scale, 372 - portrait.height * scale];
    context.save();
    context.beginPath();
    context.roundRect(14, 14, 178, 356, 7);
    context.clip();
    brush.glow(103, 170, 210, laughing ? "#ff6a2a" : "#7a3cff", 0.8, 1.2);
    context.drawImage(portrait, x, y, portrait.width * scale, portrait.height * scale);
    brush.glow(103, 390, 200, "#14020a", 0.9, 0.6);
    if (laughing) for (const eye of EYES) brush.glow(x + eye[0] * scale, y + eye[1] * scale, 34, "#ff3a1a", 0.9);
    context.restore();
    // Drawn after restore, so the clip no longer applies. The clear area is an ellipse with half
    // axes of about 121 and 170: at x = 12, stars appear above 117 or below 343.
    stars(brush, 40, "#ff8a5a", (starX, starY) => Math.hypot((starX - 103) * 1.4, starY - 230) < 170);
  };

/**
 * The key names the symbol and is part of the picture's path; the value is printed on the card.
 * The order sets the places on the wheel, which divides the circle by a fixed 12.
 */
const SIGNS: Record<string, string> = {
  aquarius: "水瓶座",
  pisces: "双鱼座",
  aries: "白羊座",
  taurus: "金牛座",
  gemini: "双子座",
  cancer: "巨蟹座",
  leo: "狮子座",
  virgo: "处女座",
  libra: "天秤座",
  scorpio: "天蝎座",
  sagittarius: "射手座",
  capricorn: "摩羯座",
};

const signCard =
  (sign: string, name: string) =>
  (brush: Brush): void => {
    const { width, height } = brush;
    cardBody(brush, "gold", "night");
    stars(brush, 90, "#dfe4ff", (x, y) => Math.hypot(x - width / 2, y - 146) < 84);
    brush.glow(width / 2, 146, 128, "#5a78ff", 0.45);
    brush.fill("gold", all(disc(width / 2, 146, 92, 89), disc(width / 2, 146, 82, 81)), { outline: [DARK, 0.8] });
    for (let i = 0; i < 12; i += 1) {
      const angle = (i / 12) * Math.PI * 2;
      // These stars sit on the outer ring, radii 89 to 92, one every 30 degrees.
      brush.fill("paleGold", star(width / 2 + Math.cos(angle) * 91, 146 + Math.sin(angle) * 91, 6, 4), { outline: [DARK, 0.6] });
    }
    brush.symbol(sign, "paleGold", width / 2, 146, 124, { outline: [DARK, 1.6], shadow: 3 });
    brush.text(name, "paleGold", { title: true, y: height - 48, size: 38, width: width - 60, outline: [DARK, 1.8] });
  };

const signAlone =
  (sign: string) =>
  (brush: Brush): void => {
    const { width } = brush;
    brush.glow(width / 2, width / 2, width * 0.46, "#e8b04a", 0.22);
    brush.symbol(sign, "gold", width / 2, width / 2, width * 0.76, { outline: ["#3a220a", 1.2], shadow: 2 });
  };

/** The wheel of the zodiac. It fades out at its foot, where the layout shows a number. */
function starChart(brush: Brush, x: number, y: number): void {
  const { width, height } = brush;
  // The wheel is drawn apart, because the fade at the end removes pixels and would take the
  // background with them.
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
    // Spokes are half a step off the signs: they begin at 15 degrees, while the signs begin at the
    // top and go clockwise in steps of 30. Radius 175 puts a sign midway between the circles 160
    // and 190.
    const angle = ((i + 0.5) / 12) * Math.PI * 2;
    context.beginPath();
    context.moveTo(x + Math.cos(angle) * 160, y + Math.sin(angle) * 160);
    context.lineTo(x + Math.cos(angle) * 200, y + Math.sin(angle) * 200);
    context.stroke();
    const sign = (i / 12) * Math.PI * 2 - Math.PI / 2;
    chart.symbol(name, "ink", x + Math.cos(sign) * 175, y + Math.sin(sign) * 175, 24, { opacity: 0.7 });
  }
  // Full above y + 70 and gone below y + 120. With y = 270 the wheel vanishes between 340 and 390,
  // although its largest circle would reach 470.
  const fade = context.createLinearGradient(0, y + 70, 0, y + 120);
  fade.addColorStop(0, "black");
  fade.addColorStop(1, "transparent");
  context.globalCompositeOperation = "destination-in";
  context.fillStyle = fade;
  context.fillRect(0, 0, width, height);
  brush.drawLayer(chart.canvas);
}

export const fortuneTeller: Drawings = {
  "commercializeIV/zb_card_2.png": cardBack("cloth", "iron"),
  "commercializeIV/zb_card_1.png": cardBack("goldCloth", "gold"),
  "commercializeIV/zb_card_2_1.png": cardFace("iron"),
  "commercializeIV/zb_card_1_1.png": cardFace("gold"),
  "commercializeIV/zb_card_2_2.png": demonCard(false),
  "commercializeIV/zb_card_3_1.png": demonCard(true),
  "commercializeIV/demon_role.png": demonsEyes,
  "commercializeiii/zb_emo.png": (brush) => {
    brush.glow(100, 100, 98, "#8a4cff", 0.7);
    brush.symbol("imp-laugh", "violet", 100, 100, 148, { outline: ["#c9a0ff", 2] });
  },
  "commercializeIV/demon_floor.png": (brush) => {
    const { context, width, height } = brush;
    brush.fill("night", box(44, 44, width - 88, height - 88, 20), { outline: [DARK, 3] });
    context.save();
    context.beginPath();
    context.roundRect(44, 44, width - 88, height - 88, 20);
    context.clip();
    for (let i = 0; i < 46; i += 1) {
      // The power 1.6 gathers the smoke near the foot: a share of 0.5 becomes 0.33 of the height.
      const [x, y] = [((i * 0.618) % 1) * width, height - ((i * 0.7549) % 1) ** 1.6 * height];
      brush.glow(x, y, 70 + (i % 5) * 26, i % 3 ? "#4a1f9a" : "#8a3fd0", 0.2, 0.6);
    }
    demonInTheMirror(brush);
    // Ends the clip before the thorns, which would otherwise be cut off at the panel's edge.
    context.restore();
    thorns(brush, 42, 26);
    const middle = width / 2;
    brush.fill(
      "iron",
      polygon(middle - 232, 515, middle - 208, 492, middle + 208, 492, middle + 232, 515, middle + 208, 537, middle - 208, 537),
      OUTLINE,
    );
    brush.fill(
      "darkIron",
      polygon(middle - 218, 515, middle - 200, 498, middle + 200, 498, middle + 218, 515, middle + 200, 531, middle - 200, 531),
    );
  },
  ...Object.fromEntries(
    Object.entries(SIGNS).flatMap(([sign, name]) => [
      [`commercializeIV/divine_home_${sign}.png`, signCard(sign, name)],
      [`commercializeIV/oil_${sign}.png`, signAlone(sign)],
    ]),
  ),
  "commercializeIV/oil_floor.png": (brush) => {
    const { context, width, height } = brush;
    // The portrait overlaps the upper edge of the frame.
    const top = 34;
    brush.fill("iron", box(4, top, width - 8, height - top - 4, 12), OUTLINE);
    brush.fill("paper", box(18, top + 14, width - 36, height - top - 32, 4), { outline: [DARK, 1.2] });
    for (const x of [12, width - 12]) for (const y of [top + 8, height - 12]) rivet(brush, x, y, 5, "gold");
    context.fillStyle = "rgba(60, 36, 12, 0.25)";
    context.fillRect(244 - 150, 236 - 215, 300, 430);
    starChart(brush, 679, 270);
    brush.text("集齐碎片，迎来新的房客", "ink", { x: 679, y: 492, size: 26, width: 420, opacity: 0.85 });
  },
  "commercializeIV/oil_frame.png": (brush) => {
    brush.fill("gold", frameShape(brush, 18, 6), { outline: [DARK, 1.6], shadow: 4 });
    brush.fill("goldCloth", (context) => {
      context.lineWidth = 4;
      context.strokeStyle = "white";
      // The line and the stars below share the centre (158, 229), so these numbers fit a picture
      // of 316 by 458.
      context.strokeRect(11, 11, 294, 436);
    });
    for (const x of [14, 302]) for (const y of [14, 444]) brush.fill("paleGold", star(x, y, 13, 8), thin);
  },
  "commercializeIV/oil_piece.png": (brush) => {
    brush.glow(64, 64, 62, "#9fb4ff", 0.6);
    brush.fill("moon", polygon(24, 36, 66, 10, 108, 50, 88, 112, 40, 100), { outline: [DARK, 2], shadow: 3 });
    brush.fill("night", polygon(34, 41, 66, 20, 98, 53, 82, 101, 46, 92));
    brush.fill("paleGold", star(65, 61, 24), { outline: [DARK, 1] });
  },
  "commercializeIV/divine_home_rules.png": (brush) => {
    ring(brush, 36.5, 34, 33, "iron", "night");
    brush.filledSymbol("perspective-dice-six-faces-random", "bone", "ink", 36.5, 30, 42, thin);
    brush.text("概率", "paleGold", { y: 60, size: 20, outline: [DARK, 2] });
  },
  "commercializeIV/divine_home_activity_description.png": (brush) => {
    brush.fill("paper", box(18, 18, 74, 134, 2), OUTLINE);
    // The rollers come after the sheet and cover its ends at 18 and 152.
    for (const y of [16, 154]) {
      brush.fill("wood", box(8, y - 7, 94, 14, 6), OUTLINE);
      for (const x of [8, 102]) rivet(brush, x, y, 5, "gold");
    }
    // Writes downwards by placing the letters singly, at y = 42, 71, 100 and 129.
    [..."玩法说明"].forEach((letter, i) => brush.text(letter, "ink", { x: 55, y: 42 + i * 29, size: 27 }));
  },
};
