/*
 * Draws points from the triangles of one floor group, first a triangle by its share of the area,
 * then a place inside it.
 */
import { Triangle } from "../../src/engine/space/Triangle.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { random } from "../../src/engine/time/random.ts";
import type { Zone } from "../../src/framework/navigation/Zone.ts";

/** Evenly distributed random points on the first connected part of a floor, equal in each run. */
export function pointsOnFloor({ vertices, groups: [nodes] }: Zone, count: number): Vector3[] {
  const faces = nodes.map(({ vertexIds: [a, b, c] }) => new Triangle(vertices[a], vertices[b], vertices[c]));
  const areas = faces.map((face) => face.getArea());
  const total = areas.reduce((sum, area) => sum + area, 0);
  // Restarts the shared generator, so later draws elsewhere continue from here too.
  random.seed(1);
  return Array.from({ length: count }, () => {
    let left = random.next() * total;
    // With areas 2, 3, 5 and a draw of 4, `left` becomes 2, then -1: the second triangle.
    const { a, b, c } = faces[areas.findIndex((area) => (left -= area) < 0)];
    // Sorting keeps the three weights from being negative, and they add up to 1: draws 0.7 and 0.2
    // give 0.2, 0.5 and 0.3.
    const [u, v] = [random.next(), random.next()].sort((x, y) => x - y);
    return new Vector3()
      .addScaledVector(a, u)
      .addScaledVector(b, v - u)
      .addScaledVector(c, 1 - v);
  });
}
