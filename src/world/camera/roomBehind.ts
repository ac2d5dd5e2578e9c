import { Vector3 } from "../../engine/space/Vector3.ts";
import { freeShare } from "./freeShare.ts";

const UP = new Vector3(0, 1, 0);
/** Metres from the camera to the sides of what it draws first. */
const WIDTH = 0.15;
const HEIGHT = 0.03;
/**
 * What stands so many degrees beside the line of sight draws the camera closer, too: it keeps this share of the way that
 * lies behind. So the camera is near already when a corner comes between.
 */
const BESIDE = [10, -10, 20, -20, 30, -30].map((degrees) => ({ angle: (degrees * Math.PI) / 180, kept: (degrees / 40) ** 2 }));

/** Share of the way that is free for all four corners of what the camera sees. */
function freeView(head: Vector3, back: Vector3): number {
  const right = back.clone().cross(UP).setLength(WIDTH);
  const corners = [1, -1].flatMap((side) => [HEIGHT, -HEIGHT].map((up) => head.clone().addScaledVector(right, side).addScaledVector(UP, up)));
  return Math.min(...corners.map((corner) => freeShare(corner, back)));
}

/**
 * How far the camera can go back from the head, as shares of that way. `free`: without losing sight of the neck. `aim`: as far
 * as it should go, because something stands close beside.
 */
export function roomBehind(neck: Vector3, head: Vector3, back: Vector3): { free: number; aim: number } {
  const wayTo = (share: number): Vector3 => head.clone().addScaledVector(back, share).sub(neck);
  const way = wayTo(1);
  let free = Math.min(freeShare(neck, way), freeView(head, back));
  // From nearer it looks down more steeply: a roof may come between.
  if (free < 1) free *= freeShare(neck, wayTo(free));
  const aim = BESIDE.reduce((least, { angle, kept }) => {
    const share = freeShare(neck, way.clone().applyAxisAngle(UP, angle));
    return Math.min(least, share + (1 - share) * kept);
  }, free);
  return { free, aim };
}
