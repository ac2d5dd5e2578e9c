/*
 * Builds a china head that is broken on one side. The face is painted with cracks and a hole, and
 * a spark glows in the hole where the other side gets a modelled glass eye. The jaw is a separate
 * block laid over the chin, with a strip of dark wood and teeth behind it that stays with the
 * head. Both follow the curve of the face through one helper, `on`, so they fit whatever relief
 * the face has.
 */
import { MathUtils, type Vector3 } from "three";
import { addEyes } from "../body/addEyes.ts";
import type { Body } from "../body/Body.ts";
import { plain } from "../body/cloth.ts";
import { addHeadShape, gaussian, FACE_WIDTH, faceSurface, headSize, skinSurface } from "../body/head.ts";
import { type Relief, shadeRelief } from "../body/shadeRelief.ts";
import type { Paint } from "../body/Skin.ts";
import { spot } from "../body/spot.ts";
import { burningIris } from "./burning.ts";

/**
 * Serves both the shading in `glaze` and the skull in `addDollsHead`, so that the two agree.
 */
const HEAD_WIDTH = 0.4;
const CHIN_WIDTH = 0.16;

/** Relief of the face: round cheeks, a small nose and sockets for glass eyes. */
const relief = (side: number, y: number): number =>
  0.05 * gaussian(side, y, 0, -0.27, 0.12, 0.1) +
  0.02 * gaussian(side, y, 0, -0.08, 0.1, 0.2) -
  0.045 * gaussian(side, y, 0.42, -0.04, 0.24, 0.18) +
  0.025 * gaussian(side, y, 0.36, 0.24, 0.4, 0.12) +
  0.035 * gaussian(side, y, 0.5, -0.34, 0.26, 0.18) +
  0.03 * gaussian(side, y, 0, -0.84, 0.34, 0.2);

/** Outline of the hole in the china round her right eye. */
const HOLE_OUTLINE = [
  [0.16, 0.47], [0.21, 0.44], [0.2, 0.37], [0.27, 0.41], [0.34, 0.355], [0.37, 0.43], [0.44, 0.44], [0.4, 0.5],
  [0.43, 0.56], [0.35, 0.555], [0.32, 0.62], [0.27, 0.565], [0.2, 0.59], [0.21, 0.53],
] as const;

/** Cracks from the hole over brow and cheek. */
const CRACKS = [
  [[0.3, 0.36], [0.36, 0.27], [0.33, 0.2], [0.42, 0.1], [0.4, 0]],
  [[0.42, 0.52], [0.47, 0.6], [0.45, 0.66]],
  [[0.27, 0.62], [0.31, 0.7], [0.25, 0.78], [0.28, 0.88]],
  [[0.34, 0.26], [0.24, 0.2], [0.2, 0.1]],
  [[0.75, 0], [0.72, 0.12], [0.78, 0.2], [0.74, 0.3]],
] as const;

/**
 * Turns a place in the picture into the coordinates of `relief`: distance from the middle line,
 * and height from 1 at the top edge to -1 at the bottom. For example, x = 0.25 and y = 0.5 become
 * 0.25 × FACE_WIDTH and 0. Because of `Math.abs` both halves are shaded alike.
 */
const glaze: Relief = (x, y) => relief(Math.abs(x - 0.5) * FACE_WIDTH, 1 - 2 * y) / (HEAD_WIDTH * FACE_WIDTH);

const paintFace: Paint = (brush, width, height) => {
  for (const side of [-1, 1]) spot(brush, width * (0.5 + side * 0.25), height * 0.66, width * 0.12, "rgba(206,44,66,0.6)", 0.8);
  // Only the half with the glass eye gets a shadowed socket and, further down, a painted brow. The
  // other half has the hole there.
  spot(brush, width * 0.7, height * 0.52, width * 0.13, "rgba(70,40,70,0.55)", 0.8);
  brush.lineCap = brush.lineJoin = "round";
  // All light lines are drawn before the first dark one, so the light edge of one crack can't
  // cover the dark line of another where they meet.
  for (const [colour, line, down] of [["rgba(255,255,255,0.7)", 1.2, 1.2], ["#2a1410", 1.8, 0]] as const)
    for (const crack of CRACKS) {
      brush.strokeStyle = colour;
      brush.lineWidth = line;
      brush.beginPath();
      // No `moveTo` is needed: on an empty path the first `lineTo` only sets the starting point.
      // The outline of the hole relies on this too.
      for (const [x, y] of crack) brush.lineTo(x * width, y * height + down);
      brush.stroke();
    }
  // The thickness of the china at the lower edge.
  for (const [colour, down] of [["#fffaf2", 2.6], ["#8a6a64", 1.2], ["#0a0406", 0]] as const) {
    brush.fillStyle = colour;
    brush.beginPath();
    for (const [x, y] of HOLE_OUTLINE) brush.lineTo(x * width, y * height + down);
    brush.fill();
  }
  // Painted brows.
  brush.strokeStyle = "#5a3a2a";
  brush.lineWidth = 2.6;
  brush.beginPath();
  brush.moveTo(width * 0.59, height * 0.385);
  brush.quadraticCurveTo(width * 0.7, height * 0.32, width * 0.83, height * 0.38);
  brush.stroke();
};

/** A glowing eye inside the hole. */
const spark: Paint = (brush, width, height) => {
  // Roughly the middle of HOLE_OUTLINE. If the outline moves, this point has to move with it, or
  // the spark shows on the china.
  const [x, y] = [width * 0.315, height * 0.495];
  for (const [radius, colour] of [[0.034, "#5a0408"], [0.02, "#ff3020"], [0.009, "#fff0d0"]] as const) {
    brush.fillStyle = colour;
    brush.beginPath();
    brush.arc(x, y, width * radius, 0, Math.PI * 2);
    brush.fill();
  }
};

/** A row of teeth on dark wood, visible behind the open jaw. */
const paintGap: Paint = (brush, width, height) => {
  plain("#140408")(brush, width, height);
  brush.fillStyle = "#f2e8d0";
  // Each tooth fills 0.88 of its eighth and leaves 0.06 free on both sides. Lengths cycle through
  // 0.2, 0.22 and 0.24 of the height.
  for (let i = 0; i < 8; i += 1) brush.fillRect((width * (i + 0.06)) / 8, 0, (width * 0.88) / 8, height * (0.2 + 0.02 * (i % 3)));
};

const paintJaw: Paint = (brush, width, height) => {
  brush.fillStyle = "#f2e8d0";
  for (let i = 0; i < 8; i += 1) brush.fillRect((width * (i + 0.06)) / 8, 0, (width * 0.88) / 8, height * 0.16);
  brush.fillStyle = "#b3142c";
  brush.beginPath();
  brush.ellipse(width / 2, height * 0.24, width * 0.3, height * 0.09, 0, 0, Math.PI * 2);
  brush.fill();
  spot(brush, width / 2, height * 0.68, width * 0.26, "rgba(255,255,255,0.35)", 0.6);
};

/** Half width of the hinged jaw in relation to the head, and heights of its ends. */
const HINGED_JAW = { wide: 0.4, top: -0.53, bottom: -0.99 };

/** Adds a head of cracked china with a hinged jaw. */
export function addDollsHead(body: Body): void {
  const { skin } = body;
  const clay = { shadow: "84,44,60", light: "255,252,248" };
  const face = skin.keep(skin.add(200, 230, plain("#eadfd4"), shadeRelief(glaze, clay), paintFace));
  skin.glow(face, spark);
  const gap = skin.add(60, 40, paintGap);
  const jaw = skin.add(60, 50, plain("#e2d4c8"), paintJaw);
  const back = skin.add(16, 60, plain("#d9d6cc"));
  body.skull = { wide: HEAD_WIDTH, deep: 0.42, cheeks: 0.03, jowls: 0.04 };
  const shape = { jaw: CHIN_WIDTH, relief };
  addHeadShape(body, { front: face, back, ...shape, columns: 18 });
  // The list [1] limits the eyes to one side, the one that `paintFace` prepares with socket and
  // brow.
  addEyes(body, { skin: "#d8c2bc", eyes: "#4fb4ea", brows: "", eyeSize: 1.12, eyeTilt: 2, lids: 1.2, lashes: true }, faceSurface(body, relief), [1]);
  if (body.skin.eyes) body.skin.glow(body.skin.eyes, burningIris(["#ffffff", "#6cc8ff", "#123c70"], { radius: 0.27 }));
  const { height } = headSize(body);
  const china = skinSurface(body, shape);
  const { wide, top, bottom } = HINGED_JAW;
  // The half width as an angle, since `china` is asked by angle round the head: 0.4 becomes about
  // 23.6 degrees, so u from 0 to 1 sweeps from -23.6 to 23.6.
  const half = MathUtils.radToDeg(Math.asin(wide));
  const on = (u: number, y: number, out: number): Vector3 => {
    const point = china((u - 0.5) * 2 * half, y);
    point.z += height * out;
    return point;
  };
  // Lies 0.006 of the head's height in front of the face while the jaw lies 0.022 in front, so the
  // shut jaw hides it. Bound to the head alone, it stays in place when the jaw drops.
  body.add({ columns: 8, rows: 5, paint: gap, bones: ["Bip001 Head"], flat: true, at: (u, v) => on(u, top + 0.02 + (bottom - top) * v * 0.94, 0.006) });
  // A block with sides, which slides down.
  body.add({
    columns: 10,
    rows: 8,
    paint: jaw,
    bones: ["Bip001 Jaw"],
    // It opens half as far as other jaws.
    weights: () => [["Bip001 Head", 0.45], ["Bip001 Jaw", 0.55]],
    // With 10 columns and 8 rows the outermost step in each direction is 0.1 or 0.125, exactly
    // what the clamps swallow. The points at u = 0 and u = 0.1 therefore share their place on the
    // face and differ only in depth, -0.05 against 0.022, which forms the side walls. Other counts
    // of columns or rows need other limits here.
    at: (u, v) => {
      const [across, down] = [MathUtils.clamp((u - 0.1) / 0.8, 0, 1), MathUtils.clamp((v - 0.125) / 0.75, 0, 1)];
      const isSide = u < 0.05 || u > 0.95 || v < 0.06 || v > 0.94;
      return on(across, top + (bottom - top) * down, isSide ? -0.05 : 0.022);
    },
  });
}
