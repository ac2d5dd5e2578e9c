import { fittingClips } from "./fittingClips.ts";
import type { Prefab } from "./Prefab.ts";

/** Gives a model the clips of another file. Tracks for bones that it doesn't have are left out. */
export function shareClips(model: Prefab, from: Prefab): Prefab {
  const own = new Set(model.clips.map(({ name }) => name));
  const shared = fittingClips(
    model.root,
    from.clips.filter(({ name }) => !own.has(name)),
  );
  return { ...model, clips: [...model.clips, ...shared], marks: { ...from.marks, ...model.marks } };
}
