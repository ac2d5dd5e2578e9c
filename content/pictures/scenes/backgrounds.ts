/*
 * Holds, for each background picture, the scene to render, the grading of its light and sometimes
 * a function that paints details over the result. The build script renders and grades the scene
 * first, then draws it on a brush and calls `finish` with it. The painting functions use fixed
 * pixel positions, so they fit one picture and one camera: if the scene's camera or furniture
 * moves, these numbers must follow.
 */
import type { Brush } from "../kit/Brush.ts";
import { flame } from "../kit/flame.ts";
import { box, DARK, rivet } from "../kit/parts.ts";
import { star } from "../kit/star.ts";
import type { Grading } from "./light/composePicture.ts";

export interface Background {
  /** Name of a file in `stages/` and of the function that it exports. */
  scene: string;
  /**
   * Applied to the rendered light before `finish` runs, so exposure and vignette do not touch the
   * details painted afterwards.
   */
  mood: Grading;
  /** Draws details over the rendered scene. */
  finish?(brush: Brush): void;
}

/** Bats before the moon. */
function bats(brush: Brush): void {
  for (const [x, y, size, turn] of [
    [1390, 250, 46, -12],
    [1470, 176, 30, 14],
    [1330, 330, 26, 8],
    [1545, 292, 38, -20],
    [420, 420, 30, 10],
    [352, 470, 22, -8],
  ]) {
    brush.context.globalAlpha = 0.9;
    brush.symbol("bat", "night", x, y, size, { turn });
  }
  // Later drawing on the same brush would otherwise stay slightly transparent.
  brush.context.globalAlpha = 1;
}

/** Glowing eyes of the hunter on the castle's wall. */
function watchingEyes(brush: Brush): void {
  // The glows are stacked from wide and faint to small and bright: one of 32 pixels around both
  // eyes, then for each eye an orange one of 9 and a pale core of 3.6. The eyes stand 5 pixels to
  // either side of 870.
  brush.glow(870, 55, 32, "#ff5a1c", 0.5);
  for (const x of [865, 875]) {
    brush.glow(x, 55, 9, "#ff6a24", 1, 0.7);
    brush.glow(x, 55, 3.6, "#ffe9b0", 1);
  }
}

/** A page of a ledger, as background for dark text. */
function page(brush: Brush): void {
  // The paper measures 490 by 632 pixels. The leather reaches 16 pixels beyond it at the sides and
  // 14 at top and foot, and the rivets sit inside this margin.
  const [left, top, right, foot] = [1035, 96, 1525, 728];
  brush.fill("leather", box(left - 16, top - 14, right - left + 32, foot - top + 28, 10), { outline: [DARK, 2], shadow: 14 });
  brush.fill("paper", box(left, top, right - left, foot - top, 4), { shadow: 3 });
  for (const x of [left - 8, right + 8]) for (const y of [top - 6, foot + 6]) rivet(brush, x, y, 5, "gold");
}

/** A glass ball with mist and an eye inside. */
function crystalBall(brush: Brush): void {
  const { context } = brush;
  // Lies over the sphere on the table in the scene `tent`, and has to match its place and radius
  // there.
  const [x, y, radius] = [900, 421, 72];
  brush.glow(x, y, 210, "#9a6cff", 0.5);
  // Until `restore`, everything is clipped to the ball. The wide glow before it and the highlights
  // and flames after it are meant to reach beyond.
  context.save();
  context.beginPath();
  context.arc(x, y, radius, 0, Math.PI * 2);
  context.clip();
  context.fillStyle = "#160a38";
  // Covers the rendered sphere, so the inside of the ball is entirely painted.
  context.fillRect(x - radius, y - radius, radius * 2, radius * 2);
  // Offsets from the ball's middle, then reach, colour and strength. The warm one lies 52 pixels
  // below the middle, as if candlelight came from the table.
  for (const [dx, dy, reach, colour, strength] of [
    [-22, 26, 66, "#7a3cff", 0.9],
    [30, 10, 56, "#c04cff", 0.7],
    [4, -18, 50, "#4a6cff", 0.6],
    [0, 52, 60, "#ffb36a", 0.7],
  ] as const) {
    brush.glow(x + dx, y + dy, reach, colour, strength, 0.7);
  }
  for (const [dx, dy, size] of [
    [-34, -4, 7],
    [26, -26, 5],
    [40, 22, 6],
    [-8, 38, 5],
    [6, -44, 4],
  ]) {
    brush.fill("moon", star(x + dx, y + dy, size), { opacity: 0.9 });
  }
  brush.filledSymbol("sunken-eye", "paleGold", "violet", x, y + 2, 74, { opacity: 0.75 });
  // The glass is clear up to 74 percent of the radius, about 53 pixels, and turns violet towards
  // the edge, where the alpha `b0` makes it 69 percent opaque.
  const rim = context.createRadialGradient(x, y, radius * 0.74, x, y, radius);
  rim.addColorStop(0, "#b9a0ff00");
  rim.addColorStop(1, "#d8c8ffb0");
  context.fillStyle = rim;
  context.fillRect(x - radius, y - radius, radius * 2, radius * 2);
  context.restore();
  brush.glow(x - 28, y - 38, 26, "#ffffff", 0.9, 0.6);
  brush.glow(x + 36, y + 44, 14, "#ffe0c0", 0.6, 0.6);
  // Tops of the four candles that stand on the tent's table, in pixels. Each gets a wide glow, a
  // flame and a bright core, in this order, so that the core stays on top.
  for (const [wickX, wickY] of [
    [734, 465],
    [780, 467],
    [1025, 451],
    [1067, 468],
  ]) {
    brush.glow(wickX, wickY - 8, 46, "#ff9a3c", 0.7);
    flame(brush, wickX, wickY - 8, 9);
    brush.glow(wickX, wickY - 7, 9, "#fff3c0", 1, 1.5);
  }
}

const DAWN_MOOD: Grading = { exposure: 1.05, vignette: 0.5 };

/** Settings by the path of the picture. */
export const backgrounds: Record<string, Background> = {
  "gameiii/home_bg.jpg": { scene: "lobby", mood: { exposure: 1.6, shadows: "#100c1e", bloom: 0.7, vignette: 0.8 }, finish: watchingEyes },
  "loading/logo_purple_bg.jpg": { scene: "underTheMoon", mood: { exposure: 1.35, vignette: 0.6 }, finish: bats },
  "gameiii/loading_1.jpg": { scene: "corridor", mood: { exposure: 2.1, vignette: 0.7 } },
  "gameiii/select_role_bg.jpg": { scene: "moonPool", mood: { exposure: 1.9, vignette: 0.6 } },
  "gameiii/js2_bg.jpg": { scene: "cloakroom", mood: { exposure: 1.7, vignette: 0.7 } },
  "commercializeiii/settlement_bg.jpg": { scene: "dawnGate", mood: { exposure: 1.3, vignette: 0.5, bloom: 0.7 } },
  "commercializeiii/settlement_barred.jpg": { scene: "barredGate", mood: { exposure: 0.8, shadows: "#0c0e22", vignette: 0.5 } },
  "commercializeIV/role_i_bg.jpg": { scene: "readingRoom", mood: { exposure: 1.9, vignette: 0.7 } },
  "commercializeIV/warehouse_bg.jpg": { scene: "cellar", mood: { exposure: 2, vignette: 0.6 }, finish: page },
  "commercializeIV/divine_home_bg.jpg": { scene: "tent", mood: { exposure: 1.7, vignette: 0.6 }, finish: crystalBall },
  "commercializeIV/shop_bg.jpg": { scene: "niches", mood: { exposure: 1.5, vignette: 0.7 } },
  "commercializeIV/task_bg.jpg": { scene: "noticeBoard", mood: { exposure: 2.2, vignette: 0.8 } },
  "cg/cg1.jpg": { scene: "escape", mood: DAWN_MOOD },
  "cg/cg2.jpg": { scene: "greatHall", mood: { exposure: 2.2, vignette: 0.6 } },
  "cg/cg3.jpg": { scene: "wardrobes", mood: { exposure: 1.6, vignette: 0.7 } },
  "cg/cg4.jpg": { scene: "windows", mood: { exposure: 2, vignette: 0.7 } },
  "cg/cg5.jpg": { scene: "gallery", mood: { exposure: 2, vignette: 0.6 } },
  "cg/cg6.jpg": { scene: "mirrorRoom", mood: { exposure: 1.6, vignette: 0.7 } },
  "game/home_main_01.jpg": { scene: "crystalHall", mood: { exposure: 1.6 } },
  "game/home_main_02.jpg": { scene: "crystalHallLit", mood: { exposure: 1.6 } },
  "commercializeiii/achieve_tasks_floor.png": { scene: "graveyard", mood: { exposure: 1.8, vignette: 0.4 } },
};
