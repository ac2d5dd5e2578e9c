import { Euler, MathUtils, Quaternion, Vector3 } from "three";
import type { Body } from "./Body.ts";
import type { Face } from "./Face.ts";
import { headSize } from "./head.ts";
import { paintBall, paintLid } from "./paintEyes.ts";

const { degToRad } = MathUtils;

/** Shares of the head's height: half the width of ball and lids, how far they stand out, and how deep they sit. */
const EYE = { wide: 0.15, deep: 0.1, sunk: 0.054 } as const;
/** Where the lids meet, as a share of that half. */
const CORNER = 0.82;
/** A face recedes towards the temples, and its eyes with it; degrees. */
const YAW = 23;
/** The brow stands out farther than the cheek. */
const PITCH = 13;
/** The lids lie over the ball: a factor on its size. */
const LID = 1.075;

/** Eyes on these sides, 1 is the left one: a lens in the hollow of the face, with lids that lie over it. */
export function addEyes(body: Body, face: Face, surface: (x: number, y: number) => number, sides: readonly (1 | -1)[] = [1, -1]): void {
  const { eyeSize = 1, eyeTilt = 4, lids = 1, lashes = false, gaze = [0, 0] } = face;
  const { height, middle, wide } = headSize(body);
  const ball = body.skin.keep(body.skin.add(44, 44, paintBall(face.eyes)));
  body.skin.eyes = ball;
  const upper = body.skin.add(20, 30, paintLid(face.skin, lashes ? 0.5 : 0.42, 0.4));
  const lower = body.skin.add(20, 20, paintLid(face.skin, 0.12, 0.16, "#8a4a4c"));
  const bones = ["Bip001 Head"];
  const half = height * EYE.wide * eyeSize;
  for (const side of sides) {
    const [x, y] = [middle.x + side * wide * 0.42, middle.y - height * 0.03];
    const centre = new Vector3(x, y, surface(x, y) - height * EYE.sunk);
    const turn = new Quaternion().setFromEuler(new Euler(degToRad(PITCH), degToRad(YAW * side), degToRad(eyeTilt * side), "YXZ"));
    /** `s` grows outwards and `t` upwards, both from −1 to 1. */
    const lens = (s: number, t: number, grow: number): Vector3 =>
      new Vector3(s * side * half * grow, t * half * grow, height * EYE.deep * eyeSize * Math.sqrt(Math.max(0, 1 - s * s - t * t)) * grow)
        .applyQuaternion(turn)
        .add(centre);
    const rim = (s: number): number => Math.sqrt(Math.max(0, 1 - s * s));
    const between = (s: number): number => Math.max(0, 1 - Math.abs(s / CORNER) ** 2.4);
    // Highest a little inside of the middle, as lids are.
    const above = (s: number): number => Math.min(rim(s), (0.54 * lids - 0.06 * s) * between(s));
    const below = (s: number): number => Math.max(-rim(s), -0.4 * (0.5 + lids * 0.5) * between(s));
    // Only as much of the ball as the lids leave open.
    const onBall = (u: number, v: number): [across: number, up: number] => {
      const up = 0.74 - v * 1.3;
      return [(u * 2 - 1) * Math.sqrt(1 - up * up) * 0.97, up];
    };
    body.add({
      columns: 8,
      rows: 6,
      paint: ball,
      bones,
      flat: true,
      at: (u, v) => {
        const [across, up] = onBall(u, v);
        return lens(across * side, up, 1);
      },
      // Turned inwards again, so that both look ahead.
      pictureAt: (u, v) => {
        const [across, up] = onBall(u, v);
        return [MathUtils.clamp(0.5 + (across + side * 0.19 - gaze[0]) / 2, 0, 1), MathUtils.clamp(0.5 - (up - 0.1 - gaze[1]) / 2, 0, 1)];
      },
    });
    body.add({
      columns: 10,
      rows: 4,
      paint: upper,
      bones,
      flat: true,
      at: (u, v) => {
        const s = (u * 2 - 1) * side * 0.97;
        const edge = above(s);
        if (v < 0.8) return lens(s, rim(s) + (edge - rim(s)) * (v / 0.75), LID);
        // Lashes stand out, most of all at the outer corner.
        return lens(s, edge - 0.04, lashes ? LID + 0.05 + 0.13 * Math.max(0, s) ** 2 : LID - 0.05);
      },
    });
    body.add({
      columns: 8,
      rows: 2,
      paint: lower,
      bones,
      flat: true,
      at: (u, v) => {
        const s = (u * 2 - 1) * side * 0.97;
        return lens(s, -rim(s) + (below(s) + rim(s)) * v, LID - 0.04);
      },
    });
  }
}
