import { icons } from "@iconify-json/game-icons";

/** Side of the square in which a symbol stands. */
export const SYMBOL_SIZE = 512;

/** The outline of a symbol from the icon set, as an SVG path. */
export function symbolPath(name: string): string {
  const body = icons.icons[name]?.body;
  const path = body && / d="([^"]+)"/.exec(body)?.[1];
  if (!path) throw new Error(`The icon set has no ${name}.`);
  return path;
}
