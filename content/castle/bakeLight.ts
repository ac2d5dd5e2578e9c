import { Color, FrontSide, Ray, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { treeOf } from "../gltf/treeOf.ts";
import { insideRoom } from "./insideRoom.ts";
import type { Lamp, Zone } from "./Zone.ts";

/** What is left where no lamp reaches: enough to see a way, not what stands in it. */
const NIGHT = new Color("#3c3a56").multiplyScalar(0.95);
/** Share of it on what looks down: floors throw light back, else ceilings would be black. */
const CEILING = 1.5;
/** Corners and the feet of things are darker: rays this long find out how closed in a point is. */
const CLOSENESS = { rays: 14, reach: 1.8 };
const LIFT = 0.03;
const EXPOSURE = 1.9;
/** Ways to the light are stored in so many steps: finer ones are never seen, but fetched. */
const STEPS = 10;

const directions = Array.from({ length: CLOSENESS.rays }, (_, i) => {
  const [y, turn] = [1 - (2 * (i + 0.5)) / CLOSENESS.rays, i * 2.39996];
  const flat = Math.sqrt(1 - y * y);
  return new Vector3(Math.cos(turn) * flat, y, Math.sin(turn) * flat);
});

/** What falls on one place. */
interface Light {
  colour: Color;
  /** To where most of it comes from, as `MeshBuilder.lightWays` keeps it. */
  way: Vector3;
}

const brightness = ({ r, g, b }: Color): number => r * 0.3 + g * 0.59 + b * 0.11;

/** Writes the light of all lamps, with their shadows, into the colours of the zones. `solid`: what stops light. */
export function bakeLight(zones: readonly Zone[], solid: MeshBuilder): void {
  const tree = treeOf(solid);
  const lamps = zones.flatMap((zone) => zone.lamps);
  const known = new Map<string, Light>();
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
  const shine = ({ colour: out, way }: Light, { at, colour, range, facing }: Lamp, from: Vector3, normal: Vector3): void => {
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
    way.addScaledVector(to, brightness(colour) * power);
  };

  const lightAt = (position: Vector3, normal: Vector3): Light => {
    const key = [position, normal].flatMap(({ x, y, z }) => [x, y, z].map((value) => Math.round(value * 50))).join();
    const before = known.get(key);
    if (before) return before;
    const from = position.clone().addScaledVector(normal, LIFT);
    const open = openness(from, normal);
    const night = normal.y < -0.5 ? CEILING : 0.85 + 0.15 * normal.y;
    const light: Light = { colour: NIGHT.clone().multiplyScalar(open * night), way: new Vector3() };
    for (const lamp of lamps) shine(light, lamp, from, normal);
    const { colour, way } = light;
    way.divideScalar(brightness(colour) || 1);
    colour.multiplyScalar(0.45 + 0.55 * open);
    for (const part of ["r", "g", "b"] as const) colour[part] = 1 - Math.exp(-colour[part] * EXPOSURE);
    known.set(key, light);
    return light;
  };

  for (const { mesh, marks, shining, area } of zones) {
    const light = (body: MeshBuilder, isDark: (index: number) => boolean): void => {
      let index = 0;
      const ways: number[] = [];
      body.paint((colour, position, normal) => {
        const light = isDark(index++) ? lightAt(insideRoom(position, normal, area), normal) : undefined;
        if (light) colour.multiply(light.colour);
        ways.push(...(light?.way.toArray() ?? [0, 0, 0]).map((part) => Math.round(part * STEPS) / STEPS));
      });
      body.lightWays = ways;
    };
    light(marks, () => true);
    light(mesh, (index) => !shining.some(([from, end]) => index >= from && index < end));
  }
}
