import type { ColliderShape } from "./ColliderShape.ts";
import type { ParticleSettings } from "./ParticleSettings.ts";
import type { SwingSettings } from "./SwingSettings.ts";

/** An axis-aligned box: its minimum and maximum. */
export type Space = readonly [x0: number, y0: number, z0: number, x1: number, y1: number, z1: number];

/** A view into a room: the space that the camera is in, and the bounds of the doors it has to look through. */
export type Outlook = readonly [...from: Space, ...through: Space];

/** A `BodyPiece`: its range of corners in the index, its bounds in world axes, and whether it frames an opening. */
export type PieceRecord = readonly [first: number, count: number, ...space: Space, isJamb?: number];

/** Extras of a node in a model file. */
export interface NodeExtras {
  name?: string;
  particles?: ParticleSettings;
  swing?: SwingSettings;
  /** Address of another file, which is added as the last child. */
  instance?: string;
  /** Whether it plays the clips of the file. */
  animator?: boolean;
  /** Clip that starts whenever the node is enabled. */
  autoplay?: string;
  collider?: ColliderShape["kind"];
  /** Not drawn. */
  hidden?: boolean;
  /** Views from which it is drawn: for the rooms of a large building. */
  seenFrom?: readonly Outlook[];
  /** Parts that can become transparent by themselves. Only for static bodies. */
  pieces?: readonly PieceRecord[];
  /** Whether the node starts inactive. */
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
  /** Turns the node to the camera; "y" only about the vertical axis. */
  billboard?: boolean | "y";
}
