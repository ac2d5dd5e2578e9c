import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Finds what a cell of a list consists of, by name. */
export const partsOf =
  (cell: Node2D) =>
  <Part extends Node2D>(name: string): Part =>
    cell.getChildByName<Part>(name)!;
