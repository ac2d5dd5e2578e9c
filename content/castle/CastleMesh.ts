import { MathUtils, Vector3 } from "three";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { clipOutline, type Corner } from "./clipOutline.ts";
import { squareOf } from "./surfaces/paintAtlas.ts";
import { randomAt } from "../noise.ts";
import { ASHLAR_STONES, type SurfaceName } from "./surfaces/surfaces.ts";

/** Size of the area that a square of the texture covers, in metres. */
const SQUARE_SIZE = 2;

/** A point of a flat piece, `x` metres to the right and `y` up from its corner. */
const pointOn = (corner: Point, right: Point, up: Point, x: number, y: number): Point => [
  corner[0] + right[0] * x + up[0] * y,
  corner[1] + right[1] * x + up[1] * y,
  corner[2] + right[2] * x + up[2] * y,
];

/** Builds meshes with the castle's surfaces at their true size. */
export class CastleMesh extends MeshBuilder {
  /**
   * Longest edge of a flat piece in metres, since light is baked at vertices only. Values above two metres stretch the
   * pattern; lower ones must divide two metres.
   */
  step = SQUARE_SIZE;

  /** Sets the surface of the following faces, and its tint in sRGB. */
  surface(surface: SurfaceName, tint: string | number = 0xffffff): this {
    this.pictureArea = squareOf(surface);
    return this.colour(tint);
  }

  /**
   * A rectangle from its lower left corner, facing the direction of `right` × `up`. `start`: its position in the
   * pattern, in metres. Walls pass their position in the world, so that patterns continue behind corners.
   */
  sheet(corner: Point, right: Point, up: Point, width: number, height: number, start: readonly [number, number] = [0, 0]): this {
    const square = Math.max(SQUARE_SIZE, this.step);
    const columns = this.cutAtBorders(start[0], width);
    const rows = this.cutAtBorders(start[1], height);
    const normal = new Vector3(...right).cross(new Vector3(...up)).toArray();
    const at = (x: number, y: number): Point => pointOn(corner, right, up, x, y);
    for (const [x0, x1, u0] of columns) {
      for (const [y0, y1, v0] of rows) {
        const [u1, v1] = [u0 + (x1 - x0) / square, v0 + (y1 - y0) / square];
        const a = this.vertex(at(x0, y0), normal, [u0, 1 - v0]);
        this.vertex(at(x1, y0), normal, [u1, 1 - v0]);
        this.vertex(at(x1, y1), normal, [u1, 1 - v1]);
        this.vertex(at(x0, y1), normal, [u0, 1 - v1]);
        // Alternating diagonals keep baked light from forming stripes.
        if ((Math.round(x0) + Math.round(y0)) % 2) this.triangle(a, a + 1, a + 2).triangle(a, a + 2, a + 3);
        else this.triangle(a, a + 1, a + 3).triangle(a + 1, a + 2, a + 3);
      }
    }
    return this;
  }

  /** A flat piece with a convex outline, in metres from `corner`. `start` as in `sheet`. */
  polygon(corner: Point, right: Point, up: Point, outline: readonly Corner[], start: Corner = [0, 0]): this {
    const normal = new Vector3(...right).cross(new Vector3(...up)).toArray();
    const size = Math.min(SQUARE_SIZE, this.step);
    const ends = [0, 1].map((axis) => {
      const places = outline.map((place) => (place[axis] ?? 0) + (start[axis] ?? 0));
      return [Math.floor(Math.min(...places) / size), Math.ceil(Math.max(...places) / size)];
    });
    const [[left = 0, end = 0] = [], [bottom = 0, top = 0] = []] = ends;
    for (let column = left; column < end; column += 1) {
      for (let row = bottom; row < top; row += 1) {
        const [x0, y0] = [column * size - start[0], row * size - start[1]];
        const piece = clipOutline(outline, [x0, y0], [x0 + size, y0 + size]);
        const [u0, v0] = [column, row].map((at) => MathUtils.euclideanModulo(at * size, SQUARE_SIZE));
        const first = this.vertexCount;
        for (const [x, y] of piece) {
          this.vertex(pointOn(corner, right, up, x, y), normal, [((u0 ?? 0) + x - x0) / SQUARE_SIZE, 1 - ((v0 ?? 0) + y - y0) / SQUARE_SIZE]);
        }
        for (let i = 2; i < piece.length; i += 1) this.triangle(first, first + i - 1, first + i);
      }
    }
    return this;
  }

  /** A small quadrilateral from its lower left corner, with a random part of its pattern at true size. */
  block(a: Point, b: Point, c: Point, d: Point): this {
    const length = (from: Point, to: Point): number => Math.min(1, Math.hypot(to[0] - from[0], to[1] - from[1], to[2] - from[2]) / SQUARE_SIZE);
    const [wide, high] = [length(a, b), length(a, d)];
    return this.texturedFace([randomAt(this.vertexCount, 1) * (1 - wide), randomAt(this.vertexCount, 2) * (1 - high), wide, high], [a, b, c, d]);
  }

  /** A quadrilateral that shows one whole stone of "ashlar" with its joints. */
  stone(a: Point, b: Point, c: Point, d: Point): this {
    return this.texturedFace(ASHLAR_STONES[Math.floor(randomAt(this.vertexCount, 3) * ASHLAR_STONES.length)], [a, b, c, d]);
  }

  override box([x, y, z]: Point, [w, h, d]: Point, skip = ""): this {
    const [x0, x1, y0, y1, z0, z1] = [x - w / 2, x + w / 2, y - h / 2, y + h / 2, z - d / 2, z + d / 2];
    if (!skip.includes("+x")) this.sheet([x1, y0, z1], [0, 0, -1], [0, 1, 0], d, h);
    if (!skip.includes("-x")) this.sheet([x0, y0, z0], [0, 0, 1], [0, 1, 0], d, h);
    if (!skip.includes("+y")) this.sheet([x0, y1, z1], [1, 0, 0], [0, 0, -1], w, d);
    if (!skip.includes("-y")) this.sheet([x0, y0, z0], [1, 0, 0], [0, 0, 1], w, d);
    if (!skip.includes("+z")) this.sheet([x0, y0, z1], [1, 0, 0], [0, 1, 0], w, h);
    if (!skip.includes("-z")) this.sheet([x1, y0, z0], [-1, 0, 0], [0, 1, 0], w, h);
    return this;
  }

  /** Sets the part of the pattern that a face shows: left, top, width and height as shares of its square. */
  private texturedFace([x, y, wide, high]: readonly [number, number, number, number], corners: readonly Point[]): this {
    const [left, top, width, height] = this.pictureArea;
    this.pictureArea = [left + x * width, top + y * height, wide * width, high * height];
    this.face(...corners);
    this.pictureArea = [left, top, width, height];
    return this;
  }

  /** Cuts a length at the pattern's borders into pieces of at most `step`: [from, to, position in the square]. */
  private cutAtBorders(start: number, length: number): [number, number, number][] {
    const pieces: [number, number, number][] = [];
    const EPSILON = 1e-4;
    const square = Math.max(SQUARE_SIZE, this.step);
    for (let from = 0; from < length - EPSILON;) {
      const border = (Math.floor((start + from + EPSILON) / this.step) + 1) * this.step - start;
      const to = Math.min(length, border);
      pieces.push([from, to, MathUtils.euclideanModulo(start + from + EPSILON, square) / square]);
      from = to;
    }
    return pieces;
  }
}
