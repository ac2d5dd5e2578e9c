import type { MeshBuilder, Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";

/** Where a piece of furniture is built: it stands on the origin and looks towards -z. */
export interface Workshop {
  /** Solid and lit. */
  mesh: CastleMesh;
  /** Light itself: black is unseen. */
  glow: MeshBuilder;
  /** Flat marks on floors and walls: they wear a picture of their own. */
  marks: MeshBuilder;
  /** Shines on all that is near. Screen colour; `power` 1 is a good candlestick; metres. */
  light(at: Point, colour: string, power: number, range: number): void;
  /** The air shines round a flame. */
  halo(at: Point, radius: number): void;
  /** A soft tongue of a large fire, so many metres high. */
  tongue(at: Point, height: number): void;
  /** A place where flames leap and sparks rise. `size`: metres. */
  fire(at: Point, size: number): void;
  /** A chance value from 0 to 1 that stays the same for this piece. */
  dice(number: number): number;
}

export interface Piece {
  /** Width, height and depth of the body that stops walkers and looks; none if it is missing. */
  size?: Point;
  /** A wall: no camera gets past it, as they do past furniture and pillars. */
  bears?: true;
  build(shop: Workshop): void;
}
