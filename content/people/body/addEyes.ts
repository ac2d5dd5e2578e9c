import { Euler, MathUtils, Quaternion, Vector3 } from "three";
import type { Body } from "./Body.ts";
import type { Face } from "./Face.ts";
import { headSize } from "./head.ts";
import { paintBall, paintLid } from "./paintEyes.ts";

const { degToRad } = MathUtils;

/** Half width, depth and inset of an eye, as shares of the head's height. */
const EYE_SHAPE = { wide: 0.15, deep: 0.1, sunk: 0.054 } as const;
/** Distance of the lids' corners from the middle, as a share of the half width. */
const LID_CORNER = 0.82;
/** Angle by which eyes turn outwards with the curve of the face, in degrees. */
const EYE_YAW = 23;
/** Angle by which eyes tilt down, since the brow projects over the cheek, in degrees. */
const EYE_PITCH = 13;
/** Scale of the lids in relation to the eyeball. */
const LID_SCALE = 1.075;

/** Adds eyes as flat lenses with lids over them. `sides`: 1 is the left one. */
export function addEyes(body: Body, face: Face, surface: (x: number, y: number) => number, sides: readonly (1 | -1)[] = [1, -1]): void {
  const { eyeSize = 1, eyeTilt = 4, lids = 1, lashes = false, gaze = [0, 0] } = face;
  const { height, middle, wide } = headSize(body);
  const ball = body.skin.keep(body.skin.add(44, 44, paintBall(face.eyes)));
  body.skin.eyes = ball;
  const upper = body.skin.add(20, 30, paintLid(face.skin, lashes ? 0.5 : 0.42, 0.4));
  const lower = body.skin.add(20, 20, paintLid(face.skin, 0.12, 0.16, "#8a4a4c"));
  const bones = ["Bip001 Head"];
  const half = height * EYE_SHAPE.wide * eyeSize;
  for (const side of sides) {
    const [x, y] = [middle.x + side * wide * 0.42, middle.y - height * 0.03];
    const centre = new Vector3(x, y, surface(x, y) - height * EYE_SHAPE.sunk);
    const turn = new Quaternion().setFromEuler(new Euler(degToRad(EYE_PITCH), degToRad(EYE_YAW * side), degToRad(eyeTilt * side), "YXZ"));
    /** A point of the lens. `s` runs outwards and `t` upwards, both from −1 to 1. */
    const lens = (s: number, t: number, grow: number): Vector3 =>
      new Vector3(s * side * half * grow, t * half * grow, height * EYE_SHAPE.deep * eyeSize * Math.sqrt(Math.max(0, 1 - s * s - t * t)) * grow)
        .applyQuaternion(turn)
        .add(centre);
    const rim = (s: number): number => Math.sqrt(Math.max(0, 1 - s * s));
    const between = (s: number): number => Math.max(0, 1 - Math.abs(s / LID_CORNER) ** 2.4);
    // The highest point lies a little inside of the middle.
    const above = (s: number): number => Math.min(rim(s), (0.54 * lids - 0.06 * s) * between(s));
    const below = (s: number): number => Math.max(-rim(s), -0.4 * (0.5 + lids * 0.5) * between(s));
    // Only the part of the eyeball that the lids leave open.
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
      // Compensates the outward angle, so that both eyes look ahead.
      uvAt: (u, v) => {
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
        if (v < 0.8) return lens(s, rim(s) + (edge - rim(s)) * (v / 0.75), LID_SCALE);
        // Lashes stick out most at the outer corner.
        return lens(s, edge - 0.04, lashes ? LID_SCALE + 0.05 + 0.13 * Math.max(0, s) ** 2 : LID_SCALE - 0.05);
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
        return lens(s, -rim(s) + (below(s) + rim(s)) * v, LID_SCALE - 0.04);
      },
    });
  }
}
