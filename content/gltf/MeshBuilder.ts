import { Color, Matrix3, Matrix4, Vector3 } from "three";

export type Point = readonly [x: number, y: number, z: number];
/** Joints that a vertex follows: index in the skin's list of joints, and weight. At most four. */
export type BoneShares = readonly (readonly [joint: number, share: number])[];

/**
 * Collects the triangles of one mesh. New vertices take the current `matrix`, `colour` and `bones`. Front faces wind
 * anticlockwise.
 */
export class MeshBuilder {
  readonly positions: number[] = [];
  readonly normals: number[] = [];
  /** Linear RGB, three numbers for each vertex. */
  readonly colours: number[] = [];
  /**
   * Opacity, one number for each vertex, 0 to 1. Baked meshes store the light of their beacon there, see
   * `bakeBeacons`.
   */
  readonly alphas: number[] = [];
  /**
   * Main direction of the baked light, four numbers for each vertex, or empty. The length of x, y, z is the share of
   * light from there, at most 1. The fourth number is the vertex's opacity when its piece thins out, 0 to 1.
   */
  lightDirections: number[] = [];
  readonly uvs: number[] = [];
  /** Four numbers for each vertex. */
  readonly joints: number[] = [];
  readonly weights: number[] = [];
  readonly indices: number[] = [];

  /** Transform of the vertices that are added from now on. */
  matrix = new Matrix4();
  bones: BoneShares = [];
  /** Area of the texture that UVs refer to: left, top, width and height as shares of it. */
  pictureArea: readonly [number, number, number, number] = [0, 0, 1, 1];
  private readonly linear = new Color(1, 1, 1);

  get vertexCount(): number {
    return this.positions.length / 3;
  }

  get triangleCount(): number {
    return this.indices.length / 3;
  }

  /** Sets the colour of the vertices that follow, in sRGB: "#8a7f6b" or 0x8a7f6b. */
  colour(value: string | number): this {
    this.linear.set(value);
    return this;
  }

  /** Runs `add` with `matrix` multiplied by a local transform. */
  within(local: Matrix4, add: (mesh: this) => void): this {
    const outer = this.matrix;
    this.matrix = outer.clone().multiply(local);
    add(this);
    this.matrix = outer;
    return this;
  }

  /** Adds a vertex and returns its index. The normal is normalised here. */
  vertex(position: Point, normal: Point, uv: readonly [number, number] = [0, 0]): number {
    const index = this.vertexCount;
    const p = new Vector3(...position).applyMatrix4(this.matrix);
    const n = new Vector3(...normal).applyMatrix3(new Matrix3().getNormalMatrix(this.matrix)).normalize();
    this.positions.push(p.x, p.y, p.z);
    this.normals.push(n.x, n.y, n.z);
    this.colours.push(this.linear.r, this.linear.g, this.linear.b);
    this.alphas.push(1);
    const [left, top, width, height] = this.pictureArea;
    this.uvs.push(left + uv[0] * width, top + uv[1] * height);
    for (let i = 0; i < 4; i += 1) {
      this.joints.push(this.bones[i]?.[0] ?? 0);
      this.weights.push(this.bones[i]?.[1] ?? (i === 0 && this.bones.length === 0 ? 1 : 0));
    }
    return index;
  }

  triangle(a: number, b: number, c: number): this {
    this.indices.push(a, b, c);
    return this;
  }

  /**
   * Joins a grid of vertices to a surface. They were added from `first` on, row by row from the lowest, each from left
   * to right.
   */
  lattice(first: number, rows: number, columns: number): this {
    for (let row = 0; row < rows - 1; row += 1) {
      for (let column = 0; column < columns - 1; column += 1) {
        const corner = first + row * columns + column;
        const above = corner + columns;
        this.triangle(corner, corner + 1, above + 1).triangle(corner, above + 1, above);
      }
    }
    return this;
  }

  /** A flat, convex polygon. The first four corners take the corners of the texture. */
  face(...corners: Point[]): this {
    const [a, b, c] = corners.map((corner) => new Vector3(...corner));
    if (!a || !b || !c) throw new Error("A face needs three corners");
    const normal = b.sub(a).cross(c.sub(a)).toArray();
    const uvs = [
      [0, 1],
      [1, 1],
      [1, 0],
      [0, 0],
    ] as const;
    const first = this.vertexCount;
    corners.forEach((corner, i) => this.vertex(corner, normal, uvs[i % 4]));
    for (let i = 2; i < corners.length; i += 1) this.triangle(first, first + i - 1, first + i);
    return this;
  }

  /** A box by its centre and full size. `skip` names the sides to leave out: "-y+x". */
  box(centre: Point, size: Point, skip = ""): this {
    const [x, y, z] = centre;
    const [w, h, d] = [size[0] / 2, size[1] / 2, size[2] / 2];
    const at = (sx: number, sy: number, sz: number): Point => [x + sx * w, y + sy * h, z + sz * d];
    if (!skip.includes("+x")) this.face(at(1, -1, 1), at(1, -1, -1), at(1, 1, -1), at(1, 1, 1));
    if (!skip.includes("-x")) this.face(at(-1, -1, -1), at(-1, -1, 1), at(-1, 1, 1), at(-1, 1, -1));
    if (!skip.includes("+y")) this.face(at(-1, 1, 1), at(1, 1, 1), at(1, 1, -1), at(-1, 1, -1));
    if (!skip.includes("-y")) this.face(at(-1, -1, -1), at(1, -1, -1), at(1, -1, 1), at(-1, -1, 1));
    if (!skip.includes("+z")) this.face(at(-1, -1, 1), at(1, -1, 1), at(1, 1, 1), at(-1, 1, 1));
    if (!skip.includes("-z")) this.face(at(1, -1, -1), at(-1, -1, -1), at(-1, 1, -1), at(1, 1, -1));
    return this;
  }

  /**
   * A surface of revolution round the y axis: `profile` holds [radius, height] from the bottom up. Normals are smooth
   * round the axis, and along the profile unless `creased`.
   */
  lathe(profile: readonly (readonly [radius: number, height: number])[], sides = 12, creased = false): this {
    const rings = creased ? profile.flatMap((p, i) => (i > 0 && i < profile.length - 1 ? [p, p] : [p])) : profile;
    const steps = creased ? 2 : 1;
    const slopes = rings.map((_, i): [number, number] => {
      const from = rings[creased ? i - (i % 2) : Math.max(0, i - 1)];
      const to = rings[creased ? i - (i % 2) + 1 : Math.min(rings.length - 1, i + 1)];
      return from && to ? [to[1] - from[1], from[0] - to[0]] : [1, 0];
    });
    const first = this.vertexCount;
    rings.forEach(([radius, height], ring) => {
      const [out, up] = slopes[ring] ?? [1, 0];
      for (let side = 0; side <= sides; side += 1) {
        const angle = (side / sides) * Math.PI * 2;
        const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
        this.vertex([sin * radius, height, cos * radius], [sin * out, up, cos * out], [side / sides, 1 - ring / (rings.length - 1)]);
      }
    });
    for (let ring = 0; ring < rings.length - 1; ring += steps) {
      for (let side = 0; side < sides; side += 1) {
        const a = first + ring * (sides + 1) + side;
        const above = a + sides + 1;
        if ((rings[ring]?.[0] ?? 0) > 0) this.triangle(a, a + 1, above + 1);
        if ((rings[ring + 1]?.[0] ?? 0) > 0) this.triangle(a, above + 1, above);
      }
    }
    return this;
  }

  /** A closed, upright cylinder or cone that stands at the origin of `matrix`. */
  cylinder(radius: number, height: number, sides = 12, topRadius = radius): this {
    return this.lathe(
      [
        [0, 0],
        [radius, 0],
        [topRadius, height],
        [0, height],
      ],
      sides,
      true,
    );
  }

  sphere(centre: Point, radii: Point | number, sides = 12, rings = 8): this {
    const [x, y, z] = typeof radii === "number" ? [radii, radii, radii] : radii;
    const local = new Matrix4().makeTranslation(...centre).multiply(new Matrix4().makeScale(x, y, z));
    const profile = Array.from({ length: rings + 1 }, (_, i): [number, number] => {
      const angle = (i / rings) * Math.PI;
      return [i === 0 || i === rings ? 0 : Math.sin(angle), -Math.cos(angle)];
    });
    return this.within(local, () => this.lathe(profile, sides));
  }

  /** A closed, round tube through `points`, with one radius for all of them or one for each. */
  tube(points: readonly Point[], radii: number | readonly number[], sides = 8, bonesAt?: readonly BoneShares[]): this {
    const path = points.map((point) => new Vector3(...point));
    const first = this.vertexCount;
    let across = new Vector3(1, 0, 0);
    const outer = this.bones;
    path.forEach((point, i) => {
      const along = (path[i + 1] ?? point)
        .clone()
        .sub(path[i - 1] ?? point)
        .normalize();
      if (Math.abs(across.dot(along)) > 0.9) across = Math.abs(along.z) > 0.7 ? new Vector3(1, 0, 0) : new Vector3(0, 0, 1);
      across.addScaledVector(along, -across.dot(along)).normalize();
      const second = along.clone().cross(across);
      const radius = typeof radii === "number" ? radii : (radii[i] ?? 0);
      this.bones = bonesAt?.[i] ?? outer;
      for (let side = 0; side <= sides; side += 1) {
        const angle = (side / sides) * Math.PI * 2;
        const out = across.clone().multiplyScalar(Math.cos(angle)).addScaledVector(second, Math.sin(angle));
        const at = point.clone().addScaledVector(out, radius);
        this.vertex(at.toArray(), out.toArray(), [side / sides, i / (path.length - 1)]);
      }
    });
    this.lattice(first, path.length, sides + 1);
    this.cap(first, sides, true);
    this.cap(first + (path.length - 1) * (sides + 1), sides, false);
    this.bones = outer;
    return this;
  }

  /** Appends a copy of another mesh. */
  join(other: MeshBuilder): this {
    const first = this.vertexCount;
    for (const list of ["positions", "normals", "colours", "alphas", "lightDirections", "uvs", "joints", "weights"] as const) {
      for (const value of other[list]) this[list].push(value);
    }
    for (const corner of other.indices) this.indices.push(corner + first);
    return this;
  }

  /**
   * Changes the colours of all vertices from index `from` on, for baked light, dirt or gradients. Colours are linear.
   */
  paint(change: (colour: Color, position: Vector3, normal: Vector3) => void, from = 0): this {
    const [colour, position, normal] = [new Color(), new Vector3(), new Vector3()];
    for (let i = from; i < this.vertexCount; i += 1) {
      colour.fromArray(this.colours, i * 3);
      change(colour, position.fromArray(this.positions, i * 3), normal.fromArray(this.normals, i * 3));
      colour.toArray(this.colours, i * 3);
    }
    return this;
  }

  private cap(ring: number, sides: number, start: boolean): void {
    for (let side = 1; side < sides - 1; side += 1) {
      if (start) this.triangle(ring, ring + side + 1, ring + side);
      else this.triangle(ring, ring + side, ring + side + 1);
    }
  }
}
