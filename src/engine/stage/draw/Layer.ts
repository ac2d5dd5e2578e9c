import type { Container } from "pixi.js";

/** A part of a node's own drawing, below its children. */
export interface Layer {
  readonly view: Container;
  /** Called before each picture. Does nothing without changes. */
  update(): void;
}
