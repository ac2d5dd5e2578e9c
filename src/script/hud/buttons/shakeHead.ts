import { TweenTimeline } from "../../../core/TweenTimeline.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";

/** Degrees, and ms of the first turn. */
const TURN = 14;
const UNIT = 45;

/** A button says no: nothing comes of that press. */
export function shakeHead(button: Node2D): void {
  TweenTimeline.once(button)
    .to({ rotation: TURN }, UNIT)
    .to({ rotation: -TURN }, UNIT * 2)
    .to({ rotation: TURN / 2 }, UNIT * 1.5)
    .to({ rotation: 0 }, UNIT);
}
