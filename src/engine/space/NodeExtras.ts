import type { ColliderShape } from "./ColliderShape.ts";
import type { ParticleSettings } from "./ParticleSettings.ts";
import type { SwingSettings } from "./SwingSettings.ts";

/** A box that stands straight: its low corner, then its high one. */
export type Space = readonly [x0: number, y0: number, z0: number, x1: number, y1: number, z1: number];

/** From where a room is seen: a space for the camera, and one round the doors through which it has to look. */
export type Outlook = readonly [...from: Space, ...through: Space];

/** Of a body's piece: the first of its corners in the index, how many there are, the box round it in the world, and whether it frames an opening. */
export type PieceRecord = readonly [first: number, count: number, ...space: Space, isJamb?: number];

/** What model files say about a node besides its place and body. */
export interface NodeExtras {
  name?: string;
  particles?: ParticleSettings;
  swing?: SwingSettings;
  /** Address of another file, a copy of which stands below this node as its last child. */
  instance?: string;
  /** Plays the file's clips. */
  animator?: boolean;
  /** The clip that starts whenever the node is turned on. */
  autoplay?: string;
  collider?: ColliderShape["kind"];
  /** Not drawn. */
  hidden?: boolean;
  /** Drawn only while the camera has one of these: for the rooms of a large building. */
  seenFrom?: readonly Outlook[];
  /** What can be see-through while the rest of the body isn't. Only of one that never moves. */
  pieces?: readonly PieceRecord[];
  /** Stays off until the game turns it on. */
  off?: boolean;
  light?: {
    kind: "point" | "directional";
    colour?: string;
    intensity?: number;
    range?: number;
    decay?: number;
    baked?: boolean;
  };
  camera?: { fieldOfView?: number; near?: number; far?: number };
  /** Faces the camera; "y" only turns about the vertical. */
  billboard?: boolean | "y";
}
