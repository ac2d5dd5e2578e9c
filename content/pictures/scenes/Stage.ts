import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Zone } from "../../castle/Zone.ts";

/** Red, green and blue, linear; 1 is white. */
export type Light = readonly [number, number, number];

/** What a scene's picture is taken of. */
export interface Stage {
  zones: readonly Zone[];
  /** `fieldOfView`: degrees from the upper to the lower edge. */
  camera: { at: Point; towards: Point; fieldOfView: number };
  /** What lies behind everything, by direction. */
  sky?: (x: number, y: number, z: number) => Light;
  /** Moon or sun: where it stands as seen from the scene, how bright, and how soft its shadows are. */
  sun?: { from: Point; light: Light; soft?: number };
  /** Light that comes from everywhere. */
  ambient: Light;
  /** How much light the air catches on each metre, and how high the mist lies, in metres (everywhere without one). */
  air?: { density: number; height?: number };
}
