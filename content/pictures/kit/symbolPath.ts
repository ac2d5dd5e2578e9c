import { icons } from "@iconify-json/game-icons";
import { Path2D, PathOp, StrokeCap, StrokeJoin } from "@napi-rs/canvas";

type Line = readonly [width: number, course: string];

/** Symbols made of thick round lines, legible in the smallest icons, in the coordinates of the icon set. */
const OWN_SYMBOLS: Readonly<Record<string, readonly Line[]>> = {
  /** A marionette on strings. The strings end before the hands, since closed areas would be filled. */
  marionette: [
    [30, "M110 36H402"],
    [13, "M132 36L97 182M380 36L415 182M256 36V100"],
    [128, "M256 148V149"],
    [88, "M256 262V312"],
    [44, "M222 252L136 290L88 222M290 252L376 290L424 222"],
    [50, "M232 352L174 412L186 484M280 352L338 412L326 484"],
  ],
  /** A figure that crawls along the ground. */
  crawler: [
    [122, "M372 158V159"],
    [92, "M298 252L176 302"],
    [46, "M306 246L372 330L462 330"],
    [52, "M160 302L92 368L30 368M176 310L210 372L140 394"],
    [26, "M24 442H488"],
  ],
};

/** Side of the square that holds a symbol. */
export const SYMBOL_SIZE = 512;

/** The outline of a symbol, from our own or the icon set. */
export function symbolPath(name: string): Path2D {
  if (name in OWN_SYMBOLS) {
    const lines = OWN_SYMBOLS[name].map(([width, course]) => new Path2D(course).stroke({ width, cap: StrokeCap.Round, join: StrokeJoin.Round }));
    return lines.reduce((all, line) => all.op(line, PathOp.Union));
  }
  const body = icons.icons[name]?.body;
  const path = body && / d="([^"]+)"/.exec(body)?.[1];
  if (!path) throw new Error(`The icon set has no ${name}.`);
  return new Path2D(path);
}
