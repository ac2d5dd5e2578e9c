import { Box3, Color, Vector3 } from "three";
import type { AirLight } from "../gltf/addAirLights.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { CastleMesh } from "./CastleMesh.ts";
import type { Area } from "./Plan.ts";
import { pieceOf } from "./furniture/furniture.ts";
import type { FurnitureBuilder } from "./furniture/Piece.ts";
import { shadeBelow } from "./furniture/marks.ts";
import { randomAt } from "../noise.ts";

/** A lamp or window that lights the surfaces round it. */
export interface Lamp {
  at: Vector3;
  /** Colour in sRGB. */
  tint: string;
  /** Intensity; 1 is a candlestick. */
  power: number;
  /** Linear colour, multiplied by the power. */
  colour: Color;
  /** Range in metres. */
  range: number;
  /** Direction of a light that shines to one side only, such as a window. */
  facing?: Vector3;
}

/** Colour of the glow round a flame. */
const FIRE_COLOUR = "#8a4a1c";
/**
 * Lights that form a large flame, from its root to its tip: [height, radius, colour]. Lengths are shares of the flame's
 * height.
 */
const FLAME_LIGHTS = [
  [0.1, 0.3, "#9c5416"],
  [0.3, 0.25, "#94440e"],
  [0.54, 0.17, "#84300a"],
  [0.78, 0.1, "#6c2206"],
] as const;

/**
 * A piece that thins out before the camera: its range in `mesh.indices` and its bounding box. The game reads it as
 * `BodyPiece`.
 */
export type StandingPiece = readonly [first: number, count: number, x0: number, y0: number, z0: number, x1: number, y1: number, z1: number, isJamb: 0 | 1];

/** Height below which a piece never hides a character, in metres. */
const MIN_PIECE_HEIGHT = 0.3;

/** A room with its furniture, drawn as one mesh. */
export class Zone {
  readonly name: string;
  /** Area of the room, up to the middle of its walls. */
  readonly area: Area | undefined;
  readonly mesh = new CastleMesh();
  readonly glow = new MeshBuilder();
  readonly marks = new MeshBuilder();
  readonly lamps: Lamp[] = [];
  readonly airLights: AirLight[] = [];
  readonly fires: { at: Vector3; size: number }[] = [];
  /** Ranges of vertices that emit light: [first, end]. */
  readonly emissiveRanges: [number, number][] = [];
  /** Ranges of vertices that take the light of another position: [first, end, position]. */
  readonly relocatedRanges: [number, number, readonly [x: number, z: number]][] = [];
  /**
   * Ranges of vertices that project from a wall, with its normal. They take most of the wall's light, since their sides
   * would be black otherwise.
   */
  readonly projectingRanges: [number, number, Vector3][] = [];
  /**
   * Vertices that stay opaque when their piece thins out. Neighbouring vertices fade, so that the wall has no hard
   * edge.
   */
  readonly opaqueVertices = new Set<number>();
  /** Pieces that thin out before the camera. */
  readonly pieces: StandingPiece[] = [];
  /** Flames on these pieces, as ranges of `glow.indices` with the box of the piece. */
  readonly flames: StandingPiece[] = [];
  /** Glow round these flames, as ranges of `airLights`. */
  readonly halos: StandingPiece[] = [];
  /** Contact shadows and marks of these pieces, as ranges of `marks.indices`. */
  readonly shades: StandingPiece[] = [];
  /** Share of the ambient light that the room lacks. */
  gloom = 0;

  constructor(name: string, area?: Area) {
    this.name = name;
    this.area = area;
  }

  lamp(at: Point, colour: string, power: number, range: number, facing?: Point): void {
    this.lamps.push({
      at: new Vector3(...at),
      tint: colour,
      power,
      colour: new Color(colour).multiplyScalar(power),
      range,
      ...(facing && { facing: new Vector3(...facing).normalize() }),
    });
  }

  /** Runs `add`, whose faces emit light. */
  emissive(add: () => void): void {
    const first = this.mesh.vertexCount;
    add();
    this.emissiveRanges.push([first, this.mesh.vertexCount]);
  }

  /** Runs `add`, whose faces take the light of another position. */
  litFrom(place: readonly [x: number, z: number], add: () => void): void {
    const first = this.mesh.vertexCount;
    add();
    this.relocatedRanges.push([first, this.mesh.vertexCount, place]);
  }

  /** Runs `add`, whose faces project from a wall with this normal. */
  projecting(normal: Point, add: () => void): void {
    const first = this.mesh.vertexCount;
    add();
    this.projectingRanges.push([first, this.mesh.vertexCount, new Vector3(...normal)]);
  }

  furnish(kind: string, [x, y, z]: Point, turn: number): void {
    const place = placed([x, y, z], [0, turn, 0]);
    const { mesh, glow, marks } = this;
    const seed = Math.round(x * 31 + z * 17 + y * 7);
    [mesh.matrix, glow.matrix, marks.matrix] = [place, place, place];
    const { size, build } = pieceOf(kind);
    const shop: FurnitureBuilder = {
      mesh,
      glow,
      marks,
      light: (at, colour, power, range) => this.lamp(new Vector3(...at).applyMatrix4(place).toArray(), colour, power, range),
      halo: (at, radius) => this.airLights.push({ from: new Vector3(...at).applyMatrix4(place).toArray(), radius, colour: FIRE_COLOUR }),
      tongue: ([fx, fy, fz], height) => {
        for (const [share, radius, colour] of FLAME_LIGHTS) {
          this.airLights.push({ from: new Vector3(fx, fy + height * share, fz).applyMatrix4(place).toArray(), radius: height * radius, colour });
        }
      },
      fire: (at, size) => this.fires.push({ at: new Vector3(...at).applyMatrix4(place), size }),
      random: (number) => randomAt(Math.round(number * 10), seed),
    };
    this.addPieceWithLights(() => {
      if (size) shadeBelow({ marks }, size[0], size[2]);
      build(shop);
    });
    for (const part of [mesh, glow, marks]) part.matrix = placed([0, 0, 0]);
  }

  private addPieceWithLights(add: () => void): void {
    const { pieces, glow, airLights } = this;
    const [known, flame, halo] = [pieces.length, glow.indices.length, airLights.length];
    this.addPiece(add);
    if (pieces.length === known) return;
    const [, , ...place] = pieces[known];
    if (glow.indices.length > flame) this.flames.push([flame, glow.indices.length - flame, ...place]);
    if (airLights.length > halo) this.halos.push([halo, airLights.length - halo, ...place]);
  }

  /**
   * Runs `add`, whose faces form one piece that thins out before the camera. `isJamb`: the wall beside a door, or its
   * frame.
   */
  addPiece(add: () => void, isJamb: 0 | 1 = 0): void {
    const { indices, positions } = this.mesh;
    const [first, mark] = [indices.length, this.marks.indices.length];
    add();
    const corners = indices.slice(first);
    const { min, max } = new Box3().setFromPoints(corners.map((corner) => new Vector3().fromArray(positions, corner * 3)));
    if (max.y - min.y < MIN_PIECE_HEIGHT) return;
    const [x0, y0, z0, x1, y1, z1] = [...min, ...max].map((metres) => Math.round(metres * 100) / 100);
    this.pieces.push([first, corners.length, x0, y0, z0, x1, y1, z1, isJamb]);
    const marks = this.marks.indices.length - mark;
    if (marks) this.shades.push([mark, marks, x0, y0, z0, x1, y1, z1, isJamb]);
  }
}
