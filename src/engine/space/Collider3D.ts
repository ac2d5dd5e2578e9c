import { Component3D } from "./Component3D.ts";
import type { ColliderShape } from "./ColliderShape.ts";

/** Something that rays hit. It stands still unless its node, or one above it, is moved by its transform. */
export class Collider3D extends Component3D {
  shape: ColliderShape | undefined;
  group = ~0;
  mask = ~0;

  moved(): void {}
}
