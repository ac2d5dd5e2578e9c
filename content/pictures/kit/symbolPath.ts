import { icons } from "@iconify-json/game-icons";
import { Path2D } from "@napi-rs/canvas";
import { marionettePath } from "./marionettePath.ts";

/** Side of the square in which a symbol stands. */
export const SYMBOL_SIZE = 512;

/** The outline of a symbol: our own marionette, or one from the icon set. */
export function symbolPath(name: string): Path2D {
  if (name === "marionette") return marionettePath();
  const body = icons.icons[name]?.body;
  const path = body && / d="([^"]+)"/.exec(body)?.[1];
  if (!path) throw new Error(`The icon set has no ${name}.`);
  return new Path2D(path);
}
