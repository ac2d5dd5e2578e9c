/*
 * Maps picture paths to the functions that draw them; a function receives a Brush and paints one
 * picture with it. Some, such as panel or nails, take the brush directly, while fill, strip,
 * groove and bar are factories that fix a colour, material or radius and return such a function.
 * The named helpers measure the picture through the brush and can serve several sizes, whereas
 * many entries written in place use fixed pixels. Later fills cover earlier ones, so the order of
 * calls is the order of layers.
 */
import type { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { fadingStrip } from "../kit/fadingStrip.ts";
import { frameShape } from "../kit/frameShape.ts";
import type { MaterialName } from "../kit/materials.ts";
import { all, box, DARK, disc, film, OUTLINE, plate, polygon, ring, rivet, stroke, wax } from "../kit/parts.ts";

const fill =
  (colour: string) =>
  ({ context, width, height }: Brush): void => {
    context.fillStyle = colour;
    context.fillRect(0, 0, width, height);
  };

function panel(brush: Brush): void {
  const { width, height, context } = brush;
  brush.fill("darkIron", box(3, 3, width - 6, height - 6, 9), { outline: [DARK, 1.5], shadow: 2 });
  brush.fill("iron", (context) => {
    context.lineWidth = 7;
    context.strokeStyle = "white";
    context.beginPath();
    context.roundRect(7.5, 7.5, width - 15, height - 15, 7);
    context.stroke();
  });
  brush.fill("calmPaper", box(14, 14, width - 28, height - 28, 2));
  // Shades the paper at its upper and lower ends and leaves the middle clear. With a height of 228
  // the gradient is 200 long, so the upper shade fades over 32 pixels and the lower over 28.
  const shade = context.createLinearGradient(0, 14, 0, height - 14);
  shade.addColorStop(0, "rgba(60, 34, 10, 0.42)");
  shade.addColorStop(0.16, "rgba(60, 34, 10, 0)");
  shade.addColorStop(0.86, "rgba(60, 34, 10, 0)");
  shade.addColorStop(1, "rgba(60, 34, 10, 0.3)");
  context.fillStyle = shade;
  context.fillRect(14, 14, width - 28, height - 28);
  for (const [x, sideX] of [
    [4, 1],
    [width - 4, -1],
  ] as const) {
    for (const [y, sideY] of [
      [4, 1],
      [height - 4, -1],
    ] as const) {
      // Offsets are measured inwards from a corner and mirrored by the signs, so one outline
      // serves four brackets. In a picture 200 wide, at(28, 0) is x = 32 on the left and 168 on
      // the right.
      const at = (dx: number, dy: number) => [x + dx * sideX, y + dy * sideY] as const;
      brush.fill("iron", polygon(...at(0, 0), ...at(28, 0), ...at(23, 8), ...at(13, 13), ...at(8, 23), ...at(0, 28)), {
        outline: [DARK, 1.2],
      });
      rivet(brush, ...at(6.5, 6.5), 2.6, "gold");
    }
  }
}

/** Paper that fades out towards its edges. */
function field({ context, width, height }: Brush): void {
  const soft = 14;
  for (let i = 0; i < soft; i += 1) {
    // The sheets are stacked, each 1 pixel further in than the last, and their opacities build up.
    // The outermost pixel gets just the first at 0.045; the middle lies under all fourteen and
    // reaches about 0.6. Both sides of the picture must exceed 26 pixels, or the last sheet has no
    // area.
    context.fillStyle = `rgba(252, 243, 214, ${0.045 + i * 0.003})`;
    context.beginPath();
    context.roundRect(i, i, width - i * 2, height - i * 2, soft);
    context.fill();
  }
}

function nails(brush: Brush): void {
  const { width, height } = brush;
  const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) / 2 - 3];
  wax(brush, x, y, radius, "violetWax");
  // Distance from the middle to a nail's ends along either axis. A picture of 46 by 46 has radius
  // 20, so the nails reach 9.2 and are 3.4 thick.
  const reach = radius * 0.46;
  const nail = (side: number) =>
    all(stroke(radius * 0.17, x - reach * side, y - reach, x + reach * side, y + reach), disc(x - reach * side, y - reach, radius * 0.17));
  brush.fill("moon", nail(1), { outline: ["#1d0b33", 1.6] });
  // A separate fill, so that this nail and its outline lie over the first where they cross.
  brush.fill("moon", nail(-1), { outline: ["#1d0b33", 1.6] });
}

const strip =
  (material: MaterialName, edge?: string) =>
  (brush: Brush): void => {
    const { width, height, context } = brush;
    brush.fill(material, box(1.5, 1.5, width - 3, height - 3, 4), { outline: [DARK, 1] });
    if (!edge) return;
    context.fillStyle = edge;
    context.fillRect(5, 2.5, width - 10, 1.6);
  };

const groove =
  (radius: number) =>
  ({ context, width, height }: Brush): void => {
    context.fillStyle = "#0b0910";
    context.beginPath();
    context.roundRect(0, 0, width, height, radius);
    context.fill();
    // The lighter layer leaves 2 pixels of the dark one at the top and 1 at the other sides, which
    // makes the track look sunken.
    context.fillStyle = "#2b2636";
    context.beginPath();
    context.roundRect(1, 2, width - 2, height - 3, radius);
    context.fill();
  };

const bar =
  (radius: number) =>
  (brush: Brush): void =>
    brush.fill("gold", box(1, 1, brush.width - 2, brush.height - 2, radius), { outline: ["#2b1406", 0.8] });

function coins(brush: Brush): void {
  // The width is the unit for both axes, so the coins keep their places only in a square picture.
  const { width: s } = brush;
  const coin = (x: number, y: number): void => {
    // The darker disc comes first and sits lower, so that its rim shows as the coin's thickness.
    // At a width of 100 that is 5 pixels under a face 38 wide and 19 high.
    for (const [dy, material] of [
      [0.05, "gold"],
      [0, "paleGold"],
    ] as const) {
      brush.fill(
        material,
        (context) => {
          context.beginPath();
          context.ellipse(x * s, (y + dy) * s, s * 0.19, s * 0.095, 0, 0, Math.PI * 2);
          context.fill();
        },
        { outline: ["#2b1406", s * 0.012] },
      );
    }
  };
  for (const [x, y] of [
    [0.26, 0.74],
    [0.74, 0.74],
    [0.5, 0.82],
    [0.33, 0.63],
    [0.68, 0.62],
    [0.5, 0.69],
  ] as const)
    coin(x, y);
  brush.filledSymbol("skull-crossed-bones", "paleGold", "leather", s * 0.5, s * 0.4, s * 0.62, { outline: ["#1a0c04", s * 0.02], shadow: 2 });
}

function crystal(brush: Brush): void {
  const { width: s } = brush;
  brush.glow(s / 2, s / 2, s * 0.5, "#9a6cff", 0.7);
  const at = (...places: number[]) => polygon(...places.map((place) => place * s));
  const look = { outline: ["#160a38", s * 0.018] as const };
  brush.fill("crystal", at(0.24, 0.52, 0.33, 0.4, 0.44, 0.62, 0.42, 0.88, 0.3, 0.82), look);
  brush.fill("crystal", at(0.78, 0.46, 0.66, 0.38, 0.56, 0.62, 0.58, 0.88, 0.72, 0.8), look);
  // The two facets share the edge from (0.5, 0.08) to (0.5, 0.93) and cover the inner sides of the
  // small crystals, so they have to come after them.
  brush.fill("violet", at(0.5, 0.08, 0.66, 0.28, 0.62, 0.78, 0.5, 0.93), look);
  brush.fill("crystal", at(0.5, 0.08, 0.36, 0.26, 0.38, 0.78, 0.5, 0.93), look);
  brush.fill("moon", at(0.5, 0.14, 0.44, 0.3, 0.47, 0.62, 0.53, 0.4), { opacity: 0.85 });
  brush.glow(s * 0.48, s * 0.42, s * 0.24, "#ffffff", 0.75);
}

export const family: Drawings = {
  "commercializeIV/popup_floor.png": panel,
  "commercializeIV/nickname_floor.png": field,
  "commercializeIV/notice_close.png": nails,
  "commercializeIV/demon_close.png": nails,
  "loading/notice_close.png": nails,
  "gameiii/ty_button_ho.png": (brush) => plate(brush, "violet"),
  "commercializeIV/warehouse_tab_floor.png": strip("iron", "rgba(243, 225, 161, 0.8)"),
  "commercializeIV/warehouse_tab_floor_1.png": strip("darkIron"),
  "commercializeIV/path_floor.png": strip("darkIron", "rgba(160, 150, 190, 0.4)"),
  "commercializeiii/obtain_jindu_2.png": groove(4),
  "commercializeiii/obtain_jindu_1.png": bar(3.5),
  "commercializeiii/task_jindu_1.png": groove(10),
  "commercializeiii/task_jindu_2.png": bar(9),
  "commercializeiii/scroll_track.png": groove(3),
  "commercializeiii/task_jindu_3.png": bar(2.5),
  "commercializeiii/sign_in_gou.png": (brush) => brush.fill("gold", stroke(8, 9, 28, 20, 40, 43, 12), OUTLINE),
  "commercializeiii/Gloamveil_gou.png": (brush) => brush.fill("gold", stroke(5, 5, 16, 11, 22, 24, 7), { outline: [DARK, 1.2] }),
  "gameiii/angle_selection_lock.png": (brush) => {
    brush.fill(
      "iron",
      (context) => {
        context.lineWidth = 6;
        context.strokeStyle = "white";
        context.beginPath();
        // Runs clockwise over the top from (9, 20) to (31, 20). The right leg continues from
        // there, the left one needs a moveTo; both end at 30, under the body that begins at 27.
        context.arc(20, 20, 11, Math.PI, 0);
        context.lineTo(31, 30);
        context.moveTo(9, 20);
        context.lineTo(9, 30);
        context.stroke();
      },
      OUTLINE,
    );
    brush.fill("gold", box(3, 27, 34, 28, 5), OUTLINE);
    brush.fill("ink", all(disc(20, 38, 4.5), polygon(18, 39, 22, 39, 24, 49, 16, 49)));
  },
  "game/game_prohibit.png": (brush) => {
    // The bar ends 14.1 from the centre, between the radii 11.5 and 16, so its ends merge with the
    // ring.
    brush.fill("red", all(disc(19, 19, 16, 11.5), stroke(5, 9, 9, 29, 29)), { outline: ["#1b0306", 1.4] });
  },
  "game/game_zhehao.png": ({ context }) => {
    context.fillStyle = "rgba(4, 3, 8, 0.65)";
    context.arc(89, 89, 88, 0, Math.PI * 2);
    context.fill();
  },
  "game/game_redPoint.png": (brush) => wax(brush, 12, 12, 9.5, "redWax", { outline: ["#2a0407", 1] }),
  "commercializeiii/home_money_1_1.png": coins,
  "commercializeiii/home_money_2.png": coins,
  "commercializeiii/home_money_2_1.png": crystal,
  "commercializeIV/skin_mask.png": ({ context, width, height }) => {
    context.fillStyle = "rgba(4, 3, 8, 0.5)";
    context.roundRect(1, 1, width - 2, height - 2, 7);
    context.fill();
  },
  "commercializeIV/skin_select.png": (brush) => {
    brush.fill("gold", frameShape(brush, 5), OUTLINE);
  },
  "commercializeIV/limited_corner.png": (brush) => {
    brush.fill("violetWax", polygon(8, 4, 38, 4, 70, 34, 70, 66), { outline: ["#1c0a33", 1.2], shadow: 2 });
  },
  "game/tip_bar.png": (brush) => fadingStrip(brush, "rgba(10, 8, 16, 0.9)", "rgba(212, 168, 84, 0.75)"),
  "loading/BlackCut.png": fill("#000000"),
  "game/black.png": fill("#000000"),
  "gameiii/black.png": fill("#000000"),
  "game/white.png": fill("#ffffff"),
  "commercializeiii/ty_shipin_1.png": (brush) => film(brush, 22, 17, 40),
  "commercializeiii/ty_shipin_3.png": (brush) => film(brush, 19, 15, 34),
  "game/video.png": (brush) => film(brush, 24, 18, 44),
  "gameiii/select_role_video.png": (brush) => film(brush, 22, 15, 36, "gold"),
  "commercializeiii/ty_flower.png": (brush) => rivet(brush, 9.5, 10.5, 4, "gold"),
  "gameiii/game_prop_box.png": (brush) => ring(brush, 40, 40, 38),
  "gameiii/game_prop_box_boss.png": (brush) => ring(brush, 40, 40, 38, "red"),
};
