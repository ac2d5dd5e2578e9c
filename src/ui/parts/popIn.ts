import type { LayoutAnimation } from "../../engine/stage/LayoutRecord.ts";

/** Animation of an appearing button. */
export function popIn(target: number) {
  const scale = [[0, 0], [3, 1.1], [5, 1]] as const;
  return {
    name: "ani1",
    frameRate: 30,
    action: 0,
    nodes: [{ target, keyframes: { scaleX: scale, scaleY: scale, alpha: [[0, 0], [3, 1]] } }],
  } as const satisfies LayoutAnimation;
}
