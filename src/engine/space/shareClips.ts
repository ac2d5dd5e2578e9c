import { AnimationClip } from "three";
import type { Prefab } from "./Prefab.ts";

/** Gives a model the clips of another file. Tracks for bones that it doesn't have are left out. */
export function shareClips(model: Prefab, from: Prefab): Prefab {
  const names = new Set<string>();
  model.root.traverse(({ name }) => names.add(name));
  const own = new Set(model.clips.map(({ name }) => name));
  const shared = from.clips
    .filter(({ name }) => !own.has(name))
    .map(({ name, duration, tracks }) => {
      const fitting = tracks.filter((track) => names.has(track.name.slice(0, track.name.indexOf("."))));
      return new AnimationClip(name, duration, fitting);
    });
  return { ...model, clips: [...model.clips, ...shared], marks: { ...from.marks, ...model.marks } };
}
