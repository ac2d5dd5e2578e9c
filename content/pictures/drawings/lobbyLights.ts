import type { Image } from "@napi-rs/canvas";
import { type Arch, archPath } from "../kit/archPath.ts";
import type { Brush } from "../kit/Brush.ts";
import { catchers, silhouette } from "../kit/catchers.ts";
import type { Drawings } from "../kit/Drawings.ts";

/** Light on what lies round an opening, and in it. */
function around(brush: Brush, arch: Arch, reach: number): void {
  for (let i = reach; i > 0; i -= 1) {
    brush.context.fillStyle = `rgba(255, 168, 82, ${0.055 * (1 - i / reach) + 0.004})`;
    archPath(brush.context, arch, i);
    brush.context.fill();
  }
}

/** Who stands behind the lobby's windows, by the window, and how far aside. Only a flare of the light shows them. */
const WATCHERS: Readonly<Record<number, readonly [who: Image, height: number, aside: number]>> = {
  1: [catchers.doll, 112, 0],
  4: [catchers.joker, 108, -2],
  6: [catchers.hangman, 112, 2],
};

/** Takes the light away where somebody stands before it. */
function watcher({ context }: Brush, window: Arch, who: Image, height: number, aside: number): void {
  const width = (who.width / who.height) * height;
  context.save();
  archPath(context, window);
  context.clip();
  context.globalCompositeOperation = "destination-out";
  context.drawImage(silhouette(who), window.x + aside - width / 2, window.foot - height, width, height);
  context.restore();
}

/** The gate of `gameiii/home_bg.jpg`, as it lies in the picture of the light around it. */
const GATE: Arch = { x: 148.5, foot: 249, width: 207, height: 221 };

/** They lie over the gate and the windows of `gameiii/home_bg.jpg`. */
export const lobbyLights: Drawings = {
  "game/main_doorglow_01.png": (brush) => {
    for (let i = 0; i < 6; i += 1) brush.glow(119, 30 + i * 36, 100, "#ffa552", 0.3);
  },
  "game/main_doorglow_02.png": (brush) => {
    around(brush, GATE, 42);
    brush.context.globalCompositeOperation = "destination-out";
    brush.context.fillStyle = "rgba(0, 0, 0, 0.7)";
    archPath(brush.context, GATE);
    brush.context.fill();
  },
  "game/main_windowglow.png": (brush) => {
    for (let i = 0; i < 7; i += 1) {
      const window = { x: ((i + 0.5) / 7) * brush.width, foot: 183, width: 56, height: 172 };
      const strength = i % 3 === 2 ? 0.45 : 0.8 + 0.1 * (i % 2);
      around(brush, window, 18);
      brush.glow(window.x, 100, 84, "#ffc860", strength, 1.5);
      if (WATCHERS[i]) watcher(brush, window, ...WATCHERS[i]);
    }
  },
};
