/*
 * Composes the larger pictures of a character in layers, from back to front: ground, coloured
 * light, the figure, then darkening and ornaments. The order of the calls is the order of the
 * layers, so moving one changes what covers what. The functions draw on the brush they are given
 * and return nothing; finishing and writing it is the caller's task. The figure arrives already
 * brushed, and the sitter supplies the colour of the light.
 */
import type { Canvas } from "@napi-rs/canvas";
import { frameShape } from "../kit/frameShape.ts";
import { star } from "../kit/star.ts";
import type { Brush } from "../kit/Brush.ts";
import type { MaterialName } from "../kit/materials.ts";
import { box, DARK, disc, fadingLine, polygon, rivet } from "../kit/parts.ts";
import { darkenBelow, halo, vignette, withAdditiveBlending } from "./backdrop.ts";
import type { Sitter } from "./sitters.ts";

const FIGURE_LOOK = { outline: [DARK, 1], shadow: 5 } as const;

/** An empty card. The character is a separate picture over it. */
export function emptyCard(brush: Brush, frame: MaterialName, ground: MaterialName, glow: string): void {
  const { width, height } = brush;
  // The inner line and the rivets have to stand out from the frame, so a gold frame gets pale gold
  // and another frame gets gold.
  const bright = frame === "gold" ? "paleGold" : "gold";
  brush.fill(ground, box(4, 4, width - 8, height - 8, 12), { shadow: 3 });
  withAdditiveBlending(brush, () => brush.glow(width / 2, height * 0.36, width * 0.5, glow, 0.4, 1.5));
  vignette(brush, 0.85);
  brush.fill(frame, frameShape(brush, 9, 10), { outline: [DARK, 1.2] });
  brush.fill(bright, (context) => {
    context.strokeStyle = "white";
    context.lineWidth = 1.6;
    context.strokeRect(15, 15, width - 30, height - 30);
  });
  // The diamonds reach 13 pixels from their middles, so with middles 13 from the edges their outer
  // tips just touch the border: 13 - 13 = 0.
  for (const x of [13, width - 13]) {
    for (const y of [13, height - 13]) {
      brush.fill(frame, polygon(x - 13, y, x, y - 13, x + 13, y, x, y + 13), { outline: [DARK, 1] });
      rivet(brush, x, y, 4, bright);
    }
  }
}

/** The whole figure with its halo, on a transparent ground. */
export function onCard(brush: Brush, sitter: Sitter, figure: Canvas): void {
  halo(brush, sitter, brush.width / 2, 128, 84);
  brush.drawLayer(figure, FIGURE_LOOK);
  darkenBelow(brush, 330, 0.95);
}

/** The name at the foot of the card. */
export function nameOnCard(brush: Brush, name: string, material: MaterialName): void {
  const { width } = brush;
  const y = 428;
  // The strength is already at 1, so the second, identical glow is what deepens the dark ground
  // behind the letters.
  brush.glow(width / 2, y, 128, DARK, 1, 0.34);
  brush.glow(width / 2, y, 128, DARK, 1, 0.34);
  // The two lines run at 428 - 27 = 401 and 428 + 27 = 455, each with a small diamond on its
  // middle.
  for (const line of [y - 27, y + 27]) {
    fadingLine(brush, width / 2, line, 220, 1.6, material === "gold" ? "#f3cf7a" : "#c9c6e6");
    brush.fill(material, polygon(width / 2 - 6, line, width / 2, line - 4, width / 2 + 6, line, width / 2, line + 4), {
      outline: [DARK, 0.8],
    });
  }
  // Gold lettering is drawn in pale gold, although the diamonds beside it use the material as
  // given. Other materials serve for both.
  brush.text(name, material === "gold" ? "paleGold" : material, { title: true, y, size: 42, width: 208, outline: [DARK, 1.8], shadow: 3 });
}

/** The figure from head to knees, on a painted ground. */
export function portrait(brush: Brush, sitter: Sitter, figure: Canvas): void {
  ground(brush, sitter);
  halo(brush, sitter, brush.width / 2, 138, 112);
  brush.drawLayer(figure, FIGURE_LOOK);
  darkenBelow(brush, 300, 0.75);
  vignette(brush, 0.8);
}

/** A portrait under the stars, for the fortune teller. */
export function starPortrait(brush: Brush, sitter: Sitter, figure: Canvas): void {
  const { context, width, height } = brush;
  // The copy makes the ground blue for everyone. The halo further down still takes the sitter's
  // own colour.
  ground(brush, { ...sitter, colour: "#4a4ac8" });
  for (let i = 0; i < 130; i += 1) {
    // Multiples of these fractions, taken modulo 1, scatter the stars evenly and alike on each
    // run. Star 1 lies at 0.618 of the width and 0.055 of the height, with a size of 0.95; sizes
    // run from 0.6 to 2.
    const [x, y, size] = [((i * 0.618034) % 1) * width, ((i * 0.754878 + 0.3) % 1) * height, 0.6 + (i % 5) * 0.35];
    // Every fourth star, beginning with the first, is golden: 33 of the 130.
    context.fillStyle = i % 4 ? "rgba(220, 226, 255, 0.8)" : "rgba(255, 224, 150, 0.95)";
    disc(x, y, size)(context);
  }
  halo(brush, sitter, width / 2, 138, 112);
  brush.drawLayer(figure, FIGURE_LOOK);
  darkenBelow(brush, 300, 0.6);
  vignette(brush, 0.6);
  // These stars come after the darkening and the vignette, which would otherwise dim them.
  for (const [x, y, size] of [
    [40, 300, 13],
    [262, 262, 10],
    [30, 60, 9],
    [268, 46, 13],
    [250, 372, 12],
    [58, 392, 9],
  ] as const) {
    withAdditiveBlending(brush, () => brush.glow(x, y, size * 2.2, "#ffd070", 0.6));
    brush.fill("paleGold", star(x, y, size, 4), { outline: [DARK, 0.6] });
  }
}

/**
 * Fills the whole picture, so it has to run before anything else is drawn. Of the sitter it uses
 * the colour alone: one wide glow behind the head and a weaker one rising from the foot.
 */
function ground(brush: Brush, { colour }: Sitter): void {
  const { width, height } = brush;
  brush.fill("night", box(0, 0, width, height, 0));
  withAdditiveBlending(brush, () => {
    brush.glow(width / 2, 150, width * 0.95, colour, 0.5);
    brush.glow(width / 2, height, width * 0.9, colour, 0.3, 0.5);
  });
}

/** The hunter on a transparent ground, for the meeting before a match. */
export function menace(brush: Brush, { colour }: Sitter, figure: Canvas): void {
  const { width } = brush;
  withAdditiveBlending(brush, () => brush.glow(width / 2, 170, width * 0.66, colour, 0.75));
  brush.drawLayer(figure, FIGURE_LOOK);
}

/** The character on the gift of the seventh day, on a transparent ground. */
export function prize(brush: Brush, { colour }: Sitter, figure: Canvas): void {
  withAdditiveBlending(brush, () => brush.glow(brush.width / 2, 220, 150, colour, 0.5, 1.4));
  brush.drawLayer(figure, FIGURE_LOOK);
}
