import { AnimationClip, type Object3D } from "three";

/** The clips without tracks for nodes that aren't below `root`. */
export function fittingClips(root: Object3D, clips: readonly AnimationClip[]): AnimationClip[] {
  const names = new Set<string>();
  root.traverse(({ name }) => names.add(name));
  return clips.map(({ name, duration, tracks }) => {
    const fitting = tracks.filter((track) => names.has(track.name.slice(0, track.name.indexOf("."))));
    return new AnimationClip(name, duration, fitting);
  });
}
