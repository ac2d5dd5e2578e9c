import { Color, FrontSide, type Intersection, Ray, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { buildBvh } from "../gltf/buildBvh.ts";
import type { Lamp } from "./Zone.ts";

/** Ambient light: enough to see the way, not what stands in it. */
const AMBIENT_LIGHT = new Color("#3c3a56").multiplyScalar(1.7);
/** Factor on the ambient light for surfaces that face down, since floors reflect light. */
const CEILING_FACTOR = 1.5;
/** Factor on the ambient light in the narrowest corner. */
const CORNER_FACTOR = 0.45;
/** Number and length in metres of the rays for ambient occlusion. */
const OCCLUSION = { rays: 14, reach: 1.8 };
/** Indirect light: share that lit walls and floors reflect, and its range in metres. */
const INDIRECT_LIGHT = { share: 0.6, reach: 7 };
/** Size of the cells in which indirect light is cached, in metres. */
const CACHE_CELL = 0.7;
/** Distance of a ray's origin from its surface, in metres. */
const RAY_OFFSET = 0.03;
const EXPOSURE = 1.9;

const directions = Array.from({ length: OCCLUSION.rays }, (_, i) => {
  const [y, turn] = [1 - (2 * (i + 0.5)) / OCCLUSION.rays, i * 2.39996];
  const flat = Math.sqrt(1 - y * y);
  return new Vector3(Math.cos(turn) * flat, y, Math.sin(turn) * flat);
});

/** Baked light at a point. */
export interface Light {
  colour: Color;
  /** Main direction of the light, in the form of `MeshBuilder.lightDirections`. */
  way: Vector3;
}

const brightness = ({ r, g, b }: Color): number => r * 0.3 + g * 0.59 + b * 0.11;

/** Computes the light of lamps with shadows. */
export class LampLight {
  private readonly tree;
  private readonly cache = new Map<string, Light>();
  private readonly indirectCache = new Map<string, Color>();
  private readonly ray = new Ray();
  private readonly toLamp = new Vector3();

  constructor(
    private readonly lamps: readonly Lamp[],
    solid: MeshBuilder,
  ) {
    this.tree = buildBvh(solid);
  }

  /** Light at a point. `gloom`: share of the ambient light that the room lacks. */
  at(position: Vector3, normal: Vector3, gloom: number): Light {
    const key = [gloom, ...[position, normal].flatMap(({ x, y, z }) => [x, y, z].map((value) => Math.round(value * 50)))].join();
    const before = this.cache.get(key);
    if (before) return before;
    const light = this.lightAt(position.clone().addScaledVector(normal, RAY_OFFSET), normal, gloom);
    this.cache.set(key, light);
    return light;
  }

  private lightAt(from: Vector3, normal: Vector3, gloom: number): Light {
    const { open, thrown } = this.sampleSurroundings(from, normal);
    const night = (1 - gloom) * (normal.y < -0.5 ? CEILING_FACTOR : 0.85 + 0.15 * normal.y);
    const light: Light = { colour: AMBIENT_LIGHT.clone().multiplyScalar((CORNER_FACTOR + (1 - CORNER_FACTOR) * open) * night).add(thrown), way: new Vector3() };
    for (const lamp of this.lamps) this.addLamp(light, lamp, from, normal);
    const { colour, way } = light;
    way.divideScalar(brightness(colour) || 1);
    for (const part of ["r", "g", "b"] as const) colour[part] = 1 - Math.exp(-colour[part] * EXPOSURE);
    return light;
  }

  /** Ambient visibility of a point, 0 to 1, and the indirect light there. */
  private sampleSurroundings(from: Vector3, normal: Vector3): { open: number; thrown: Color } {
    let [open, asked] = [0, 0];
    const thrown = new Color(0);
    for (const direction of directions) {
      const facing = direction.dot(normal);
      if (facing <= 0.05) continue;
      asked += facing;
      const hit = this.raycast(from, direction, INDIRECT_LIGHT.reach);
      open += facing * Math.min(1, (hit?.distance ?? Infinity) / OCCLUSION.reach) ** 0.7;
      if (hit?.face) thrown.add(this.reflectedLight(hit.point, hit.face.normal).clone().multiplyScalar(facing));
    }
    return { open: asked ? open / asked : 1, thrown: thrown.multiplyScalar(asked ? INDIRECT_LIGHT.share / asked : 0) };
  }

  private reflectedLight(place: Vector3, normal: Vector3): Color {
    const key = [...place.toArray().map((metres) => metres / CACHE_CELL), ...normal.toArray()].map(Math.round).join();
    const before = this.indirectCache.get(key);
    if (before) return before;
    const light: Light = { colour: new Color(0), way: new Vector3() };
    for (const lamp of this.lamps) this.addLamp(light, lamp, place.clone().addScaledVector(normal, RAY_OFFSET), normal);
    this.indirectCache.set(key, light.colour);
    return light.colour;
  }

  private addLamp({ colour: out, way }: Light, { at, colour, range, facing }: Lamp, from: Vector3, normal: Vector3): void {
    const to = this.toLamp.subVectors(at, from);
    const distance = to.length();
    if (distance > range) return;
    to.divideScalar(distance || 1);
    // Light wraps round edges a little, since each vertex stands for a whole metre of wall.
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
    return this.raycast(from, direction, reach)?.distance ?? Infinity;
  }

  /** First hit of a ray. It ignores back faces, since furniture stands inside its own collider. */
  private raycast(from: Vector3, direction: Vector3, reach: number): Intersection | undefined {
    this.ray.origin.copy(from);
    this.ray.direction.copy(direction);
    return this.tree.raycastFirst(this.ray, FrontSide, 0, reach) ?? undefined;
  }
}
