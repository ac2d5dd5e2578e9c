/*
 * Paints flat interface parts such as plates, bars, rings, bubbles and tags, and lists them by
 * picture path. The helpers above the table take materials, colours or shapes and mostly return a
 * painter, so that pictures of one family differ only in their arguments. A painter receives the
 * brush of its picture and lays down layers from back to front: body first, then shade or light,
 * then frame and rivets. Some read the size of the brush, while others use fixed coordinates and
 * depend on a picture of a fitting size.
 */
import type { Brush, Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { flame } from "../kit/flame.ts";
import { frameShape } from "../kit/frameShape.ts";
import type { MaterialName } from "../kit/materials.ts";
import { all, box, DARK, disc, fadingLine, OUTLINE, polygon, ring, rivet, stroke, wax } from "../kit/parts.ts";
import { perPixel } from "../kit/perPixel.ts";
import { star } from "../kit/star.ts";

/** Backgrounds and frames of lists, rows and cells. */

const thin = { outline: [DARK, 1] } as const;

/** A milestone with a lantern of the given material, if any, and its light. */
const milestone =
  (lantern?: MaterialName, light?: string) =>
  (brush: Brush): void => {
    brush.fill("stone", all(box(28, 40, 44, 50, 4), disc(50, 42, 22)), OUTLINE);
    brush.fill("stone", box(18, 84, 64, 11, 3), OUTLINE);
    // The light comes after the stone and before the lantern, so it falls on the stone and stays
    // behind the lantern. Without arguments only the bare stone remains.
    if (light) brush.glow(50, 60, 40, light, 0.8);
    if (lantern) brush.filledSymbol("lantern", lantern, "darkIron", 50, 58, 44, thin);
  };

/**
 * Returns a painter for a plate that adapts to the size of its brush. Without `edge` there is no
 * inner line, and `opacity` applies to the plate alone, not to that line.
 */
const plain =
  (material: MaterialName, radius = 6, edge?: MaterialName, opacity = 1) =>
  (brush: Brush): void => {
    const { width, height } = brush;
    brush.fill(material, box(1.5, 1.5, width - 3, height - 3, radius), { ...thin, opacity });
    if (edge)
      brush.fill(edge, (context) => {
        context.lineWidth = 1.8;
        context.strokeStyle = "white";
        context.beginPath();
        // The line runs 2 pixels further in than the plate, so its corners are 2 tighter to stay
        // parallel: 8 becomes 6. The lower limit keeps a small radius from reaching zero or below;
        // a radius of 3 gives 1.
        context.roundRect(3.5, 3.5, width - 7, height - 7, Math.max(1, radius - 2));
        context.stroke();
      });
  };

/**
 * The empty track of a progress bar. The lighter band covers 30 to 90 percent of the height, which
 * leaves a broad dark strip above it that reads as a shadow.
 */
const groove = ({ context, width, height }: Brush): void => {
  context.fillStyle = "#07050c";
  context.beginPath();
  context.roundRect(0, 0, width, height, height / 2);
  context.fill();
  context.fillStyle = "#262131";
  context.beginPath();
  // The radius is more than half of this band, and roundRect scales it down to fit: at a height of
  // 20 the band is 12 tall, and the requested 10 becomes 6.
  context.roundRect(1, height * 0.3, width - 2, height * 0.6, height / 2);
  context.fill();
};
const filling = (brush: Brush): void => {
  // Bars up to 8 pixels tall use their whole height, since a margin would cost them too much of
  // it. A bar of 9 gets a margin of 1 and is 7 tall.
  const inset = brush.height > 8 ? 1 : 0;
  brush.fill("gold", box(inset, inset, brush.width - inset * 2, brush.height - inset * 2, brush.height / 2));
};

/** A round field on the left and a strip to its right. `gap`: share of the height that stays free above it. */
const rowWithField =
  (strip: MaterialName, field: MaterialName, x: number, y: number, radius: number, gap = 0.12) =>
  (brush: Brush): void => {
    const { width, height } = brush;
    // The margin is taken off above and below alike. With a gap of 0.12 a row of 100 has 12 free
    // at each side and a strip 76 tall.
    const inset = height * gap;
    // The strip begins at the centre of the field, not at its rim, and ends 3 pixels before the
    // right edge. The ring has to follow, because it hides the strip's left end.
    brush.fill(strip, box(x, inset, width - x - 3, height - inset * 2, 5), { outline: [DARK, 1.2], shadow: 2 });
    ring(brush, x, y, radius + 4, "iron", field);
  };

/** A dark strip that fades out to the right. `above`: opacity of its upper line, which rows of lists leave out. */
function fadingPlate(brush: Brush, left: number, top: number, height: number, above = 0.8): void {
  const { context, width } = brush;
  // One body and two lines, 1.5 tall, painted in this order so that the lines lie on the body. The
  // last value is the opacity at the left end.
  for (const [y, tall, colour, alpha] of [
    [top, height, "14,11,24", 0.88],
    [top, 1.5, "227,189,98", above],
    [top + height - 1.5, 1.5, "227,189,98", 0.8],
  ] as const) {
    // All three bands share the same span from `left` to the right edge, so they fade in step. The
    // body goes from 0.88 to 0.748 in the middle and then to 0.
    const shade = context.createLinearGradient(left, 0, width, 0);
    shade.addColorStop(0, `rgba(${colour},${alpha})`);
    shade.addColorStop(0.5, `rgba(${colour},${alpha * 0.85})`);
    shade.addColorStop(1, `rgba(${colour},0)`);
    context.fillStyle = shade;
    context.fillRect(left, y, width - left, tall);
  }
}

/**
 * The body starts at 3 and ends `foot` pixels above the lower edge. The tail has fixed coordinates
 * and must begin at or above that end, or a gap would part it from the body.
 */
const bubble =
  (material: MaterialName, tail: Shape, foot = 14) =>
  (brush: Brush): void =>
    brush.fill(material, all(box(3, 3, brush.width - 6, brush.height - foot - 3, 9), tail), OUTLINE);

/**
 * The ring follows the size of the brush, but the sign keeps its own coordinates. The signs in the
 * table are centred on 16, so they sit in the middle of a picture 32 pixels wide and high.
 */
const roundSign =
  (sign: Shape) =>
  (brush: Brush): void => {
    ring(brush, brush.width / 2, brush.height / 2, brush.width / 2 - 1, "iron", "night");
    brush.fill("paleGold", sign, thin);
  };

const upright =
  (light: number) =>
  (brush: Brush): void => {
    const { context, width, height } = brush;
    brush.fill("darkIron", box(6, 4, width - 12, height - 8, 8), { ...OUTLINE, opacity: 0.94 });
    context.fillStyle = `rgba(150, 130, 210, ${light})`;
    // A faint veil, whose strength is all that tells the two pictures apart. It stays 3 to 4
    // pixels inside the plate, so its square corners do not stick out of the rounded ones.
    context.fillRect(9, 8, width - 18, height - 16);
    // These heights are fixed and do not follow the brush, so a picture of another height needs
    // new values here.
    for (const y of [48, 360]) fadingLine(brush, width / 2, y, width - 26, 1.5, "#e3bd62");
    brush.fill("iron", frameShape(brush, 3));
  };

/**
 * Both states share shape and measures, so one can replace the other without a jump. Only
 * materials, the colour of the middle and the rivets change.
 */
const compartment =
  (full: boolean) =>
  (brush: Brush): void => {
    const { context } = brush;
    brush.fill(full ? "leather" : "wood", box(2, 2, 112, 112, 7), { outline: [DARK, 1.2] });
    // The inner circle lies 4 pixels higher than the outer one, which moves the brightest or least
    // dark spot slightly up. Past radius 66, in the corners, the last colour simply continues.
    const shade = context.createRadialGradient(58, 54, 10, 58, 58, 66);
    shade.addColorStop(0, full ? "rgba(255, 190, 110, 0.2)" : "rgba(0, 0, 0, 0.35)");
    shade.addColorStop(1, "rgba(0, 0, 0, 0.72)");
    context.fillStyle = shade;
    context.fillRect(9, 9, 98, 98);
    brush.fill(
      full ? "wood" : "darkIron",
      (context) => {
        context.lineWidth = 6;
        context.strokeStyle = "white";
        context.strokeRect(6, 6, 104, 104);
      },
      thin,
    );
    if (full) for (const x of [6, 110]) for (const y of [6, 110]) rivet(brush, x, y, 2.2, "gold");
  };

/** Pieces of a road side by side: one climbs, one falls. */
const road =
  (lit: boolean) =>
  (brush: Brush): void => {
    // Builds six stones over a width of 105, starting at `from`. `rising` is 1 for a climb and -1
    // for a fall, and turns both the slope and the tilt of the stones.
    const stones =
      (from: number, rising: number): Shape =>
      (context) => {
        for (let i = 0; i < 6; i += 1) {
          const share = (i + 0.5) / 6;
          // Canvas y grows downwards, hence the minus. On the climb the first stone has a share of
          // 1/12 and lies at about 154, the last at about 46; on the fall it is the other way
          // round, so both pieces meet at the top.
          const y = 100 - rising * (share - 0.5) * 130;
          context.beginPath();
          // Odd stones move 5 down and even ones 5 up, and the width cycles through three values,
          // so the row looks irregular yet is the same on every run.
          context.ellipse(from + share * 105, y + (i % 2 ? 5 : -5), 12 + (i % 3), 8, rising * -0.5, 0, Math.PI * 2);
          context.fill();
        }
      };
    // One glow near the middle of each piece, painted first so that the stones lie on top of it.
    if (lit) for (const x of [52, 158]) brush.glow(x, 100, 70, "#ffb347", 0.35);
    for (const [from, rising] of [
      [0, 1],
      [105, -1],
    ] as const)
      brush.fill(lit ? "gold" : "stone", stones(from, rising), { outline: [DARK, 1.4], shadow: 2 });
  };

const tag =
  (material: MaterialName, word: string) =>
  (brush: Brush): void => {
    // The straight part ends at 30 and the point at 38, so the word is centred near the straight
    // part and not on the whole tag.
    brush.fill(material, polygon(2, 3, 30, 3, 38, 15, 30, 27, 2, 27), { outline: [DARK, 1.2] });
    // Gold is bright and gets dark letters; another material, such as red, gets light ones.
    brush.text(word, material === "gold" ? "ink" : "freshPaper", { x: 17, size: 20 });
  };

/**
 * Calls such as plain(...) run once while the module loads and only build the painter. The
 * painting itself happens when an entry is called with a brush.
 */
export const plates: Drawings = {
  "commercializeiii/home_money_floor.png": (brush) =>
    brush.fill(
      "darkIron",
      (context) => {
        context.beginPath();
        // The radii run clockwise from the top left. 15 is half of the height of 30, so the right
        // end is a half circle while the left stays almost square.
        context.roundRect(0, 2, 62, 30, [3, 15, 15, 3]);
        context.fill();
      },
      { ...thin, opacity: 0.88 },
    ),
  "commercializeiii/home_icon_floor.png": ({ context, width, height }) => {
    context.fillStyle = "rgba(10, 8, 18, 0.84)";
    context.fillRect(0, 0, width, height);
    context.fillStyle = "rgba(212, 168, 84, 0.85)";
    context.fillRect(0, 0, width, 2);
  },
  "commercializeiii/home_level.png": (brush) => wax(brush, 13, 13, 11, "violetWax", { outline: ["#1c0a33", 1] }),
  "gameiii/angle_selection_head_floor_3.png": (brush) => {
    // The plate starts at the centre of the ring, which is painted afterwards and covers its blunt
    // left end.
    fadingPlate(brush, 47, 22, 48);
    ring(brush, 47, 46, 45, "iron", "night");
  },
  "commercializeIV/role_i_floor.png": (brush) => {
    plain("darkIron", 8)(brush);
    brush.fill("iron", frameShape(brush, 4), thin);
    for (const x of [9, 111]) for (const y of [9, 111]) rivet(brush, x, y, 2.8, "iron");
  },
  "gameiii/select_role_name_floor.png": plain("darkIron", 8, "gold", 0.92),
  "gameiii/select_role_name_floor_1.png": (brush) => {
    brush.fill("darkIron", box(1.5, 1.5, 37, 57, 3), { ...thin, opacity: 0.92 });
    brush.fill("paleGold", all(box(1, 0, 38, 3, 1), box(1, 57, 38, 3, 1)));
  },
  "gameiii/select_role_number.png": plain("darkIron", 4),
  "gameiii/select_role_shop_floor_2.png": (brush) => {
    fadingPlate(brush, 51, 2, 92, 0);
    ring(brush, 51, 46, 42, "iron", "night");
  },
  "commercializeIV/nickname_input.png": plain("darkIron", 5, "iron"),
  "commercializeIV/sell_floor.png": plain("darkIron", 10),
  "commercializeIV/sell_add.png": roundSign(all(stroke(3.4, 16, 9, 16, 23), stroke(3.4, 9, 16, 23, 16))),
  "commercializeIV/sell_hreduce.png": roundSign(stroke(3.4, 9, 16, 23, 16)),
  "commercializeIV/shop_tips.png": (brush) => {
    ring(brush, 24, 24, 23, "iron", "night");
    brush.text("?", "paleGold", { size: 34, outline: [DARK, 1.4] });
  },
  "commercializeIV/divine_illustrate_floor.png": plain("cloth", 3, "gold"),
  "commercializeIV/zb_hdjl_floor_2.png": plain("darkIron", 5, "gold"),
  "commercializeiii/daily_flower.png": (brush) => {
    brush.fill("darkIron", box(4, 4, 65, 66, 5), { opacity: 0.85 });
    brush.fill("gold", frameShape(brush, 4), thin);
  },
  "commercializeIV/role_i_skill_frame.png": (brush) => {
    brush.fill("darkIron", box(5, 5, 85, 85, 5), { opacity: 0.85 });
    brush.fill("iron", frameShape(brush, 6), OUTLINE);
    for (const x of [8, 87]) for (const y of [8, 87]) rivet(brush, x, y, 2.6, "gold");
  },
  "commercializeiii/role_name_floor.png": (brush) => {
    const { width, height } = brush;
    brush.fill(
      "darkIron",
      polygon(4, height / 2, 28, 5, width - 28, 5, width - 4, height / 2, width - 28, height - 7, 28, height - 7),
      OUTLINE,
    );
    for (const y of [11, height - 13]) fadingLine(brush, width / 2, y, width - 70, 1.5, "#e3bd62");
    // The plate reaches from 5 to 7 above the lower edge, so its middle lies 1 pixel above that of
    // the picture.
    for (const x of [17, width - 17]) rivet(brush, x, height / 2 - 1, 3, "gold");
  },
  "commercializeIV/role_i_jindu_1.png": groove,
  "commercializeIV/role_i_jindu_2.png": filling,
  "commercializeiii/daily_jindu_1.png": groove,
  "commercializeiii/daily_jindu_2.png": filling,
  "commercializeIV/oil_jindu_1.png": groove,
  "commercializeIV/oil_jindu_w.png": filling,
  "gameiii/js2_jindu_1.png": groove,
  "gameiii/js2_jindu_2.png": filling,
  "gameiii/loading_2.png": groove,
  "gameiii/loading_3.png": filling,
  "loading/logo_jindu_2.png": ({ context, width, height }) => {
    context.fillStyle = "rgba(8, 5, 16, 0.85)";
    context.fillRect(0, 0, width, height);
    context.fillStyle = "rgba(150, 130, 200, 0.35)";
    context.fillRect(0, height - 1, width, 1);
  },
  "loading/logo_jindu_1.png": (brush) => {
    const { context } = brush;
    // Where the bar ends and the candle stands. Bar, gradient, both glows, candle and flame all
    // use it, so they move together when it changes.
    const flameX = 403;
    const shade = context.createLinearGradient(0, 0, flameX, 0);
    shade.addColorStop(0, "#8a5a1c");
    shade.addColorStop(0.7, "#d9a548");
    shade.addColorStop(1, "#fff0c0");
    context.fillStyle = shade;
    context.fillRect(0, 119, flameX, 4);
    // The wide flat glow and the small bright one come before the candle, which keeps its outline
    // crisp against them.
    brush.glow(flameX, 104, 74, "#ff9a2e", 0.55, 0.5);
    brush.glow(flameX, 92, 42, "#ffc766", 0.7);
    brush.fill("bone", box(flameX - 5, 102, 10, 20, 2), { outline: [DARK, 1] });
    flame(brush, flameX, 90, 11);
  },
  "gameiii/loading_5.png": (brush) => {
    brush.glow(17, 20, 18, "#ffb347", 0.8);
    brush.filledSymbol("lantern-flame", "gold", "fire", 17.5, 19, 36, { outline: [DARK, 1.4] });
  },
  "gameiii/dream_arrow.png": (brush) => brush.fill("gold", polygon(10, 6, 52, 40, 10, 74, 22, 40), OUTLINE),
  "commercializeiii/popup_arrow.png": (brush) => {
    const { context } = brush;
    brush.fill("ink", all(disc(34, 10, 4), disc(24, 10, 2.4)));
    const shade = context.createLinearGradient(0, 0, 30, 0);
    shade.addColorStop(0, "rgba(49, 44, 33, 0)");
    shade.addColorStop(1, "rgba(49, 44, 33, 0.9)");
    context.fillStyle = shade;
    // The line is centred on y 10, like the dots, and grows from nothing to its full strength at
    // 30, where the larger dot begins.
    context.fillRect(0, 9.2, 30, 1.6);
  },

  "commercializeIV/task_reward_floor.png": rowWithField("paper", "night", 51, 54, 44, 0.03),
  "commercializeIV/task_floor.png": rowWithField("paper", "night", 51, 54, 44),
  "commercializeiii/daily_floor_1.png": rowWithField("paper", "night", 46, 46, 38),
  "commercializeIV/task_integral_icon.png": (brush) => {
    brush.fill("gold", (context) => star(48.5, 47.5, 47, 16)(context), OUTLINE);
    brush.fill("iron", disc(48.5, 47.5, 36), thin);
    // Leaves a rim 5 wide of the iron disc below it, whose radius is 36.
    brush.fill("darkIron", disc(48.5, 47.5, 31));
  },
  "commercializeIV/task_points.png": (brush) => {
    brush.fill("goldCloth", polygon(6, 8, 119, 8, 119, 128, 62, 158, 6, 128), OUTLINE);
    brush.fill("cloth", polygon(14, 14, 111, 14, 111, 123, 62, 148, 14, 123));
    // The bar spans 2 to 13 and hides the upper hem of the gold cloth at 8, so it has to come
    // after both cloths.
    brush.fill("iron", box(1, 2, 123, 11, 5), thin);
    for (const x of [4, 121]) rivet(brush, x, 7.5, 4, "gold");
  },
  "commercializeIV/task_points_icon.png": (brush) => {
    brush.glow(30, 32, 30, "#ff9a2e", 0.6);
    flame(brush, 30, 33, 21);
  },
  "commercializeiii/Gloamveil_qipao.png": bubble("paper", polygon(14, 40, 34, 40, 10, 55)),
  "commercializeIV/role_i_bubble.png": bubble("darkIron", polygon(24, 44, 40, 44, 28, 57)),
  "commercializeiii/achieve_tasks_reward.png": bubble("paper", polygon(46, 80, 68, 80, 57, 97), 18),
  "commercializeIV/role_i_radar.png": (brush) => {
    // Six corners, the first straight above the centre: a radius of 46 puts it at 48, 9. The plate
    // uses 47, one more than the outermost line, so that this line stays on it.
    const corners = (radius: number) =>
      Array.from({ length: 6 }, (_, i) => {
        const angle = (i / 6) * Math.PI * 2 - Math.PI / 2;
        return [48 + Math.cos(angle) * radius, 55 + Math.sin(angle) * radius];
      });
    brush.fill("darkIron", polygon(...corners(47).flat()), { opacity: 0.85 });
    const { context } = brush;
    context.strokeStyle = "rgba(200, 180, 240, 0.4)";
    context.lineWidth = 1;
    for (const radius of [16, 31, 46]) {
      context.beginPath();
      // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
      for (const [x, y] of corners(radius)) context.lineTo(x, y);
      context.closePath();
      context.stroke();
    }
    for (const [x, y] of corners(46)) {
      context.beginPath();
      context.moveTo(48, 55);
      context.lineTo(x, y);
      context.stroke();
    }
  },
  "commercializeiii/daily_floor_2.png": (brush) => {
    const { context } = brush;
    brush.fill("leather", box(4, 6, 1025, 546, 14), OUTLINE);
    brush.fill("paper", all(box(20, 20, 492, 514, 6), box(521, 20, 492, 514, 6)), { shadow: 3 });
    // The pages end at 512 and begin again at 521. The shadow runs from 460 to 573, so its darkest
    // point, 516.5, falls in the middle of that gap.
    const fold = context.createLinearGradient(460, 0, 573, 0);
    fold.addColorStop(0, "rgba(40, 20, 5, 0)");
    fold.addColorStop(0.5, "rgba(40, 20, 5, 0.75)");
    fold.addColorStop(1, "rgba(40, 20, 5, 0)");
    context.fillStyle = fold;
    context.fillRect(460, 20, 113, 514);
    for (const [x, y] of [
      [12, 14],
      [1021, 14],
      [12, 544],
      [1021, 544],
    ] as const)
      rivet(brush, x, y, 7, "gold");
  },
  "commercializeiii/money_floor.png": (brush) => {
    const { context } = brush;
    brush.fill(
      "leather",
      (context) => {
        // The sack mirrors itself around x 192.5: 110 pairs with 275, and 14 with 371. Move points
        // in pairs to keep it even.
        context.beginPath();
        context.moveTo(110, 80);
        context.bezierCurveTo(20, 150, -8, 330, 14, 470);
        context.bezierCurveTo(26, 540, 359, 540, 371, 470);
        context.bezierCurveTo(393, 330, 365, 150, 275, 80);
        context.fill();
      },
      OUTLINE,
    );
    brush.fill("leather", polygon(102, 70, 84, 12, 130, 34, 160, 6, 192, 32, 226, 6, 254, 34, 300, 12, 283, 70), OUTLINE);
    // The band covers 66 to 84 and hides both the straight top of the sack at 80 and the lower end
    // of its neck at 70, so it must be painted after them.
    brush.fill("gold", box(92, 66, 200, 18, 9), OUTLINE);
    const shade = context.createRadialGradient(192, 300, 60, 192, 300, 230);
    shade.addColorStop(0, "rgba(12, 6, 4, 0.6)");
    shade.addColorStop(1, "rgba(12, 6, 4, 0)");
    // The shade goes on before the skull, which would otherwise be darkened along with the
    // leather.
    context.fillStyle = shade;
    context.fillRect(10, 90, 365, 440);
    brush.symbol("skull-crossed-bones", "gold", 192, 128, 64, thin);
  },
  "commercializeiii/money_quota.png": plain("darkIron", 6),
  "commercializeiii/money_quota_select.png": (brush) => brush.fill("gold", frameShape(brush, 3.5), OUTLINE),
  "commercializeiii/achieve_tasks_flowe_1.png": milestone("iron"),
  "commercializeiii/achieve_tasks_flowe_2.png": milestone("gold", "#ffb347"),
  "commercializeiii/achieve_tasks_flowe_3.png": milestone("violetWax", "#a06bff"),
  "commercializeiii/achieve_tasks_flowe_4.png": milestone(),
  "commercializeiii/achieve_tasks_jindu_1.png": road(false),
  "commercializeiii/achieve_tasks_jindu_2.png": road(true),

  "commercializeiii/settlement_floor.png": (brush) => {
    const { context, width, height } = brush;
    const [edge, foot] = [4, height - 66];
    const shade = context.createLinearGradient(0, 0, 0, height);
    shade.addColorStop(0, "rgba(16, 12, 26, 0.95)");
    shade.addColorStop(1, "rgba(10, 8, 18, 0.9)");
    context.fillStyle = shade;
    context.fillRect(edge, edge, width - edge * 2, height - edge * 2);
    // Light behind the prizes.
    const light = context.createLinearGradient(0, 0, width, 0);
    for (const [at, strength] of [[0, 0], [0.5, 0.26], [1, 0]] as const) light.addColorStop(at, `rgba(235, 190, 100, ${strength})`);
    context.fillStyle = light;
    // The light starts 66 above the lower edge and stops at the frame, 4 before it, so it is 62
    // tall.
    context.fillRect(edge, foot, width - edge * 2, height - edge - foot);
    context.strokeStyle = "rgba(227, 189, 98, 0.85)";
    context.lineWidth = 2;
    context.strokeRect(edge, edge, width - edge * 2, height - edge * 2);
    context.strokeStyle = "rgba(227, 189, 98, 0.3)";
    context.lineWidth = 1;
    context.strokeRect(edge + 5, edge + 5, width - edge * 2 - 10, height - edge * 2 - 10);
    for (const x of [edge, width - edge]) {
      // The diamonds reach 4 pixels out from the corners of the frame. With an edge of 4 they just
      // touch the border of the picture; a smaller edge would cut them off.
      for (const y of [edge, height - edge]) brush.fill("gold", polygon(x - 4, y, x, y - 4, x + 4, y, x, y + 4));
    }
  },
  "commercializeiii/settlement_ring.png": (brush) => ring(brush, 35, 35, 34, "iron", "night"),
  "commercializeiii/settlement_ring_self.png": (brush) => ring(brush, 35, 35, 34, "gold", "night"),
  "commercializeiii/settlement_floor_4.png": bubble("violet", polygon(57, 33, 73, 33, 65, 47), 13),
  "commercializeiii/settlement_floor_5.png": bubble("darkRed", polygon(57, 33, 73, 33, 65, 47), 13),
  "commercializeiii/js_floor_select.png": ({ context }) => {
    // Full strength up to x 5 and nothing from 35 on. Body and lines use the same span, so the
    // bright lines end where the faint body does.
    const fading = (strength: number): CanvasGradient => {
      const shade = context.createLinearGradient(5, 0, 35, 0);
      shade.addColorStop(0, `rgba(235, 200, 115, ${strength})`);
      shade.addColorStop(1, "rgba(235, 200, 115, 0)");
      return shade;
    };
    context.fillStyle = fading(0.3);
    context.fillRect(0, 0, 40, 40);
    context.fillStyle = fading(0.9);
    for (const y of [0, 38.5]) context.fillRect(0, y, 40, 1.5);
  },
  "commercializeiii/settlement_self.png": tag("gold", "我"),
  "commercializeiii/settlement_enemy.png": tag("red", "敌"),
  "commercializeiii/settlement_mvp.png": (brush) => {
    brush.fill(
      "red",
      (layer) => {
        // Moving to 65, 42 and back makes the turn happen around the middle of the frame, not the
        // corner of the canvas. The negative angle, almost 10 degrees, lifts the right side.
        layer.translate(65, 42);
        layer.rotate(-0.17);
        layer.translate(-65, -42);
        layer.strokeStyle = "white";
        layer.lineWidth = 5;
        layer.strokeRect(12, 17, 106, 50);
        layer.font = "700 42px Castle";
        layer.textAlign = "center";
        layer.fillStyle = "white";
        layer.fillText("MVP", 65, 57);
      },
      { outline: [DARK, 1.2] },
    );
  },
  "gameiii/js2_floor.png": upright(0.03),
  "gameiii/js2_floor_2.png": upright(0.12),

  "commercializeIV/warehouse_floor.png": compartment(true),
  "commercializeIV/warehouse_empty.png": compartment(false),
  "commercializeIV/warehouse_nothing.png": (brush) => {
    brush.symbol("knapsack", "ink", 215, 280, 150, { opacity: 0.55 });
    brush.text("这里什么也没有", "ink", { y: 396, size: 30, opacity: 0.8 });
  },
  "commercializeiii/head_floor_jindu.png": (brush) => brush.fill("gold", disc(101, 101, 98, 86)),
  "commercializeIV/change_head_floor_gai_1.png": (brush) => {
    brush.fill("night", disc(101, 101, 84, 67));
    // Two rings, from 97 to 101 and from 83 to 87, leave a free channel between them. The gold
    // ring of head_floor_jindu has the same centre and spans 86 to 98, so it fills the channel and
    // overlaps each ring by 1.
    brush.fill("iron", all(disc(101, 101, 101, 97), disc(101, 101, 87, 83)), thin);
    brush.fill("iron", polygon(66, 179, 76, 166, 126, 166, 136, 179, 126, 193, 76, 193), OUTLINE);
    brush.fill("darkIron", polygon(73, 179, 80, 170, 122, 170, 129, 179, 122, 189, 80, 189));
  },
  "commercializeIV/zb_hdjl_floor_1.png": (brush) => perPixel(brush, (_, v) => [[6, 4, 14], 0.5 * Math.min(1, Math.min(v, 1 - v) * 14)]),
  "commercializeIV/zb_hdjl_round.png": (brush) => {
    brush.fill("gold", disc(31.5, 31.5, 25), OUTLINE);
    brush.fill("goldCloth", disc(31.5, 31.5, 19));
  },
  "commercializeIV/zb_hdjl_round_gold.png": (brush) => {
    brush.fill("paleGold", star(31.5, 31.5, 31, 14), thin);
    brush.fill("gold", disc(31.5, 31.5, 23), thin);
    brush.fill("goldCloth", disc(31.5, 31.5, 18));
  },
  "commercializeIV/zb_hdjl_line.png": ({ context }) => {
    context.fillStyle = "rgba(140, 120, 200, 0.75)";
    // Dashes 3.4 long repeat every 6 pixels.
    for (let y = 1; y < 26; y += 6) context.fillRect(0.5, y, 2, 3.4);
  },
  "commercializeIV/zb_hdjl_drop.png": ({ context }) => {
    for (let i = 0; i < 4; i += 1) {
      // Same dashes and spacing as in the line above, but the opacity falls from 0.75 over 0.55
      // and 0.35 to 0.15, so the line seems to run out.
      context.fillStyle = `rgba(140, 120, 200, ${0.75 - i * 0.2})`;
      context.fillRect(0.5, 1 + i * 6, 2, 3.4);
    }
  },
};
