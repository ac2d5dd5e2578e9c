import type { LayoutTrack } from "../../engine/stage/LayoutRecord.ts";

/** Animation of a drawn card that shakes and turns over. The width differs between cards. */
export const cardFlip = {
  x: [[0, 0], [5, 0], [7, 5], [9, 6], [11, -5], [13, 0]],
  y: [[0, 0], [5, 0], [7, 7], [9, -8], [11, 5], [13, 0]],
  skewY: [[0, 0], [11, 0], [16, 50], [18, -15], [22, 0], [25, 10], [28, 0], [29, -1], [30, 0]],
  scaleY: [[0, 1], [5, 0.9], [11, 0.9], [17, 1.2], [23, 1.7], [28, 1.5], [30, 1.5], [40, 1.1], [42, 1.12], [43, 1.1]],
} as const satisfies LayoutTrack["keyframes"];
