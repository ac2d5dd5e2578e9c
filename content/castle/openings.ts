import { Vector3 } from "three";
import type { Point } from "../gltf/MeshBuilder.ts";
import { UP } from "../gltf/up.ts";
import { randomAt } from "../noise.ts";
import type { CastleMesh } from "./CastleMesh.ts";
import type { Corner } from "./clipOutline.ts";
import type { SurfaceName } from "./surfaces/surfaces.ts";

/** Exponent of the arches' curve. */
const ARCH_EXPONENT = 2.1;
/** Half width of a pointed arch at a share of its height, as a share of half its width. */
export const archWidth = (share: number): number => 1 - share ** ARCH_EXPONENT;
/** Inverse of `archWidth`: the share of its height at a distance from its side. */
export const archHeight = (aside: number): number => aside ** (1 / ARCH_EXPONENT);
/** Height at which the sides of an opening begin to curve. */
export const archSpring = (width: number, height: number): number => height - Math.min(width * 0.62, height * 0.45);

const ARCH_STEPS = 6;
/** Widths of a frame's stones in turn, in metres. */
const RIM_WIDTHS = [0.3, 0.22] as const;
const STONE_TINTS = ["#e8deda", "#ccc2be", "#dcd4d4", "#f0e4d8"];

/** A stone of a frame: two points on the opening's edge, and its width. */
type Stone = readonly [from: Vector3, to: Vector3, wide: number];

/** Stones from the left foot over the tip to the right foot. */
function stonesOf(width: number, height: number, hasFeet: boolean): Stone[] {
  const [half, spring] = [width / 2, hasFeet ? archSpring(width, height) : 0];
  const blocks = hasFeet ? Math.max(1, Math.round(spring / 0.8)) : 0;
  const edge = [
    ...Array.from({ length: blocks }, (_, i) => new Vector3(-half, (spring * i) / blocks, 0)),
    ...Array.from({ length: ARCH_STEPS + 1 }, (_, i) => new Vector3(-half * archWidth(i / ARCH_STEPS), spring + ((height - spring) * i) / ARCH_STEPS, 0)),
  ];
  const left = edge.slice(1).map((to, i): Stone => [edge[i] ?? to, to, RIM_WIDTHS[i < blocks ? i % 2 : 1]]);
  const mirrored = ({ x, y, z }: Vector3): Vector3 => new Vector3(-x, y, z);
  return [...left, ...left.map(([from, to, wide]): Stone => [mirrored(to), mirrored(from), wide]).reverse()];
}

/** Direction out of the opening. */
const outward = ([from, to]: Stone): Vector3 => new Vector3(from.y - to.y, to.x - from.x, 0).normalize();

export interface Frame {
  width: number;
  height: number;
  /** Position of its front on the z axis. It faces -z. */
  front: number;
  /** Position of its back on the z axis. */
  back: number;
  bothSides?: boolean;
  /** Whether its sides reach the ground. Other arches stand on piers. */
  hasFeet?: boolean;
  /** Visible width of its outer side, in metres, where it projects far from its wall. */
  projection?: number;
}

/** Adds the stones round a pointed opening that stands on the origin. */
export function archFrame(mesh: CastleMesh, { width, height, front, back, bothSides = false, hasFeet = true, projection = 0 }: Frame): void {
  const stones = stonesOf(width, height, hasFeet);
  const corner = (at: Vector3, z: number): Point => [at.x, at.y, z];
  stones.forEach((stone, i) => {
    const [from, to, wide] = stone;
    const [before, after] = [stones[i - 1], stones[i + 1]];
    // Within the arch, the joints follow the curve.
    const joint = (at: Vector3, next: Stone | undefined): Vector3 => {
      const out = outward(stone);
      if (next && next[2] === wide) out.add(outward(next)).normalize();
      return at.clone().addScaledVector(out, wide);
    };
    const isTip = Math.abs(to.x) < 1e-6 || Math.abs(from.x) < 1e-6;
    const tip = new Vector3(0, height + wide * 1.35, 0);
    const outerFrom = isTip && from.x === 0 ? tip : joint(from, before);
    const outerTo = isTip && from.x !== 0 ? tip : joint(to, after);
    mesh.surface("ashlar", STONE_TINTS[(i * 7 + Math.round(width * 10)) % STONE_TINTS.length]);
    mesh.stone(corner(outerFrom, front), corner(outerTo, front), corner(to, front), corner(from, front));
    if (bothSides) mesh.stone(corner(from, back), corner(to, back), corner(outerTo, back), corner(outerFrom, back));
    mesh.stone(corner(from, front), corner(to, front), corner(to, back), corner(from, back));
    if (projection) mesh.stone(corner(outerTo, front), corner(outerFrom, front), corner(outerFrom, front + projection), corner(outerTo, front + projection));
  });
}

/**
 * Adds the wall in the upper corners of a square opening, which make it pointed. `z`: position of the face; `looks`: 1
 * if it faces +z, else -1; `above`: metres from the room's floor to the foot of the opening, so that the pattern
 * continues.
 */
export function archCorners(mesh: CastleMesh, { width, height }: Pick<Frame, "width" | "height">, z: number, looks: 1 | -1, wall: SurfaceName, above = 0, tint = "#ffffff"): void {
  const [half, spring] = [width / 2, archSpring(width, height)];
  const right: Point = [looks, 0, 0];
  const corner: Point = [-half * looks, 0, z];
  const [place, way] = [new Vector3(...corner).applyMatrix4(mesh.matrix), new Vector3(...right).transformDirection(mesh.matrix)];
  mesh.surface(wall, tint);
  for (let i = 0; i < ARCH_STEPS; i += 1) {
    const [low, high] = [i / ARCH_STEPS, (i + 1) / ARCH_STEPS].map((share): readonly [number, number] => [half * (1 - archWidth(share)), spring + (height - spring) * share]);
    if (!low || !high) continue;
    const start = [place.x * way.x + place.z * way.z, above] as const;
    mesh.polygon(corner, right, UP, [[0, low[1]], low, high, [0, high[1]]], start);
    mesh.polygon(corner, right, UP, [[width, high[1]], [width - high[0], high[1]], [width - low[0], low[1]], [width, low[1]]], start);
  }
}

/** Thickness of a door leaf, its ledges and their iron, in metres. */
const LEAF_THICKNESS = { thick: 0.07, ledge: 0.022, iron: 0.014 };
const PLANK_COUNT = 6;
/**
 * Broken upper edge of a leaf, in shares of its height: height at the hinges, slope towards the last plank, and random
 * difference of each plank.
 */
const BROKEN_EDGE = { hinge: 0.27, fall: 0.13, jag: 0.045 };
/** Remaining ledges: their heights as shares of the leaf's height, and their lengths as shares of its width. */
const LEDGE_PLACES = [[0.05, 0.96], [0.17, 0.5]] as const;

/**
 * Adds the lower part of a broken door leaf with ledges and iron straps, hung at the origin and extending towards +x.
 * Open doors have only such leaves: a whole one would look like a shut door, and a low one hides no character.
 */
export function brokenLeaf(mesh: CastleMesh, width: number, height: number): void {
  const deep = LEAF_THICKNESS.thick / 2;
  const seed = mesh.vertexCount;
  for (let i = 0; i < PLANK_COUNT; i += 1) {
    const [left, right] = [(i * width) / PLANK_COUNT, ((i + 1) * width) / PLANK_COUNT];
    const end = (n: number): number => height * (BROKEN_EDGE.hinge - (BROKEN_EDGE.fall * i) / PLANK_COUNT + (randomAt(seed, i, n) - 0.5) * 2 * BROKEN_EDGE.jag);
    const [low, high, tip] = [end(1), end(2), (left * 2 + right) / 3];
    const outline: Corner[] = [[left, 0], [right, 0], [right, low], [tip, Math.max(low, high) + 0.05], [left, high]];
    mesh.surface("planks", "#94705a").polygon([0, 0, deep], [1, 0, 0], UP, outline);
    mesh.polygon([width, 0, -deep], [-1, 0, 0], UP, outline.map(([x, y]): Corner => [width - x, y]).toReversed());
    // Fresh wood at the break.
    mesh.surface("planks", "#d8b48c");
    outline.slice(1).forEach(([x, y], at) => {
      const [nextX, nextY] = outline[at + 2] ?? outline[0];
      mesh.block([x, y, deep], [x, y, -deep], [nextX, nextY, -deep], [nextX, nextY, deep]);
    });
  }
  for (const side of [-1, 1] as const) {
    const z = side * deep;
    const front = z + side * LEAF_THICKNESS.ledge;
    for (const [share, reach] of LEDGE_PLACES) {
      const [from, to] = side > 0 ? [0.04, reach] : [reach, 0.04];
      const [low, high] = [height * share - 0.05, height * share + 0.15];
      const board = (y0: number, z0: number, y1: number, z1: number): void => {
        mesh.block([width * from, y0, z0], [width * to, y0, z0], [width * to, y1, z1], [width * from, y1, z1]);
      };
      mesh.surface("planks", "#7c5c46");
      board(low, front, high, front);
      board(high, front, high, z);
      strap(mesh, width * (reach - 0.22), (low + high) / 2, front, side);
    }
  }
}

/** Adds an iron strap that tapers and ends in a leaf shape. */
function strap(mesh: CastleMesh, length: number, y: number, z: number, side: 1 | -1): void {
  const front = z + side * LEAF_THICKNESS.iron;
  const edge: Point[] = [
    [0, y - 0.055, front], [length - 0.02, y - 0.024, front], [length + 0.05, y - 0.075, front], [length + 0.17, y, front],
    [length + 0.05, y + 0.075, front], [length - 0.02, y + 0.024, front], [0, y + 0.055, front],
  ];
  mesh.surface("metal", "#4c4854");
  const [a, b, c, d, e, f, g] = edge as [Point, Point, Point, Point, Point, Point, Point];
  const behind = ([x, at]: Point): Point => [x, at, z];
  const faces = [[a, b, f, g], [b, c, d, e, f], [behind(a), behind(b), b, a], [g, f, behind(f), behind(g)]];
  for (const face of faces) mesh.face(...(side > 0 ? face : face.toReversed()));
}
