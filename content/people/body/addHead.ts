import { MathUtils, Vector3 } from "three";
import { addEyes } from "./addEyes.ts";
import type { Body } from "./Body.ts";
import type { Face } from "./Face.ts";
import { addHeadShape, gaussian, faceSurface, headSize, skullPoint } from "./head.ts";
import { faceWeights } from "./jaw.ts";
import { paintBackOfHead, paintFace } from "./paintFace.ts";

const { clamp } = MathUtils;

/** Heights of the mesh's rows, denser from the brow to the chin. */
const ROW_HEIGHTS = [
  1, 0.96, 0.84, 0.66, 0.48, 0.34, 0.22, 0.12, 0.02, -0.08, -0.17, -0.25, -0.31, -0.36, -0.42, -0.5, -0.57, -0.63, -0.7, -0.79, -0.88, -0.96, -1,
] as const;

/** Depth of the face's front as a share of the head's height. `side` runs from 0 and `y` from −1 to 1. */
function relief({ nose = 0.07, noseWide = 1, open = 0, age = 0 }: Face): (side: number, y: number) => number {
  /** 0 at the root of the nose, 1 at its tip. */
  const along = (y: number): number => clamp((0.06 - y) / 0.38, 0, 1);
  const ridge = (y: number): number => (y > -0.32 ? 0.28 * gaussian(0, y, 0, 0, 1, 0.16) + along(y) ** 1.25 : Math.exp(-(((y + 0.32) / 0.085) ** 2)));
  return (side, y) =>
    nose * 1.02 * ridge(y) * Math.exp(-((side / ((0.1 + 0.06 * along(y)) * noseWide)) ** 2)) +
    nose * 0.24 * gaussian(side, y, 0.17 * noseWide, -0.31, 0.07 * noseWide, 0.06) -
    // Eye sockets, brow, cheeks, lips and chin.
    0.042 * gaussian(side, y, 0.4, -0.05, 0.27, 0.15) +
    0.026 * gaussian(side, y, 0.36, 0.2, 0.42, 0.1) +
    0.02 * gaussian(side, y, 0.43, -0.26, 0.26, 0.07) +
    (0.03 - age * 0.012) * gaussian(side, y, 0.55, -0.32, 0.24, 0.17) +
    0.022 * gaussian(side, y, 0, -0.585, 0.3, 0.1) -
    0.014 * gaussian(side, y, 0, -0.72, 0.24, 0.05) -
    0.02 * open * gaussian(side, y, 0, -0.6, 0.2, 0.07) +
    0.036 * gaussian(side, y, 0, -0.87, 0.3, 0.15);
}

/** Adds a hider's head, whose face can smile and look afraid. */
export function addHead(body: Body, face: Face): void {
  const { jaw = 0.28, wide = 0.4, cheeks = 0.02, jowls = 0 } = face;
  body.skull = { wide, deep: 0.42, cheeks, jowls };
  const { height } = headSize(body);
  const front = body.skin.keep(body.skin.add(184, 232, paintFace(face)));
  body.skin.face = front;
  const back = body.skin.add(16, 60, paintBackOfHead(face.skin));
  const out = relief(face);
  addHeadShape(body, { front, back, jaw, relief: out, rows: ROW_HEIGHTS, columns: 20, weights: faceWeights(body) });
  addEyes(body, face, faceSurface(body, out));
  for (const side of [1, -1]) {
    const ear = skullPoint(body, 92 * side, -6);
    body.add({
      columns: 10,
      rows: 4,
      paint: back,
      bones: ["Bip001 Head"],
      flat: true,
      // A shell that stands off behind and narrows towards the lobe.
      at: (u, v) => {
        const [a, b] = [u * Math.PI * 2, v * Math.PI];
        const up = Math.cos(a) * Math.sin(b);
        const ahead = Math.sin(a) * Math.sin(b) * (1 + 0.35 * up);
        return new Vector3(
          (Math.cos(b) * height * 0.03 - ahead * height * 0.035) * side,
          up * height * 0.105,
          ahead * height * 0.06 - up * height * 0.015,
        ).add(ear);
      },
    });
  }
}
