/*
 * Paints three small pictures from the same brushed face: a disc, a ticket and a splinter of
 * glass. All coordinates are fixed for a picture of 128 by 128 pixels. In each, the ground, the
 * face and the tints over it are drawn freely on a spare layer, which is then cut to shape and
 * laid on the brush, so nothing spills over the edge.
 */
import type { Canvas } from "@napi-rs/canvas";
import { Brush, type Shape } from "../kit/Brush.ts";
import { box, DARK, disc, OUTLINE, polygon } from "../kit/parts.ts";
import type { Sitter } from "./sitters.ts";

/** Draws with a shape as clipping mask. */
function clipTo(brush: Brush, shape: Shape, draw: (part: Brush) => void): void {
  // The layer is as large as the brush, so both share the same coordinates.
  const part = new Brush(brush.width, brush.height);
  draw(part);
  // This mode keeps the layer where the shape is painted and erases the rest. The shape must
  // therefore paint in a single fill, as a second one would erase the first. `draw` has to leave
  // `globalAlpha` at 1, or the whole layer would come out faint.
  part.context.globalCompositeOperation = "destination-in";
  part.context.fillStyle = "white";
  shape(part.context);
  brush.drawLayer(part.canvas);
}

/**
 * `x` and `y` are the middle of the face. The blur goes back to 0 at the end, so that the tints
 * drawn later cast no shadow.
 */
function place({ context }: Brush, face: Canvas, x: number, y: number, size: number): void {
  context.shadowColor = DARK;
  context.shadowBlur = 10;
  context.drawImage(face, x - size / 2, y - size / 2, size, size);
  context.shadowBlur = 0;
}

/** A round portrait for the rings and frames of the match and the menus. */
export function medallion(brush: Brush, { colour }: Sitter, face: Canvas): void {
  clipTo(brush, disc(64, 64, 62), (part) => {
    const { context } = part;
    const ground = context.createRadialGradient(58, 48, 8, 64, 64, 66);
    ground.addColorStop(0, colour);
    ground.addColorStop(1, "#0d0918");
    // One pixel wider than the mask of radius 62, so the disc's own soft edge is cut away.
    part.fill("night", disc(64, 64, 63));
    context.globalAlpha = 0.85;
    context.fillStyle = ground;
    context.fillRect(0, 0, 128, 128);
    context.globalAlpha = 1;
    place(part, face, 64, 64, 128);
    // Drawn after the face, so that its rim darkens too: clear up to a radius of 50, then up to 75
    // percent black at 63.
    const edge = context.createRadialGradient(64, 62, 50, 64, 64, 63);
    edge.addColorStop(0, "rgba(5, 3, 10, 0)");
    edge.addColorStop(1, "rgba(5, 3, 10, 0.75)");
    context.fillStyle = edge;
    context.fillRect(0, 0, 128, 128);
  });
}

/** A ticket for a trial match with the character. */
export function ticket(brush: Brush, { colour }: Sitter, face: Canvas): void {
  const { context } = brush;
  const sheet: Shape = (layer) => {
    box(12, 6, 104, 116, 5)(layer);
    // Punches a notch of radius 7 into either side, at x = 12 and 12 + 104 = 116, level with the
    // dashed line at y = 90. The mode is put back because the context is not this shape's own.
    layer.globalCompositeOperation = "destination-out";
    for (const x of [12, 116]) disc(x, 90, 7)(layer);
    layer.globalCompositeOperation = "source-over";
  };
  brush.fill("paper", sheet, OUTLINE);
  clipTo(brush, box(21, 14, 86, 70, 3), (part) => {
    part.fill("night", box(20, 12, 90, 74));
    part.glow(64, 44, 60, colour, 0.9);
    place(part, face, 64, 50, 92);
  });
  context.setLineDash([4, 3]);
  context.strokeStyle = "rgba(50, 36, 20, 0.7)";
  context.lineWidth = 1.2;
  // A rectangle only 0.1 high serves as the line to tear along. It spans 21 to 107, like the
  // window above it.
  context.strokeRect(21, 90, 86, 0.1);
  context.setLineDash([]);
  brush.text("体验", "ink", { y: 105, size: 26 });
}

/** A shard of a mirror with the character's face. */
export function shard(brush: Brush, { colour }: Sitter, face: Canvas): void {
  const edge = [22, 30, 58, 6, 104, 22, 118, 66, 92, 120, 46, 112, 10, 74];
  // The list alternates x and y. Each value moves a tenth of the way towards the middle at 64, and
  // y another 0.5 down: the corner (22, 30) becomes (26.2, 33.9), which leaves a rim of moon
  // silver.
  const glass = edge.map((value, i) => 64 + (value - 64) * 0.9 + (i % 2 ? 0.5 : 0));
  brush.fill("moon", polygon(...edge), OUTLINE);
  clipTo(brush, polygon(...glass), (part) => {
    const { context } = part;
    part.fill("night", box(0, 0, 128, 128, 0));
    part.glow(64, 50, 76, colour, 0.75);
    place(part, face, 66, 66, 122);
    context.fillStyle = "rgba(120, 150, 255, 0.1)";
    context.fillRect(0, 0, 128, 128);
    context.fillStyle = "rgba(235, 240, 255, 0.16)";
    polygon(60, 0, 84, 0, 20, 100, 0, 100, 0, 88)(context);
    polygon(96, 0, 102, 0, 30, 128, 22, 128)(context);
    context.strokeStyle = "rgba(240, 244, 255, 0.75)";
    context.lineWidth = 1.2;
    context.beginPath();
    // One path draws the forked crack: from the corner at the right to the fork at (80, 96), down
    // to (92, 120), back to the fork and out to (46, 112). The first `lineTo` after `beginPath`
    // merely sets the start.
    for (const [x, y] of [
      [118, 66],
      [92, 74],
      [80, 96],
      [92, 120],
      [80, 96],
      [46, 112],
    ] as const)
      context.lineTo(x, y);
    context.stroke();
  });
}
