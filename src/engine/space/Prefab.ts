import type { AnimationClip, Object3D } from "three";
import type { ClipMarks } from "./ClipMarks.ts";
import type { Material3D } from "./Material3D.ts";

/** A loaded model, effect or scene. Immutable; the game uses copies. */
export interface Prefab {
  readonly root: Object3D;
  readonly clips: readonly AnimationClip[];
  /** By name of the clip. */
  readonly marks: Readonly<Record<string, ClipMarks>>;
  /** By the id of the library's material. */
  readonly materials: ReadonlyMap<string, Material3D>;
  /** Extras of the scene in the file. */
  readonly extras: Readonly<Record<string, unknown>>;
}
