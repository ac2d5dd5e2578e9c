import { expect, test } from "vitest";
import { Material3D } from "../Material3D.ts";
import { transparentCopy } from "./transparentCopy.ts";
import { MaterialDrawing } from "./MaterialDrawing.ts";

test("a transparent figure stays hidden by what is in front, except for its haze", () => {
  const original = new Material3D("lit", [{ depthTest: "greater", depthWrite: false }, {}]);
  const drawing = MaterialDrawing.of(transparentCopy(original, 0.3, true));
  drawing.update(1);
  const [haze, ...rest] = drawing.materials;
  expect(haze.depthWrite).toBe(false);
  expect(rest.map(({ depthWrite }) => depthWrite)).toEqual([true, true]);
});
