import { TweenTimeline } from "../../../core/TweenTimeline.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";

/** Degrees and ms of the first turn. */
const SHAKE_ANGLE = 14;
const SHAKE_TIME = 45;

/** Shakes a button whose press was refused. */
export function shakeHead(button: Node2D): void {
  TweenTimeline.once(button)
    .to({ rotation: SHAKE_ANGLE }, SHAKE_TIME)
    .to({ rotation: -SHAKE_ANGLE }, SHAKE_TIME * 2)
    .to({ rotation: SHAKE_ANGLE / 2 }, SHAKE_TIME * 1.5)
    .to({ rotation: 0 }, SHAKE_TIME);
}
