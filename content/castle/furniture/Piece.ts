import type { MeshBuilder, Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";

/** Meshes and lights to which a piece of furniture is added. It stands on the origin and faces -z. */
export interface FurnitureBuilder {
  /** Solid, lit faces. */
  mesh: CastleMesh;
  /** Additively blended faces; black is invisible. */
  glow: MeshBuilder;
  /** Flat marks on floors and walls, with a texture of their own. */
  marks: MeshBuilder;
  /** Adds a lamp: colour in sRGB, `power` (1 is a candlestick) and range in metres. */
  light(at: Point, colour: string, power: number, range: number): void;
  /** Adds a glow round a flame. */
  halo(at: Point, radius: number): void;
  /** Adds a glowing tongue to a large fire. `height`: metres. */
  tongue(at: Point, height: number): void;
  /** Adds animated flames and sparks. `size`: metres. */
  fire(at: Point, size: number): void;
  /** A pseudorandom value from 0 to 1, constant for this piece. */
  random(number: number): number;
}

export interface Piece {
  /** Width, height and depth of the collider for characters and raycasts. */
  size?: Point;
  /** Whether it stops the camera like a wall. Other furniture thins out. */
  stopsCamera?: true;
  build(shop: FurnitureBuilder): void;
}
