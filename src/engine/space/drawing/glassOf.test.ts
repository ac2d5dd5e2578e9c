import { expect, test } from "vitest";
import { Material3D } from "../Material3D.ts";
import { glassOf } from "./glassOf.ts";
import { MaterialDrawing } from "./MaterialDrawing.ts";

test("a figure that thins out stays behind what hides it, though its haze shines through that", () => {
  const look = new Material3D("lit", [{ depthTest: "greater", depthWrite: false }, {}]);
  const drawing = MaterialDrawing.of(glassOf(look, 0.3, true));
  drawing.update(1);
  const [haze, ...rest] = drawing.materials;
  expect(haze.depthWrite).toBe(false);
  expect(rest.map(({ depthWrite }) => depthWrite)).toEqual([true, true]);
});
