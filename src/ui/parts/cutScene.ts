import type { LayoutRecord } from "../../engine/stage/LayoutRecord.ts";

interface Story {
  picture: { skin: string; scale: number };
  /** Cover that fades in two seconds. `alpha`: its value before the animation. */
  cover: { skin: string; y: number; alpha: number };
  lines: readonly { skin: string; x: number; y: number; width?: number; height?: number }[];
  /** Frame at which each line begins to appear. */
  starts?: readonly number[];
  /** Frames that a line takes to appear. */
  fade?: number;
  linesEnd?: number;
  end?: number;
}

const PICTURE_ID = 3;
const COVER_ID = 4;
const FIRST_LINE_ID = 5;

/**
 * Large picture that slowly grows while lines of text appear.
 * The layout's origin is its centre.
 */
export function cutScene({
  picture,
  cover,
  lines,
  starts = [60, 100, 140, 180, 220],
  fade = 20,
  linesEnd = 270,
  end = 270,
}: Story) {
  const centred = { anchorX: 0.5, anchorY: 0.5 };
  const grow = [[0, 1], [20, 1], [end, 1.1]] as const;
  return {
    type: "View",
    compId: 2,
    child: [
      {
        type: "Box",
        child: [
          {
            type: "Image",
            compId: PICTURE_ID,
            props: { name: "cg", skin: picture.skin, ...centred, scaleX: picture.scale, scaleY: picture.scale },
          },
          ...lines.map((line, index) => ({
            type: "Image",
            compId: FIRST_LINE_ID + index,
            props: { name: `font_0${index + 1}`, ...line, ...centred },
          })),
          { type: "Image", compId: COVER_ID, props: { ...cover, ...centred, scaleX: 30, scaleY: 15 } },
        ],
      },
    ],
    animations: [
      {
        name: "ani1",
        frameRate: 30,
        action: 0,
        nodes: [
          { target: PICTURE_ID, keyframes: { scaleX: grow, scaleY: grow, alpha: [[0, 1], [20, 1], [end, 1]] } },
          { target: COVER_ID, keyframes: { alpha: [[0, 1], [60, 0]] } },
          ...lines.map((_, index) => {
            const start = starts[index];
            return {
              target: FIRST_LINE_ID + index,
              keyframes: { alpha: [[0, 0], [start, 0], [start + fade, 1], [linesEnd, 1]] as const },
            };
          }),
        ],
      },
    ],
  } as const satisfies LayoutRecord;
}
