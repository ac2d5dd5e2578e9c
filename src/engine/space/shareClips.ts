import { fittingClips } from "./fittingClips.ts";
import type { Prefab } from "./Prefab.ts";

/** Adds the clips of another file to a model, without tracks for missing bones. */
export function shareClips(model: Prefab, from: Prefab): Prefab {
  const own = new Set(model.clips.map(({ name }) => name));
  const shared = fittingClips(
    model.root,
    from.clips.filter(({ name }) => !own.has(name)),
  );
  return { ...model, clips: [...model.clips, ...shared], marks: { ...from.marks, ...model.marks } };
}
