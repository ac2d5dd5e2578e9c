import { Layer } from "../../src/core/screens/Layer.ts";
import { hitTest } from "../../src/engine/stage/hitTest.ts";
import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import type { Point } from "../../src/engine/stage/Point.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { timer } from "../../src/engine/time/timer.ts";

const isInside = (node: Node2D | undefined, outer: Node2D): boolean =>
  node !== undefined && (node === outer || isInside(node.parent, outer));

/**
 * Returns the centre of a button on the stage, or undefined while the game blocks all input.
 * Throws if something else covers the button.
 */
export function placeToTouch(button: Node2D, name: string): Point | undefined {
  const place = button.localToStage({ x: button.width / 2, y: button.height / 2 });
  const touched = hitTest(stage, place.x, place.y);
  if (isInside(touched, button)) return place;
  if (
    !stage.inputEnabled ||
    timer.paused ||
    touched?.zOrder === Layer.curtain ||
    touched?.parent?.zOrder === Layer.curtain
  )
    return undefined;
  const where = `${Math.round(place.x)}, ${Math.round(place.y)}`;
  throw new Error(`${name} can't be pressed at ${where}: ${touched?.name || touched?.constructor.name} is there`);
}
