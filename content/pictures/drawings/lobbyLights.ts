import type { Image, SKRSContext2D } from "@napi-rs/canvas";
import { archSpring, archWidth } from "../../castle/openings.ts";
import type { Brush } from "../kit/Brush.ts";
import { catchers, silhouette } from "../kit/catchers.ts";
import type { Drawings } from "../kit/Drawings.ts";

const ARCH_STEPS = 12;

interface Arch {
  /** Middle of its width. */
  x: number;
  foot: number;
  width: number;
  height: number;
}

/** Outlines a pointed arch in the proportions of the castle's. `wider`: margin on each side, in pixels. */
function archPath(context: SKRSContext2D, { x, foot, width, height }: Arch, wider = 0): void {
  const [half, tall] = [width / 2 + wider, height + wider];
  const spring = archSpring(half * 2, tall);
  const side = Array.from({ length: ARCH_STEPS + 1 }, (_, i): [number, number] => [half * archWidth(i / ARCH_STEPS), foot - spring - ((tall - spring) * i) / ARCH_STEPS]);
  context.beginPath();
  context.moveTo(x + half, foot + wider);
  for (const [aside, y] of side) context.lineTo(x + aside, y);
  for (const [aside, y] of side.toReversed()) context.lineTo(x - aside, y);
  context.lineTo(x - half, foot + wider);
  context.closePath();
}

/** Light in an opening and on the wall round it. */
function around(brush: Brush, arch: Arch, reach: number): void {
  for (let i = reach; i > 0; i -= 1) {
    brush.context.fillStyle = `rgba(255, 168, 82, ${0.055 * (1 - i / reach) + 0.004})`;
    archPath(brush.context, arch, i);
    brush.context.fill();
  }
}

/**
 * Silhouettes behind the lobby's windows, by the index of the window. `aside`: distance from its middle. They are
 * visible only when the light flares.
 */
const WATCHERS: Readonly<Record<number, readonly [portrait: Image, height: number, aside: number]>> = {
  1: [catchers.doll, 112, 0],
  4: [catchers.joker, 108, -2],
  6: [catchers.hangman, 112, 2],
};

/** Cuts a silhouette out of the light. */
function watcher({ context }: Brush, window: Arch, portrait: Image, height: number, aside: number): void {
  const width = (portrait.width / portrait.height) * height;
  context.save();
  archPath(context, window);
  context.clip();
  context.globalCompositeOperation = "destination-out";
  context.drawImage(silhouette(portrait), window.x + aside - width / 2, window.foot - height, width, height);
  context.restore();
}

/** The gate of `gameiii/home_bg.jpg`, in the coordinates of the picture of its light. */
const GATE: Arch = { x: 148.5, foot: 249, width: 207, height: 221 };

/** Lights that are shown over the gate and the windows of `gameiii/home_bg.jpg`. */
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
