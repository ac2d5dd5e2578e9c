import { icons } from "@iconify-json/game-icons";
import { Path2D, PathOp, StrokeCap, StrokeJoin } from "@napi-rs/canvas";
import { ownSymbols } from "./ownSymbols.ts";

/** Side of the square in which a symbol stands. */
export const SYMBOL_SIZE = 512;

/** The outline of a symbol: our own, or one from the icon set. */
export function symbolPath(name: string): Path2D {
  if (name in ownSymbols) {
    const lines = ownSymbols[name].map(([width, course]) => new Path2D(course).stroke({ width, cap: StrokeCap.Round, join: StrokeJoin.Round }));
    return lines.reduce((all, line) => all.op(line, PathOp.Union));
  }
  const body = icons.icons[name]?.body;
  const path = body && / d="([^"]+)"/.exec(body)?.[1];
  if (!path) throw new Error(`The icon set has no ${name}.`);
  return new Path2D(path);
}
