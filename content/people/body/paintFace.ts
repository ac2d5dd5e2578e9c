/*
 * Paints the skin of a head in layers, from flat colour through broad light and shadow to the
 * features, with later layers covering earlier ones. The face and the back of the head share the
 * same lighting, so their shading agrees where they meet. Brow, socket, cheek and wrinkles are
 * drawn once for a half face and mirrored, while nose and mouth are drawn across the middle.
 */
import { MathUtils } from "three";
import { fill } from "./cloth.ts";
import type { Face } from "./Face.ts";
import { paintMouth } from "./paintMouth.ts";
import type { Brush, Paint } from "./Skin.ts";
import { spot } from "./spot.ts";

const { degToRad } = MathUtils;

/** Positions on the picture of a face, as shares: distance from the middle, and from the crown. */
const FACE_PLACES = { eyeAside: 0.198, eyeDown: 0.53, browDown: 0.415, noseDown: 0.672 } as const;

/**
 * Centres of the stubble patches, as shares of width and height.
 */
const STUBBLE = [
  [0.5, 0.9],
  [0.3, 0.85],
  [0.7, 0.85],
  [0.5, 0.74],
] as const;

/** Paints a face without the eyes, which are separate meshes. */
export function paintFace(face: Face): Paint {
  return (brush, width, height) => {
    fill(brush, width, height, face.skin);
    // Comes before the light, so highlights and shadows also tint the stubble.
    if (face.stubble) for (const [x, y] of STUBBLE) spot(brush, width * x, height * y, width * 0.25, face.stubble, 0.75);
    paintLight(brush, width, height);
    for (const side of [-1, 1]) {
      // Moving the origin to the middle before mirroring makes x run outwards on both sides.
      // Without the restore, the second side would start from the first one's transform.
      brush.save();
      brush.translate(width / 2, 0);
      brush.scale(side, 1);
      paintSide(brush, face, width, height, side);
      brush.restore();
    }
    paintNose(brush, face, width, height);
    paintMouth(brush, face, width, height);
    // Runs last, with the origin back at the upper left, so extras lie over all features.
    face.more?.(brush, width, height);
  };
}

/** Skin that continues the edges of the face's picture. */
export const paintBackOfHead =
  (skin: string): Paint =>
  (brush, width, height) => {
    fill(brush, width, height, skin);
    // The shadows of the face, narrowed to the line where its picture ends.
    brush.scale(60, 1);
    // The spots take their size from the width passed here, not from this picture's own. At 120 by
    // 100, the light is laid out 80 wide, but only its first 120 / 60 = 2 units are visible,
    // stretched over the whole picture.
    paintLight(brush, height * 0.8, height);
  };

/** Light on brow, cheeks and chin, shadow on temples, jaw and sockets, and redder skin in the middle. */
function paintLight(brush: Brush, width: number, height: number): void {
  const at = (x: number, y: number, radius: number, colour: string, tall = 1): void =>
    spot(brush, x * width, y * height, radius * width, colour, tall);
  at(0.5, 0.64, 0.46, "rgba(235,90,70,0.2)", 0.4);
  at(0.5, 0.27, 0.32, "rgba(255,240,210,0.24)", 0.6);
  for (const side of [0, 1]) {
    // Centred on the edge itself, so the shadow is deepest there and fades inwards.
    at(side, 0.5, 0.2, "rgba(150,55,60,0.2)", 2.6);
    at(side * 0.78 + 0.11, 0.93, 0.28, "rgba(150,55,60,0.2)", 0.9);
    at(side * 0.44 + 0.28, 0.635, 0.11, "rgba(255,238,212,0.22)", 0.6);
  }
  at(0.5, 1.03, 0.36, "rgba(150,50,55,0.24)", 0.26);
  at(0.5, 0.915, 0.1, "rgba(255,240,215,0.2)", 0.7);
}

/** Paints brow, socket and cheek of one side; x runs outwards from the middle of the face. */
function paintSide(brush: Brush, face: Face, width: number, height: number, side: number): void {
  const { browTilt = 0, browWeight = 1, browLift = 0, eyeSize = 1, blush, age = 0 } = face;
  const [x, y] = [width * FACE_PLACES.eyeAside, height * FACE_PLACES.eyeDown];
  if (blush) spot(brush, width * 0.27, height * 0.67, width * 0.14, blush, 0.8);
  spot(brush, x, y - height * 0.02, width * 0.18 * eyeSize, "rgba(150,55,64,0.26)", 0.92);
  spot(brush, width * 0.075, y - height * 0.025, width * 0.06, "rgba(150,55,64,0.16)", 1.3);

  // The brow follows the eye's size at half strength: `eyeSize` 1.4 makes it 1.2 times as long.
  const half = width * 0.135 * (0.5 + eyeSize * 0.5);
  const thick = height * 0.021 * browWeight;
  brush.save();
  // Larger eyes push the brow up, by 0.03 of the height at `eyeSize` 1.5. `browLift` raises just
  // the brow on the picture's right, which gives an uneven look.
  brush.translate(x, height * (FACE_PLACES.browDown - (eyeSize - 1) * 0.06 - (side > 0 ? browLift : 0)));
  // Since y points down, a positive tilt raises the outer end, on both sides alike because of the
  // mirroring.
  brush.rotate(degToRad(-browTilt));
  // Offset of the brow's middle line, negative being up: about -0.7 `thick` at the inner end, -1.1
  // near the middle and +0.2 at the outer end.
  const arch = (share: number): number => -thick * 1.1 * Math.sin(Math.PI * Math.min(1, share * 0.85 + 0.12)) + (share - 0.5) * 2 * thick * 0.3;
  brush.fillStyle = face.brows;
  brush.beginPath();
  // The upper edge runs outwards and the lower one back, forming a closed outline that tapers from
  // 1.45 to 0.23 `thick`.
  for (let i = 0; i <= 10; i += 1) brush.lineTo(-half + (2.05 * half * i) / 10, arch(i / 10) - thick * (0.75 - 0.6 * (i / 10) ** 2));
  for (let i = 10; i >= 0; i -= 1) brush.lineTo(-half + (2.05 * half * i) / 10, arch(i / 10) + thick * (0.7 - 0.62 * (i / 10)));
  brush.fill();
  // Reuses the brow's outline to keep the hairs inside it, until the restore below lifts the clip.
  brush.clip();
  // Hairs along the brow.
  brush.strokeStyle = "rgba(20,8,12,0.16)";
  brush.lineWidth = 1;
  for (let i = 0; i < 9; i += 1) {
    const [share, root] = [i / 10, -half + (1.9 * half * i) / 10];
    brush.beginPath();
    brush.moveTo(root, arch(share) + thick * 0.5);
    brush.lineTo(root + half * 0.26, arch(share) - thick * (0.6 - 0.4 * share));
    brush.stroke();
  }
  brush.restore();

  if (age === 0) return;
  brush.lineCap = "round";
  // Points are shares of the picture, but `line` is a plain width that doesn't grow with it. `age`
  // scales the opacity.
  const fold = (alpha: number, line: number, ...points: readonly [number, number, number, number, number, number]): void => {
    const [ax, ay, bx, by, cx, cy] = points;
    brush.strokeStyle = `rgba(85,32,38,${alpha * age})`;
    brush.lineWidth = line;
    brush.beginPath();
    brush.moveTo(ax * width, ay * height);
    brush.quadraticCurveTo(bx * width, by * height, cx * width, cy * height);
    brush.stroke();
  };
  fold(0.55, 2.4, 0.095, 0.675, 0.17, 0.72, 0.185, 0.81);
  fold(0.4, 1.8, 0.1, 0.6, 0.2, 0.645, 0.31, 0.585);
  // This fold and the next start at x = 0, where they join their mirrored halves into one crease
  // across the forehead.
  fold(0.3, 1.6, 0, 0.3, 0.13, 0.285, 0.25, 0.315);
  fold(0.25, 1.4, 0, 0.245, 0.12, 0.232, 0.21, 0.255);
  fold(0.4, 1.4, 0.345, 0.52, 0.38, 0.515, 0.4, 0.5);
  fold(0.4, 1.4, 0.345, 0.545, 0.38, 0.555, 0.4, 0.565);
}

function paintNose(brush: Brush, { noseWide = 1 }: Face, width: number, height: number): void {
  const [x, y] = [width / 2, height * FACE_PLACES.noseDown];
  // Every radius and sideways offset below derives from this, so `noseWide` widens the whole nose
  // but leaves its height positions alone.
  const half = width * 0.062 * noseWide;
  for (const side of [-1, 1]) {
    spot(brush, x + side * half * 1.35, y - height * 0.05, half * 0.95, "rgba(160,60,56,0.14)", 2.4);
    spot(brush, x + side * half * 0.62, y + height * 0.012, half * 0.36, "rgba(96,26,34,0.6)", 0.55);
  }
  spot(brush, x, y + height * 0.026, half * 1.5, "rgba(150,50,54,0.26)", 0.45);
  spot(brush, x, y - height * 0.04, half * 0.8, "rgba(255,246,228,0.42)", 0.9);
  spot(brush, x, y - height * 0.13, half * 0.55, "rgba(255,246,228,0.16)", 3);
}
