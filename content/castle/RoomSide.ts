import type { Point } from "../gltf/MeshBuilder.ts";
import type { Plan, Room } from "./Plan.ts";

/** The inner side of one of a room's walls. */
export class RoomSide {
  private constructor(
    /** Its lower left corner, seen from the room. */
    readonly corner: Point,
    readonly right: Point,
    /** Normal, into the room. */
    readonly normal: Point,
    readonly length: number,
    /** Angle that turns furniture towards the room, in degrees. Its front is -z. */
    readonly turn: number,
    /** Position of the wall's middle on the axis across it. */
    readonly line: number,
    readonly across: 0 | 1,
    /** Whether it is an outer wall. */
    readonly outer: boolean,
  ) {}

  /** The south, north, west and east side of a room. */
  static of({ rooms, storeys, wallThickness }: Plan, { area, storey }: Room): RoomSide[] {
    const half = wallThickness / 2;
    const [w, s, e, n] = area;
    const [x0, z0, x1, z1] = [w + half, s + half, e - half, n - half];
    const [y, wide, deep] = [storeys[storey], x1 - x0, z1 - z0];
    const isOuter = (index: 0 | 1 | 2 | 3): boolean => {
      const ends = rooms.map((room) => room.area[index]);
      return area[index] === (index < 2 ? Math.min(...ends) : Math.max(...ends));
    };
    return [
      new RoomSide([x0, y, z0], [1, 0, 0], [0, 0, 1], wide, 180, s, 1, isOuter(1)),
      new RoomSide([x1, y, z1], [-1, 0, 0], [0, 0, -1], wide, 0, n, 1, isOuter(3)),
      new RoomSide([x0, y, z1], [0, 0, -1], [1, 0, 0], deep, 270, w, 0, isOuter(0)),
      new RoomSide([x1, y, z0], [0, 0, 1], [-1, 0, 0], deep, 90, e, 0, isOuter(2)),
    ];
  }

  /** Distance of a position from the left end, in metres. */
  along(at: readonly [number, number]): number {
    const axis = this.across === 0 ? 2 : 0;
    return (at[this.across === 0 ? 1 : 0] - this.corner[axis]) * this.right[axis];
  }

  /** A point on the wall. `out`: metres into the room. */
  pointOn(along: number, y: number, out = 0): Point {
    const { corner, right, normal } = this;
    return [corner[0] + right[0] * along + normal[0] * out, y, corner[2] + right[2] * along + normal[2] * out];
  }
}
