import type { AnimationClip, Object3D } from "three";
import type { ClipMarks } from "./ClipMarks.ts";
import type { Material3D } from "./Material3D.ts";

/** A model, an effect or a scene as it was loaded. It never changes; copies are made of it. */
export interface Prefab {
  readonly root: Object3D;
  readonly clips: readonly AnimationClip[];
  /** By the clip's name. */
  readonly marks: Readonly<Record<string, ClipMarks>>;
  /** The looks of the library's materials, by their ids. */
  readonly materials: ReadonlyMap<string, Material3D>;
  /** Extras of the file's scene. */
  readonly extras: Readonly<Record<string, unknown>>;
}
