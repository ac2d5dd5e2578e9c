/*
 * Paints item pictures and maps each file path to its drawing in the table at the end. A drawing
 * receives a brush and lays down layers from back to front, starting with a glow or ring, so the
 * order of calls decides what covers what. Shapes are functions of the canvas context, and several
 * can be joined into one fill with a shared material and outline. Coordinates are fixed numbers
 * around the centre (64, 64) and do not scale with the brush.
 */
import type { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { flame } from "../kit/flame.ts";
import type { MaterialName } from "../kit/materials.ts";
import { all, box, DARK, disc, polygon, ring, stroke } from "../kit/parts.ts";

const THICK_OUTLINE = { outline: [DARK, 2.3], shadow: 2.5 } as const;
const THIN_OUTLINE = { outline: [DARK, 1.6] } as const;

/**
 * The sizes are half-axes, so 40 and 48 give an oval 80 by 96; turn is in radians. The fill colour
 * is the caller's business.
 */
const oval =
  (x: number, y: number, wide: number, high: number, turn = 0) =>
  (context: Brush["context"]): void => {
    context.beginPath();
    context.ellipse(x, y, wide, high, turn, 0, Math.PI * 2);
    context.fill();
  };

/** A ball of coloured glass with an element inside. */
const orb =
  (glass: MaterialName, symbol: string, light: string, size = 62) =>
  (brush: Brush): void => {
    const { context } = brush;
    brush.glow(64, 64, 64, light, 0.6);
    brush.fill(glass, disc(64, 64, 50), THICK_OUTLINE);
    // The shade grows from clear to 0.72 at the rim, with its bright spot up and left of the
    // centre. It precedes the symbol, which would otherwise be darkened too.
    brush.shadedDisc(49, [52, 46, 8], [64, 64, 50], { 0: "rgba(0, 0, 0, 0)", 0.6: "rgba(0, 0, 0, 0.3)", 1: "rgba(0, 0, 0, 0.72)" });
    brush.symbol(symbol, "freshPaper", 64, 66, size, THIN_OUTLINE);
    context.fillStyle = "rgba(255, 255, 255, 0.75)";
    context.beginPath();
    // The turn of -0.7, about 40 degrees anticlockwise, lays this highlight along the upper left
    // rim, above everything painted before.
    context.ellipse(42, 33, 13, 6, -0.7, 0, Math.PI * 2);
    context.fill();
  };

/** A clock with wings. */
function wingedClock(brush: Brush): void {
  brush.glow(64, 64, 64, "#ffb84d", 0.5);
  brush.symbol("angel-wings", "moon", 64, 58, 126, THICK_OUTLINE);
  // The knob ends at y = 36 and the case begins at y = 33, so the two merge into one silhouette.
  brush.fill("gold", all(disc(64, 70, 37), box(57, 22, 14, 14, 4)), THICK_OUTLINE);
  brush.fill("freshPaper", disc(64, 70, 28), THIN_OUTLINE);
  brush.fill("ink", all(stroke(5.5, 64, 70, 64, 50), stroke(5.5, 64, 70, 78, 77)));
}

/**
 * The guard follows blade and grip because it hides both joins: the blade ends between (39, 71)
 * and (57, 89), the grip starts at (43, 85), and the guard's stroke crosses there.
 */
function lightningSword(brush: Brush): void {
  brush.glow(64, 64, 64, "#9a6cff", 0.6);
  brush.fill("moon", polygon(116, 12, 110, 36, 57, 89, 39, 71, 92, 18), THICK_OUTLINE);
  brush.fill("leather", stroke(12, 43, 85, 22, 106), THICK_OUTLINE);
  brush.fill("gold", all(stroke(11, 28, 66, 62, 100), disc(19, 109, 9)), THICK_OUTLINE);
  brush.symbol("power-lightning", "crystal", 86, 86, 74, THICK_OUTLINE);
}

/**
 * The gold oval exceeds the violet one by 10 on both half-axes, which leaves an even frame. The
 * closing glint bypasses brush.fill, so its fillStyle must be set first.
 */
function magicMirror(brush: Brush): void {
  brush.glow(64, 56, 62, "#c8ccff", 0.5);
  brush.fill("gold", all(oval(64, 52, 40, 48), stroke(13, 64, 98, 64, 112), stroke(10, 44, 118, 84, 118)), THICK_OUTLINE);
  brush.fill("violet", oval(64, 52, 30, 38), THIN_OUTLINE);
  brush.symbol("ghost", "moon", 64, 54, 46, { opacity: 0.95 });
  brush.context.fillStyle = "rgba(255, 255, 255, 0.35)";
  polygon(42, 42, 60, 17, 69, 17, 41, 57)(brush.context);
}

function horn(brush: Brush): void {
  brush.glow(64, 64, 64, "#5ab8ff", 0.5);
  const body = (context: Brush["context"]): void => {
    context.beginPath();
    context.moveTo(12, 42);
    context.bezierCurveTo(16, 96, 62, 104, 100, 72);
    context.lineTo(76, 34);
    context.bezierCurveTo(54, 66, 30, 64, 20, 38);
    context.closePath();
    context.fill();
  };
  brush.fill("bone", body, THICK_OUTLINE);
  // These bands cover the bell's edge and the closing edge at the narrow end, so the body has to
  // be filled before them.
  brush.fill("gold", all(stroke(9, 73, 32, 101, 76), stroke(7, 44, 60, 38, 85), stroke(8, 11, 42, 21, 37)), THIN_OUTLINE);
  // The arcs run from about -63 to 6 degrees, up and right of the bell. Radii 25 and 38 at width
  // 6.5 leave a gap of 6.5.
  const wave = (reach: number) => (context: Brush["context"]) => {
    context.lineWidth = 6.5;
    context.lineCap = "round";
    context.strokeStyle = "white";
    context.beginPath();
    context.arc(82, 56, reach, -1.1, 0.1);
    context.stroke();
  };
  brush.fill("water", all(wave(25), wave(38)), THIN_OUTLINE);
}

/** Three links with lightning between them. */
function thunderChain(brush: Brush): void {
  brush.glow(64, 64, 64, "#9a6cff", 0.5);
  // The link is drawn around the origin, then placed by the transform; without save and restore,
  // the shifts and rotations would add up from link to link.
  const link = (middle: number) => (context: Brush["context"]) => {
    context.save();
    context.translate(middle, middle);
    context.rotate(Math.PI / 4);
    context.lineWidth = 10;
    context.strokeStyle = "white";
    context.beginPath();
    context.roundRect(-24, -14, 48, 28, 14);
    context.stroke();
    context.restore();
  };
  // The middle link comes last to lie over both neighbours. Centres are about 48 apart and a link
  // is 58 long including its stroke, so they overlap by 10.
  for (const middle of [30, 98, 64]) brush.fill("moon", link(middle), THICK_OUTLINE);
  brush.fill("crystal", polygon(88, 8, 50, 60, 66, 64, 40, 120, 92, 52, 74, 48, 104, 8), THICK_OUTLINE);
}

function lantern(brush: Brush): void {
  brush.glow(64, 70, 64, "#ff9a3d", 0.8);
  brush.fill("gold", (context) => {
    context.lineWidth = 6;
    context.strokeStyle = "white";
    context.beginPath();
    context.arc(64, 28, 19, Math.PI, 0);
    context.stroke();
  }, THICK_OUTLINE);
  brush.fill("darkRed", polygon(42, 44, 86, 44, 94, 100, 34, 100), THICK_OUTLINE);
  brush.glow(64, 76, 34, "#ffd87a", 0.9);
  flame(brush, 64, 78, 24);
  // The frame is painted after the glass and flame: its struts follow the slanted sides, and its
  // base covers the glass's lower edge at y = 100.
  brush.fill("gold", all(polygon(50, 26, 78, 26, 94, 47, 34, 47), box(28, 98, 72, 16, 4), stroke(4, 41, 46, 33, 100), stroke(4, 87, 46, 95, 100)), THICK_OUTLINE);
}

/** A pale cloud that rains blood. */
function redRain(brush: Brush): void {
  ring(brush, 64, 64, 63, "red", "darkRed");
  for (const [x, y] of [[42, 84], [64, 96], [86, 84]]) brush.symbol("drop", "red", x, y, 32, { outline: ["#ffd0b4", 1.8] });
  brush.fill("moon", all(disc(44, 54, 16), disc(64, 44, 21), disc(85, 54, 16), box(36, 50, 56, 20, 10)), THICK_OUTLINE);
}

/** A running figure, the symbol of the sprint button. */
function dashing(brush: Brush): void {
  ring(brush, 64, 64, 63, "gold", "night");
  brush.symbol("running-shoe", "paleGold", 64, 64, 88, THICK_OUTLINE);
}

/** A black coin with a violet symbol. */
function emblem(brush: Brush): void {
  brush.glow(64, 64, 64, "#9a6cff", 0.75);
  brush.fill("violetWax", disc(64, 64, 52), THICK_OUTLINE);
  brush.fill("darkIron", disc(64, 64, 43), THIN_OUTLINE);
  brush.symbol("batwing-emblem", "crystal", 64, 64, 74, THIN_OUTLINE);
}

function counter(brush: Brush): void {
  brush.glow(64, 64, 64, "#ffb84d", 0.45);
  brush.fill("bone", disc(64, 64, 52), THICK_OUTLINE);
  const notches = Array.from({ length: 6 }, (_, i) => {
    // The outer middle point reaches 52.5 instead of 51, so the notch bulges with the rim; for i =
    // 0 it is (116.5, 64). The inner side stays outside the red disc of radius 35.
    const at = (reach: number, turn: number) => [64 + Math.cos((i * Math.PI) / 3 + turn) * reach, 64 + Math.sin((i * Math.PI) / 3 + turn) * reach];
    return polygon(...at(51, -0.2), ...at(52.5, 0), ...at(51, 0.2), ...at(38, 0.2), ...at(38, -0.2));
  });
  brush.fill("redWax", all(...notches));
  brush.fill("redWax", disc(64, 64, 35), THIN_OUTLINE);
  brush.symbol("death-skull", "bone", 64, 64, 50, THIN_OUTLINE);
}

/** Items that no single symbol of the icon set shows clearly. */
export const relics: Drawings = {
  "gameiii/prop_101.png": orb("fire", "flame", "#ff4a32"),
  "gameiii/prop_102.png": orb("water", "drop", "#5ab8ff"),
  "gameiii/prop_103.png": orb("wind", "whirlwind", "#7cf0cc"),
  "gameiii/prop_104.png": orb("crystal", "power-lightning", "#9a6cff"),
  "gameiii/prop_30201.png": wingedClock,
  "gameiii/prop_30204.png": lightningSword,
  "gameiii/prop_30207.png": magicMirror,
  "gameiii/prop_30301.png": lantern,
  "gameiii/prop_30302.png": horn,
  "gameiii/prop_30304.png": thunderChain,
  "gameiii/skill_2006.png": redRain,
  "gameiii/i_2003_buff.jpg": dashing,
  "commercializeiii/goods_3.png": emblem,
  "commercializeiii/goods_4.png": counter,
};
