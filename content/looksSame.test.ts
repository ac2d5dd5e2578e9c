/*
 * Draws small walls in memory and checks that looksSame accepts a change of JPEG quality but
 * rejects a small mark or another width.
 */
import { createCanvas } from "@napi-rs/canvas";
import { expect, test } from "vitest";
import { looksSame } from "./looksSame.ts";

/** A wall with a mark on it, as JPEG. */
function wall(quality: number, mark = 0, width = 200): Buffer {
  const canvas = createCanvas(width, 120);
  const context = canvas.getContext("2d");
  const light = context.createLinearGradient(0, 0, width, 120);
  light.addColorStop(0, "#6a5f88");
  light.addColorStop(1, "#181226");
  context.fillStyle = light;
  context.fillRect(0, 0, width, 120);
  context.fillStyle = "#ffe0a0";
  // A mark of 4 lies within one square of 16 by 16 pixels, whose summed difference must stay below
  // 3 * 256 = 768.
  context.fillRect(60, 50, mark, mark);
  return canvas.toBuffer("image/jpeg", quality);
}

test.each([
  ["written anew by another encoder", wall(82), true],
  ["with a mark of a few pixels", wall(90, 4), false],
  ["of another size", wall(90, 0, 201), false],
])("a picture %s", async (_, other, same) => {
  expect(await looksSame(wall(90), other)).toBe(same);
});
