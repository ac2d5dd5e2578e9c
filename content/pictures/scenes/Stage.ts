import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Zone } from "../../castle/Zone.ts";

/** Linear RGB; 1 is white. */
export type Light = readonly [number, number, number];

/** A scene and its lighting, for the path tracer. */
export interface Stage {
  zones: readonly Zone[];
  /** `fieldOfView`: vertical, in degrees. */
  camera: { at: Point; towards: Point; fieldOfView: number };
  /** Light of the background for a direction. */
  sky?: (x: number, y: number, z: number) => Light;
  /** Moon or sun: its direction, its light and the blur of its shadows. */
  sun?: { from: Point; light: Light; soft?: number };
  /** Ambient light. */
  ambient: Light;
  /** Mist: light scattered on each metre, and the height in metres over which it thins out. */
  air?: { density: number; height?: number };
}
