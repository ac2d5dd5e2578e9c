import type { Container } from "pixi.js";

/** One thing that a node shows, beneath its children. */
export interface Layer {
  readonly view: Container;
  /** Called before each picture; does nothing while nothing changed. */
  update(): void;
}
