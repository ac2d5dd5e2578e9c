import type { LayoutRecord } from "../../engine/stage/LayoutRecord.ts";

interface Story {
  picture: { skin: string; scale: number };
  /** Clears in two seconds. `alpha`: before the story is played. */
  cover: { skin: string; y: number; alpha: number };
  lines: readonly { skin: string; x: number; y: number; width?: number; height?: number }[];
  /** Frame at which each line begins to show. */
  starts?: readonly number[];
  /** Frames that a line takes to appear. */
  fade?: number;
  linesEnd?: number;
  end?: number;
}

const PICTURE = 3;
const COVER = 4;
const FIRST_LINE = 5;

/**
 * One large picture that slowly grows while lines of text appear, one below the other.
 * Everything is drawn around the layout's origin.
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
            compId: PICTURE,
            props: { name: "cg", skin: picture.skin, ...centred, scaleX: picture.scale, scaleY: picture.scale },
          },
          ...lines.map((line, index) => ({
            type: "Image",
            compId: FIRST_LINE + index,
            props: { name: `font_0${index + 1}`, ...line, ...centred },
          })),
          { type: "Image", compId: COVER, props: { ...cover, ...centred, scaleX: 30, scaleY: 15 } },
        ],
      },
    ],
    animations: [
      {
        name: "ani1",
        frameRate: 30,
        action: 0,
        nodes: [
          { target: PICTURE, keyframes: { scaleX: grow, scaleY: grow, alpha: [[0, 1], [20, 1], [end, 1]] } },
          { target: COVER, keyframes: { alpha: [[0, 1], [60, 0]] } },
          ...lines.map((_, index) => {
            const start = starts[index];
            return {
              target: FIRST_LINE + index,
              keyframes: { alpha: [[0, 0], [start, 0], [start + fade, 1], [linesEnd, 1]] as const },
            };
          }),
        ],
      },
    ],
  } as const satisfies LayoutRecord;
}
