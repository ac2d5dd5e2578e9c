import { Box3, Color, Vector3 } from "three";
import type { AirLight } from "../gltf/addAirLights.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { CastleMesh } from "./CastleMesh.ts";
import type { Area } from "./Plan.ts";
import { pieceOf } from "./furniture/furniture.ts";
import type { Workshop } from "./furniture/Piece.ts";
import { shadeBelow } from "./furniture/marks.ts";
import { dice } from "../noise.ts";

/** A lamp or a window, as it shines on the surfaces round it. */
export interface Lamp {
  at: Vector3;
  /** As on a screen. */
  tint: string;
  /** 1 is a good candlestick. */
  power: number;
  /** Linear, with the power in it. */
  colour: Color;
  /** Metres to where it ends. */
  range: number;
  /** Windows shine to one side only. */
  facing?: Vector3;
}

/** Round a flame. */
const FIRELIGHT = "#8a4a1c";
/** A large flame from its root to its tip: places and radii as shares of its height. */
const FLAME = [
  [0.1, 0.3, "#9c5416"],
  [0.3, 0.25, "#94440e"],
  [0.54, 0.17, "#84300a"],
  [0.78, 0.1, "#6c2206"],
] as const;

/** What stands in a room: its run of corners in `mesh.indices`, and where it is. The game reads it as `BodyPiece`. */
export type StandingPiece = readonly [first: number, count: number, x0: number, y0: number, z0: number, x1: number, y1: number, z1: number, isJamb: 0 | 1];

/** Metres: what is lower hides nobody. */
const FLAT = 0.3;

/** What is drawn at once: a room with all that stands in it. */
export class Zone {
  readonly name: string;
  /** Of the room, up to the middle of its walls. */
  readonly area: Area | undefined;
  readonly mesh = new CastleMesh();
  readonly glow = new MeshBuilder();
  readonly marks = new MeshBuilder();
  readonly lamps: Lamp[] = [];
  readonly airLights: AirLight[] = [];
  readonly fires: { at: Vector3; size: number }[] = [];
  /** Runs of corners that shine by themselves: [first, behind the last]. */
  readonly shining: [number, number][] = [];
  /** Runs of corners that are lit as if they stood at another place of the plan: [first, behind the last, there]. */
  readonly borrowing: [number, number, readonly [x: number, z: number]][] = [];
  /** Runs of corners that stand out of a wall, with its normal: most of their light is that of a wall there, or their sides would look like black gaps. */
  readonly carved: [number, number, Vector3][] = [];
  /** Corners that stay when their piece thins out, and those between them and the rest partly: so that no wall ends in an edge. */
  readonly firm = new Set<number>();
  /** All that a camera may look through. */
  readonly pieces: StandingPiece[] = [];
  /** The flames on these, as runs of `glow.indices`, and the air that shines round them, as runs of `airLights`: each with the box of its piece, with which it comes and goes. */
  readonly flames: StandingPiece[] = [];
  readonly halos: StandingPiece[] = [];
  /** The same for the darkness round their feet, and marks on them: runs of `marks.indices`. */
  readonly shades: StandingPiece[] = [];
  /** Share of the night's light that the room lacks: lamps draw pools in it. */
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

  /** What is added here isn't darkened by the light of the room. */
  lit(add: () => void): void {
    const first = this.mesh.vertexCount;
    add();
    this.shining.push([first, this.mesh.vertexCount]);
  }

  /** What is added here is in a wall, and gets the light of this place. */
  litAt(place: readonly [x: number, z: number], add: () => void): void {
    const first = this.mesh.vertexCount;
    add();
    this.borrowing.push([first, this.mesh.vertexCount, place]);
  }

  /** What is added here stands out of a wall with this normal. */
  carve(normal: Point, add: () => void): void {
    const first = this.mesh.vertexCount;
    add();
    this.carved.push([first, this.mesh.vertexCount, new Vector3(...normal)]);
  }

  furnish(kind: string, [x, y, z]: Point, turn: number): void {
    const place = placed([x, y, z], [0, turn, 0]);
    const { mesh, glow, marks } = this;
    const seed = Math.round(x * 31 + z * 17 + y * 7);
    [mesh.matrix, glow.matrix, marks.matrix] = [place, place, place];
    const { size, build } = pieceOf(kind);
    const shop: Workshop = {
      mesh,
      glow,
      marks,
      light: (at, colour, power, range) => this.lamp(new Vector3(...at).applyMatrix4(place).toArray(), colour, power, range),
      halo: (at, radius) => this.airLights.push({ from: new Vector3(...at).applyMatrix4(place).toArray(), radius, colour: FIRELIGHT }),
      tongue: ([fx, fy, fz], height) => {
        for (const [share, radius, colour] of FLAME) {
          this.airLights.push({ from: new Vector3(fx, fy + height * share, fz).applyMatrix4(place).toArray(), radius: height * radius, colour });
        }
      },
      fire: (at, size) => this.fires.push({ at: new Vector3(...at).applyMatrix4(place), size }),
      dice: (number) => dice(Math.round(number * 10), seed),
    };
    this.standWithLights(() => {
      if (size) shadeBelow({ marks }, size[0], size[2]);
      build(shop);
    });
    for (const part of [mesh, glow, marks]) part.matrix = placed([0, 0, 0]);
  }

  private standWithLights(add: () => void): void {
    const { pieces, glow, airLights } = this;
    const [known, flame, halo] = [pieces.length, glow.indices.length, airLights.length];
    this.stand(add);
    if (pieces.length === known) return;
    const [, , ...place] = pieces[known];
    if (glow.indices.length > flame) this.flames.push([flame, glow.indices.length - flame, ...place]);
    if (airLights.length > halo) this.halos.push([halo, airLights.length - halo, ...place]);
  }

  /** What is added here is one thing that a camera may look through. `isJamb`: the wall beside a door, or its frame. */
  stand(add: () => void, isJamb: 0 | 1 = 0): void {
    const { indices, positions } = this.mesh;
    const [first, mark] = [indices.length, this.marks.indices.length];
    add();
    const corners = indices.slice(first);
    const { min, max } = new Box3().setFromPoints(corners.map((corner) => new Vector3().fromArray(positions, corner * 3)));
    if (max.y - min.y < FLAT) return;
    const [x0, y0, z0, x1, y1, z1] = [...min, ...max].map((metres) => Math.round(metres * 100) / 100);
    this.pieces.push([first, corners.length, x0, y0, z0, x1, y1, z1, isJamb]);
    const marks = this.marks.indices.length - mark;
    if (marks) this.shades.push([mark, marks, x0, y0, z0, x1, y1, z1, isJamb]);
  }
}
