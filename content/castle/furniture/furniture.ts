import { FORSAKEN } from "./forsaken.ts";
import { HANGING } from "./hanging.ts";
import { HIDEOUTS } from "./hideouts.ts";
import { LIGHTS } from "./lights.ts";
import { TRACES } from "./marks.ts";
import type { Piece } from "./Piece.ts";
import { STATELY } from "./stately.ts";
import { WOODEN } from "./wooden.ts";

const ALL: Record<string, Piece> = { ...LIGHTS, ...WOODEN, ...STATELY, ...HIDEOUTS, ...FORSAKEN, ...HANGING, ...TRACES };

export function pieceOf(kind: string): Piece {
  const piece = ALL[kind];
  if (!piece) throw new Error(`There is no furniture called ${kind}`);
  return piece;
}
