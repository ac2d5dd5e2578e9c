/*
 * Projects the feet and the head of a figure through the camera of a `ModelStage`, and compares
 * their heights between stage widths.
 */
import { afterEach, expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { stage } from "../../engine/stage/stage.ts";
import { ModelStage } from "./ModelStage.ts";

afterEach(() => stage.resize(1334, 750));

/** Where feet and head are seen, from the middle of the stage. */
function figure(width: number): number[] {
  // Resized first, so that the constructor already fits the camera to this width.
  stage.resize(width, 750);
  const model = new ModelStage(new Vector3(-0.3, 1.3, 3.3));
  const heights = [0, 1.6].map((y) => model.camera.project(new Vector3(0, y, 0), new Vector4()).y - 375);
  model.destroy();
  return heights;
}

test.each([1000, 1333, 1667])("a model has the right size and stands on its shadow on a stage of width %i", (width) => {
  // A width of 1000 shrinks the figure to about 0.75; 1667 leaves it at 1.
  const scale = Math.min(1, width / 1334);
  expect(figure(width)).toEqual(figure(1334).map((y) => expect.closeTo(y * scale, 3)));
});
