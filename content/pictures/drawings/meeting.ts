/*
 * Maps picture paths to functions that paint them, each given a brush that already has the size of
 * its picture or fixed coordinates to go by. The two cards differ only in material and in the
 * colour of their shine, and both ring pictures use the same function.
 */
import { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { flame } from "../kit/flame.ts";
import { frameShape } from "../kit/frameShape.ts";
import type { MaterialName } from "../kit/materials.ts";
import { box, OUTLINE, rivet } from "../kit/parts.ts";
import { thorns } from "../kit/thorns.ts";

/** Pictures of the screen before a match, where the hunter faces the hiders. */

/** Cloth with a shine in its middle. It is larger than its frame, so its edges fade out. */
function meetingCard(brush: Brush, material: MaterialName, shine: string): void {
  const { context, width, height } = brush;
  brush.fill(material, box(0, 0, width, height, 4));
  const shade = context.createRadialGradient(width / 2, height * 0.42, width * 0.1, width / 2, height / 2, width * 0.8);
  shade.addColorStop(0, shine);
  shade.addColorStop(1, "rgba(0, 0, 0, 0.7)");
  context.fillStyle = shade;
  context.fillRect(0, 0, width, height);
  // From here on painting erases, so cloth and shade have to be finished before this step.
  context.globalCompositeOperation = "destination-out";
  for (const [fromX, fromY, toX, toY] of [
    [0, 0, width * 0.06, 0],
    [width, 0, width * 0.94, 0],
    [0, 0, 0, height * 0.08],
    [0, height, 0, height * 0.92],
  ]) {
    // Each pass clears one edge. At a width of 100 the left fade spans 6 pixels: the first 1.2
    // vanish entirely, the rest gradually.
    const fade = context.createLinearGradient(fromX, fromY, toX, toY);
    fade.addColorStop(0.2, "black");
    fade.addColorStop(1, "transparent");
    context.fillStyle = fade;
    context.fillRect(0, 0, width, height);
  }
}

const candleRing = (brush: Brush): void => {
  for (let i = 0; i < 8; i += 1) {
    const angle = (i / 8) * Math.PI * 2 - Math.PI / 2;
    const [x, y] = [72.5 + Math.cos(angle) * 52, 72.5 + Math.sin(angle) * 52];
    // The first flame, at the top, is the brightest, and they dim clockwise: the last has 2/9,
    // which the power below turns into an opacity of about 0.09.
    const bright = 1 - i / 9;
    // A separate canvas lets one opacity dim glow and flame together as a single image.
    const part = new Brush(40, 40);
    part.glow(20, 20, 20, "#ffb347", 0.8);
    flame(part, 20, 21, 11);
    brush.context.globalAlpha = bright ** 1.6;
    brush.context.drawImage(part.canvas, x - 20, y - 20, 40, 40);
    brush.context.globalAlpha = 1;
  }
};

export const meeting: Drawings = {
  "commercializeIV/vs_floor_4.png": (brush) => meetingCard(brush, "cloth", "rgba(150, 110, 220, 0.3)"),
  "commercializeIV/vs_floor_5.png": (brush) => thorns(brush, 24, 20),
  "commercializeIV/vs_floor_2.png": (brush) => meetingCard(brush, "night", "rgba(110, 140, 240, 0.3)"),
  "commercializeIV/vs_floor_1.png": (brush) => {
    brush.fill("iron", frameShape(brush, 5, 4), OUTLINE);
    for (const x of [5, 153]) for (const y of [5, 156]) rivet(brush, x, y, 3.4, "moon");
  },
  "commercializeIV/vs_loading.png": candleRing,
  "commercializeIV/vs_floor_3.png": candleRing,
};
