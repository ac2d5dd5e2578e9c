import type { Brush } from "../kit/Brush.ts";
import { box, DARK, rivet } from "../kit/parts.ts";
import type { Mood } from "./light/develop.ts";

export interface Background {
  /** One of the files in `stages/`, and what it exports. */
  scene: string;
  mood: Mood;
  /** Paints over what was photographed. */
  finish?(brush: Brush): void;
}

/** Bats before the moon, larger towards the eye. */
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
  brush.context.globalAlpha = 1;
}

/** A ledger's page for dark ink. */
function page(brush: Brush): void {
  const [left, top, right, foot] = [1035, 96, 1525, 728];
  brush.piece("leather", box(left - 16, top - 14, right - left + 32, foot - top + 28, 10), { outline: [DARK, 2], shadow: 14 });
  brush.piece("paper", box(left, top, right - left, foot - top, 4), { shadow: 3 });
  for (const x of [left - 8, right + 8]) for (const y of [top - 6, foot + 6]) rivet(brush, x, y, 5, "gold");
}

/** By the picture's path. */
export const backgrounds: Record<string, Background> = {
  "gameiii/home_bg.jpg": { scene: "lobby", mood: { exposure: 1.6, shadows: "#100c1e", bloom: 0.7, vignette: 0.8 } },
  "loading/logo_purple_bg.jpg": { scene: "underTheMoon", mood: { exposure: 1.35, vignette: 0.6 }, finish: bats },
  "gameiii/loading_1.jpg": { scene: "corridor", mood: { exposure: 2.1, vignette: 0.7 } },
  "gameiii/select_role_bg.jpg": { scene: "moonPool", mood: { exposure: 1.9, vignette: 0.6 } },
  "gameiii/js2_bg.jpg": { scene: "cloakroom", mood: { exposure: 1.7, vignette: 0.7 } },
  "commercializeiii/settlement_bg.jpg": { scene: "dawnGate", mood: { exposure: 1.7, vignette: 0.5 } },
  "commercializeIV/role_i_bg.jpg": { scene: "readingRoom", mood: { exposure: 1.9, vignette: 0.7 } },
  "commercializeIV/warehouse_bg.jpg": { scene: "cellar", mood: { exposure: 2, vignette: 0.6 }, finish: page },
  "commercializeIV/divine_home_bg.jpg": { scene: "tent", mood: { exposure: 1.7, vignette: 0.6 } },
  "commercializeIV/shop_bg.jpg": { scene: "niches", mood: { exposure: 1.5, vignette: 0.7 } },
  "commercializeIV/task_bg.jpg": { scene: "noticeBoard", mood: { exposure: 2.2, vignette: 0.8 } },
  "cg/cg1.jpg": { scene: "escape", mood: { exposure: 1.05, vignette: 0.5 } },
  "cg/cg2.jpg": { scene: "greatHall", mood: { exposure: 2.2, vignette: 0.6 } },
  "cg/cg3.jpg": { scene: "wardrobes", mood: { exposure: 1.6, vignette: 0.7 } },
  "cg/cg4.jpg": { scene: "windows", mood: { exposure: 2, vignette: 0.7 } },
  "cg/cg5.jpg": { scene: "gallery", mood: { exposure: 2, vignette: 0.6 } },
  "cg/cg6.jpg": { scene: "mirrorRoom", mood: { exposure: 1.6, vignette: 0.7 } },
  "game/home_main_01.jpg": { scene: "crystalHall", mood: { exposure: 1.6 } },
  "game/home_main_02.jpg": { scene: "crystalHallLit", mood: { exposure: 1.6 } },
  "commercializeiii/achieve_tasks_floor.png": { scene: "graveyard", mood: { exposure: 1.8, vignette: 0.4 } },
};
