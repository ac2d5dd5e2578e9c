import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Returns a function that finds the parts of a list cell by name. */
export const partsOf =
  (cell: Node2D) =>
  <Part extends Node2D>(name: string): Part =>
    cell.getChildByName<Part>(name)!;
