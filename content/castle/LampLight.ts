import { Color, FrontSide, type Intersection, Ray, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { treeOf } from "../gltf/treeOf.ts";
import type { Lamp } from "./Zone.ts";

/** What is left where no lamp reaches: enough to see a way, not what stands in it. */
const NIGHT = new Color("#3c3a56").multiplyScalar(1.7);
/** Share of it on what looks down: floors throw light back, else ceilings would be black. */
const CEILING = 1.5;
/** Share of it in the most closed-in corner. */
const LEAST = 0.45;
/** Corners and the feet of things get less of it: rays this long find out how closed in a point is. */
const CLOSENESS = { rays: 14, reach: 1.8 };
/** What lies in a lamp's shadow sees lit walls and floors: they throw back this share of their light, from so many metres. */
const BOUNCE = { share: 0.6, reach: 7 };
/** Metres: light that comes from walls is worked out once for each piece of them. */
const PIECE = 0.7;
const LIFT = 0.03;
const EXPOSURE = 1.9;

const directions = Array.from({ length: CLOSENESS.rays }, (_, i) => {
  const [y, turn] = [1 - (2 * (i + 0.5)) / CLOSENESS.rays, i * 2.39996];
  const flat = Math.sqrt(1 - y * y);
  return new Vector3(Math.cos(turn) * flat, y, Math.sin(turn) * flat);
});

/** What falls on one place. */
export interface Light {
  colour: Color;
  /** To where most of it comes from, as `MeshBuilder.lightWays` keeps it. */
  way: Vector3;
}

const brightness = ({ r, g, b }: Color): number => r * 0.3 + g * 0.59 + b * 0.11;

/** The light of lamps, with the shadows of what is solid. */
export class LampLight {
  private readonly tree;
  private readonly known = new Map<string, Light>();
  private readonly thrown = new Map<string, Color>();
  private readonly ray = new Ray();
  private readonly toLamp = new Vector3();

  constructor(
    private readonly lamps: readonly Lamp[],
    solid: MeshBuilder,
  ) {
    this.tree = treeOf(solid);
  }

  /** `gloom`: share of the night's light that the room lacks. */
  at(position: Vector3, normal: Vector3, gloom: number): Light {
    const key = [gloom, ...[position, normal].flatMap(({ x, y, z }) => [x, y, z].map((value) => Math.round(value * 50)))].join();
    const before = this.known.get(key);
    if (before) return before;
    const light = this.gather(position.clone().addScaledVector(normal, LIFT), normal, gloom);
    this.known.set(key, light);
    return light;
  }

  private gather(from: Vector3, normal: Vector3, gloom: number): Light {
    const { open, thrown } = this.lookRound(from, normal);
    const night = (1 - gloom) * (normal.y < -0.5 ? CEILING : 0.85 + 0.15 * normal.y);
    const light: Light = { colour: NIGHT.clone().multiplyScalar((LEAST + (1 - LEAST) * open) * night).add(thrown), way: new Vector3() };
    for (const lamp of this.lamps) this.shine(light, lamp, from, normal);
    const { colour, way } = light;
    way.divideScalar(brightness(colour) || 1);
    for (const part of ["r", "g", "b"] as const) colour[part] = 1 - Math.exp(-colour[part] * EXPOSURE);
    return light;
  }

  /** How open it is there, from 0 to 1, and what the surroundings throw back. */
  private lookRound(from: Vector3, normal: Vector3): { open: number; thrown: Color } {
    let [open, asked] = [0, 0];
    const thrown = new Color(0);
    for (const direction of directions) {
      const facing = direction.dot(normal);
      if (facing <= 0.05) continue;
      asked += facing;
      const hit = this.meet(from, direction, BOUNCE.reach);
      open += facing * Math.min(1, (hit?.distance ?? Infinity) / CLOSENESS.reach) ** 0.7;
      if (hit?.face) thrown.add(this.thrownFrom(hit.point, hit.face.normal).clone().multiplyScalar(facing));
    }
    return { open: asked ? open / asked : 1, thrown: thrown.multiplyScalar(asked ? BOUNCE.share / asked : 0) };
  }

  private thrownFrom(place: Vector3, normal: Vector3): Color {
    const key = [...place.toArray().map((metres) => metres / PIECE), ...normal.toArray()].map(Math.round).join();
    const before = this.thrown.get(key);
    if (before) return before;
    const light: Light = { colour: new Color(0), way: new Vector3() };
    for (const lamp of this.lamps) this.shine(light, lamp, place.clone().addScaledVector(normal, LIFT), normal);
    this.thrown.set(key, light.colour);
    return light.colour;
  }

  private shine({ colour: out, way }: Light, { at, colour, range, facing }: Lamp, from: Vector3, normal: Vector3): void {
    const to = this.toLamp.subVectors(at, from);
    const distance = to.length();
    if (distance > range) return;
    to.divideScalar(distance || 1);
    // Light wraps a little round the bodies: one corner of a wall stands for a whole metre.
    let share = (to.dot(normal) + 0.25) / 1.25;
    if (facing) share *= Math.max(0, -to.dot(facing));
    if (share <= 0 || this.distance(from, to, distance - 0.35) < Infinity) return;
    const fade = (1 - (distance / range) ** 2) ** 2 / (0.45 + 0.45 * distance * distance);
    const power = share * fade * 3;
    out.r += colour.r * power;
    out.g += colour.g * power;
    out.b += colour.b * power;
    way.addScaledVector(to, brightness(colour) * power);
  }

  private distance(from: Vector3, direction: Vector3, reach: number): number {
    return this.meet(from, direction, reach)?.distance ?? Infinity;
  }

  /** What stops a ray. Things stand inside their own colliders: a body is only met from its outside. */
  private meet(from: Vector3, direction: Vector3, reach: number): Intersection | undefined {
    this.ray.origin.copy(from);
    this.ray.direction.copy(direction);
    return this.tree.raycastFirst(this.ray, FrontSide, 0, reach) ?? undefined;
  }
}
