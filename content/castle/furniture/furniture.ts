/*
 * Gathers the tables of all furniture groups into one and looks pieces up by name. Names must be
 * unique across the groups, since a later table silently replaces an equal name from an earlier
 * one.
 */
import { BEDROOMS } from "./bedrooms.ts";
import { CUPBOARDS } from "./cupboards.ts";
import { CURIOS } from "./curios.ts";
import { FORSAKEN } from "./forsaken.ts";
import { GROWING } from "./growing.ts";
import { HANGING } from "./hanging.ts";
import { HIDE_POINTS } from "./hidePoints.ts";
import { LIGHTS } from "./lights.ts";
import { TRACES } from "./marks.ts";
import { MARTIAL } from "./martial.ts";
import { ON_WALLS } from "./onWalls.ts";
import type { Piece } from "./Piece.ts";
import { STONEWORK } from "./stonework.ts";
import { STREWN } from "./strewn.ts";
import { TABLES } from "./tables.ts";

const ALL: Record<string, Piece> = {
  ...LIGHTS,
  ...TABLES,
  ...CUPBOARDS,
  ...BEDROOMS,
  ...STONEWORK,
  ...MARTIAL,
  ...CURIOS,
  ...GROWING,
  ...ON_WALLS,
  ...HIDE_POINTS,
  ...FORSAKEN,
  ...HANGING,
  ...STREWN,
  ...TRACES,
};

/**
 * Throws on an unknown name, so a misspelt kind is reported by name and callers needn't check for
 * undefined.
 */
export function pieceOf(kind: string): Piece {
  const piece = ALL[kind];
  if (!piece) throw new Error(`There is no furniture called ${kind}`);
  return piece;
}
