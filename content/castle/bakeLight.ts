import { Color, FrontSide, Ray, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { insideRoom } from "./insideRoom.ts";
import { treeOf } from "./treeOf.ts";
import type { Lamp, Zone } from "./Zone.ts";

/** What is left where no lamp reaches: enough to see a way, not what stands in it. */
const NIGHT = new Color("#3c3a56").multiplyScalar(0.95);
/** Corners and the feet of things are darker: rays this long find out how closed in a point is. */
const CLOSENESS = { rays: 14, reach: 1.8 };
const LIFT = 0.03;
const EXPOSURE = 1.9;

const directions = Array.from({ length: CLOSENESS.rays }, (_, i) => {
  const [y, turn] = [1 - (2 * (i + 0.5)) / CLOSENESS.rays, i * 2.39996];
  const flat = Math.sqrt(1 - y * y);
  return new Vector3(Math.cos(turn) * flat, y, Math.sin(turn) * flat);
});

/** Writes the light of all lamps, with their shadows, into the colours of the zones. `solid`: what stops light. */
export function bakeLight(zones: readonly Zone[], solid: MeshBuilder): void {
  const tree = treeOf(solid);
  const lamps = zones.flatMap((zone) => zone.lamps);
  const known = new Map<string, Color>();
  const ray = new Ray();

  // Things stand inside their own colliders: a body is only met from its outside.
  const openness = (from: Vector3, normal: Vector3): number => {
    let open = 0;
    let asked = 0;
    for (const direction of directions) {
      const facing = direction.dot(normal);
      if (facing <= 0.05) continue;
      asked += facing;
      ray.origin.copy(from);
      ray.direction.copy(direction);
      const hit = tree.raycastFirst(ray, FrontSide, 0, CLOSENESS.reach);
      open += facing * (hit ? Math.min(1, hit.distance / CLOSENESS.reach) ** 0.7 : 1);
    }
    return asked > 0 ? open / asked : 1;
  };

  const to = new Vector3();
  const shine = (out: Color, { at, colour, range, facing }: Lamp, from: Vector3, normal: Vector3): void => {
    to.subVectors(at, from);
    const distance = to.length();
    if (distance > range) return;
    to.divideScalar(distance || 1);
    // Light wraps a little round the bodies: one corner of a wall stands for a whole metre.
    let share = (to.dot(normal) + 0.25) / 1.25;
    if (facing) share *= Math.max(0, -to.dot(facing));
    if (share <= 0) return;
    ray.origin.copy(from);
    ray.direction.copy(to);
    if (tree.raycastFirst(ray, FrontSide, 0, distance - 0.35)) return;
    const fade = (1 - (distance / range) ** 2) ** 2 / (0.6 + 0.35 * distance * distance);
    const power = share * fade * 3;
    out.r += colour.r * power;
    out.g += colour.g * power;
    out.b += colour.b * power;
  };

  const lightAt = (position: Vector3, normal: Vector3): Color => {
    const key = [position, normal].flatMap(({ x, y, z }) => [x, y, z].map((value) => Math.round(value * 50))).join();
    const before = known.get(key);
    if (before) return before;
    const from = position.clone().addScaledVector(normal, LIFT);
    const open = openness(from, normal);
    const light = NIGHT.clone().multiplyScalar(open * (0.85 + 0.15 * normal.y));
    for (const lamp of lamps) shine(light, lamp, from, normal);
    light.multiplyScalar(0.45 + 0.55 * open);
    for (const part of ["r", "g", "b"] as const) light[part] = 1 - Math.exp(-light[part] * EXPOSURE);
    known.set(key, light);
    return light;
  };

  for (const { mesh, marks, shining, area } of zones) {
    const light = (position: Vector3, normal: Vector3): Color => lightAt(insideRoom(position, normal, area), normal);
    marks.paint((colour, position, normal) => colour.multiply(light(position, normal)));
    let index = 0;
    mesh.paint((colour, position, normal) => {
      const shines = shining.some(([from, end]) => index >= from && index < end);
      index += 1;
      if (!shines) colour.multiply(light(position, normal));
    });
  }
}
