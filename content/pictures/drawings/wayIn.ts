/*
 * Maps file paths to drawings for the loading screens, the consent popup and the lobby. Drawings
 * that share a layout come from common functions, while single pictures are written inside the
 * table. Many measures derive from the brush's width and height, but others are fixed and suit one
 * picture size. Later calls paint over earlier ones, and a clip is enclosed in save and restore so
 * that it ends before borders, captions or ribbons are added.
 */
import type { Brush, Shape } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { flame } from "../kit/flame.ts";
import { frameShape } from "../kit/frameShape.ts";
import { title } from "../kit/gameTitle.ts";
import { all, box, DARK, disc, OUTLINE, polygon, ring, rivet, stroke } from "../kit/parts.ts";

/** Pictures of the loading screens and the lobby. */

const button =
  (symbol: string, name: string) =>
  (brush: Brush): void => {
    // Measures are shares of the width alone. At width 100 the ring spans y 1 to 87 and the
    // caption sits at y = 84, so it overlaps the ring and must be painted after it.
    const { width: w } = brush;
    ring(brush, w / 2, w * 0.44, w * 0.43, "iron", "night");
    brush.symbol(symbol, "moon", w / 2, w * 0.4, w * 0.52, { outline: [DARK, w * 0.02] });
    brush.text(name, "freshPaper", { y: w * 0.84, size: w * 0.3, outline: [DARK, w * 0.06] });
  };

/** A card for one of the two game modes in the lobby. */
function modeCard(brush: Brush, name: string, hunter: boolean): void {
  const { context, width, height } = brush;
  const shape = polygon(8, 4, width - 4, 4, width - 14, height - 7, 4, height - 7);
  brush.fill(hunter ? "darkRed" : "night", shape, { outline: [DARK, 1.6], shadow: 3 });
  const [x, colour] = hunter ? [width - 60, "#ff4a32"] : [width - 54, "#ffb347"];
  context.save();
  context.beginPath();
  // The glow reaches far beyond the card, so it is clipped here. The clip must be gone before the
  // border is drawn, whose corner at width - 6 lies outside the clip's edge at width - 7.
  context.rect(5, 5, width - 12, height - 13);
  context.clip();
  brush.glow(x, height / 2, 120, colour, 0.5, 0.7);
  if (hunter) brush.symbol("claw-slashes", "red", x, height / 2, 104, { outline: [DARK, 1.6] });
  else {
    brush.fill("bone", box(x - 8, 34, 16, 34, 3), { outline: [DARK, 1.6] });
    flame(brush, x, 22, 13);
  }
  context.restore();
  brush.fill(
    hunter ? "red" : "gold",
    (layer) => {
      layer.lineWidth = 3;
      layer.strokeStyle = "white";
      layer.lineJoin = "round";
      layer.beginPath();
      // On an empty path the first lineTo only sets the starting point, so no moveTo is needed;
      // closePath then adds the fourth side.
      for (const [px, py] of [
        [9, 6],
        [width - 6, 6],
        [width - 15, height - 9],
        [6, height - 9],
      ])
        layer.lineTo(px, py);
      layer.closePath();
      layer.stroke();
    },
    { outline: [DARK, 0.8] },
  );
  // The emblem between the cards covers the hider's card up to x = 55.
  brush.text(name, "paleGold", {
    x: hunter ? 30 : 68,
    align: "left",
    title: true,
    size: 46,
    width: 170,
    y: height / 2 - 2,
    outline: [DARK, 2.2],
    shadow: 2,
  });
}

/** Rays from windows or a gate. */
const emblem = (brush: Brush): void => {
  const { context, width } = brush;
  brush.glow(55, 52, 56, "#8a5cff", 0.5);
  // The hunter's face fills the left half and the hider's the right. Clips intersect, so without
  // the restore in each round the second half would have nothing left to paint on.
  for (const hunter of [true, false]) {
    context.save();
    context.beginPath();
    context.rect(hunter ? 0 : width / 2, 0, width / 2, 104);
    context.clip();
    if (hunter) brush.filledSymbol("daemon-skull", "red", "darkRed", 55, 54, 98, { outline: [DARK, 2] });
    else brush.filledSymbol("terror", "bone", "ink", 55, 54, 104, { outline: [DARK, 2] });
    context.restore();
  }
  // This bar hides the seam between the halves. It is centred on x = 55 while the seam is at width
  // / 2, so the two meet when the picture is 110 wide.
  brush.fill("gold", polygon(53, 4, 57, 4, 56, 100, 54, 100), { outline: [DARK, 1] });
};

export const wayIn: Drawings = {
  // The layout shows it 15 pixels aside.
  "loading/logo_logo.png": (brush) => title(brush, 146, 133, -15),
  "loading/16+.png": (brush) => {
    const { width, height } = brush;
    brush.context.fillStyle = "#ffffff";
    brush.context.beginPath();
    brush.context.roundRect(0, 0, width, height, 26);
    brush.context.fill();
    brush.context.fillStyle = "#2f8f46";
    brush.context.beginPath();
    // The green plate is inset by 12 on each side, which leaves the white one visible as a border.
    brush.context.roundRect(12, 12, width - 24, height - 24, 18);
    brush.context.fill();
    brush.text("16+", "freshPaper", { y: 112, size: 124, width: 214 });
    brush.context.fillStyle = "#ffffff";
    brush.context.fillRect(26, 196, width - 52, 6);
    brush.text("适龄提示", "freshPaper", { y: 250, size: 52, width: 214 });
  },
  "loading/home_rivacy_agreement_1.png": button("locked-fortress", "隐私"),
  "loading/home_rivacy_agreement_2.png": button("scroll-unfurled", "协议"),
  "loading/home_sound_on.png": button("speaker", "声音"),
  "loading/home_sound_off.png": button("speaker-off", "静音"),
  "agree/popup_full_bright_emui.9.png": (brush) => {
    const { context, width, height } = brush;
    brush.fill("iron", box(1, 1, width - 2, height - 2, 5), { outline: [DARK, 1] });
    brush.fill("calmPaper", box(8, 8, width - 16, height - 16, 2));
    context.strokeStyle = "rgba(60, 34, 10, 0.5)";
    // The half-pixel offset lets a line one pixel wide fill whole pixels instead of blurring
    // across two.
    context.strokeRect(12.5, 12.5, width - 25, height - 25);
    for (const x of [5, width - 5]) for (const y of [5, height - 5]) rivet(brush, x, y, 2.4, "gold");
  },
  "game/home_chasing_mode.png": (brush) => modeCard(brush, "追捕者", true),
  "game/home_turtle_mode.png": (brush) => modeCard(brush, "躲藏者", false),
  "commercializeiii/home_pattern.png": emblem,
  "commercializeiii/home_amusement_park.png": (brush) => {
    const { context, width, height } = brush;
    brush.fill("paper", box(4, 4, width - 8, height - 10, 3), OUTLINE);
    brush.fill("night", box(10, 10, width - 20, height - 22, 2));
    context.save();
    context.beginPath();
    // The clip repeats the night box's rectangle, so the glow cannot spill onto the paper edge.
    context.rect(10, 10, width - 20, height - 22);
    context.clip();
    brush.glow(166, 62, 88, "#8a5cff", 0.75);
    const spokes: Shape[] = [disc(166, 62, 44, 41), disc(166, 62, 27, 25.5)];
    for (let i = 0; i < 12; i += 1) {
      const angle = (i / 12) * Math.PI * 2;
      spokes.push(stroke(1.6, 166, 62, 166 + Math.cos(angle) * 43, 62 + Math.sin(angle) * 43));
      // Cabins sit at reach 45, just past the spokes' 43, and hang 2 lower. For i = 3 the angle is
      // 90 degrees: the spoke ends at (166, 105) and the cabin is centred on (166, 109).
      spokes.push(disc(166 + Math.cos(angle) * 45, 62 + Math.sin(angle) * 45 + 2, 4.5));
    }
    brush.fill("moon", all(...spokes), { outline: [DARK, 1], opacity: 0.9 });
    brush.fill("iron", all(stroke(4, 166, 62, 144, 116), stroke(4, 166, 62, 188, 116)), { outline: [DARK, 1] });
    // The ribbon below starts at x = 0, left of the clip's edge at 10, so the clip has to end
    // here.
    context.restore();
    brush.text("午夜游乐园", "freshPaper", { x: 70, y: 44, size: 25, width: 114, outline: [DARK, 3] });
    brush.fill("redWax", polygon(0, 70, 116, 70, 108, 83, 116, 96, 0, 96), OUTLINE);
    brush.text("敬请期待", "freshPaper", { x: 56, y: 83, size: 21, width: 92 });
  },
  "commercializeIV/official_accounts.png": (brush) => {
    const { width, height } = brush;
    brush.fill("paper", box(8, 8, width - 16, height - 20, 4), OUTLINE);
    brush.fill("leather", frameShape(brush, 10, 5), { outline: [DARK, 1.4] });
    // The rivets sit 20 inside the paper's edges. The paper ends at height - 12, hence height - 32
    // at the bottom but 28 at the top.
    for (const x of [28, width - 28]) for (const y of [28, height - 32]) rivet(brush, x, y, 8, "iron");
    brush.glow(width / 2, 120, 180, "#ffb347", 0.35);
    brush.symbol("raven", "ink", width / 2 - 40, 118, 156);
    brush.filledSymbol("envelope", "freshPaper", "redWax", width / 2 + 60, 134, 92, { outline: ["#312c21", 2], shadow: 3, turn: -12 });
    brush.text("关注公众号", "ink", { y: 228, size: 46 });
    brush.text("第一时间收到城堡的消息", "ink", { y: 280, size: 32 });
  },
};
