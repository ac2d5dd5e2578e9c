/*
 * Checks `cutPie` by the area of the outline it writes, which is summed up from the triangles
 * between the centre and neighbouring rim points.
 */
import { expect, it } from "vitest";
import { matrixOf } from "../matrix.ts";
import { Node2D } from "../Node2D.ts";
import { cutPie, RIM_POINTS } from "./cutPie.ts";

const [WIDTH, HEIGHT] = [60, 40];

/** Area of a pie in the centre of a box, clipped by the box. */
function areaOf(radius: number, from: number, to: number, rotation = 0): number {
  const matrix = matrixOf(Object.assign(new Node2D(), { x: WIDTH / 2, y: HEIGHT / 2, rotation }));
  const outline = new Float32Array((RIM_POINTS + 1) * 2);
  cutPie({ matrix, x: 0, y: 0, radius, from, to }, WIDTH, HEIGHT, outline);
  // The first point is the centre, the others form the rim.
  const [x, y, ...rim] = outline;
  let area = 0;
  for (let i = 0; i + 3 < rim.length; i += 2)
    area += ((rim[i] - x) * (rim[i + 3] - y) - (rim[i + 2] - x) * (rim[i + 1] - y)) / 2;
  return area;
}

// A radius of 100 exceeds the box's half diagonal of about 36, so the box alone limits those pies.
it.each([
  ["a large pie covers the box", 100, 0, 360, 0, WIDTH * HEIGHT],
  ["a quarter with a corner", 100, 0, 90, 0, (WIDTH * HEIGHT) / 4],
  ["from twelve o'clock past three", 100, 90, 360, -90, (WIDTH * HEIGHT * 3) / 4],
  ["over a full turn", 100, 270, 450, 0, (WIDTH * HEIGHT) / 2],
  ["after a full turn", 100, 630, 720, 0, (WIDTH * HEIGHT) / 4],
  ["a small pie stays round", 10, 0, 360, 30, Math.PI * 100],
  ["empty", 100, 45, 45, 0, 0],
])("%s", (_, radius, from, to, rotation, area) => {
  // The 60 segments give the small pie about 313.6 instead of 314.2.
  expect(Math.abs(areaOf(radius, from, to, rotation) - area)).toBeLessThan(1);
});
