import type { Point } from "../gltf/MeshBuilder.ts";
import type { Plan, Room } from "./Plan.ts";

/** One inner side of a room, as seen by who stands before it. */
export class RoomSide {
  private constructor(
    /** Its lower left corner. */
    readonly corner: Point,
    readonly right: Point,
    /** Into the room. */
    readonly normal: Point,
    readonly length: number,
    /** Degrees that turn a thing whose front is -z into the room. */
    readonly turn: number,
    /** The wall's middle line, on this axis. */
    readonly line: number,
    readonly across: 0 | 1,
    /** Behind it is the night. */
    readonly outer: boolean,
  ) {}

  /** South, north, west and east. */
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

  /** Metres from its left end to a place in the plan. */
  along(at: readonly [number, number]): number {
    const axis = this.across === 0 ? 2 : 0;
    return (at[this.across === 0 ? 1 : 0] - this.corner[axis]) * this.right[axis];
  }

  /** `out`: metres into the room. */
  pointOn(along: number, y: number, out = 0): Point {
    const { corner, right, normal } = this;
    return [corner[0] + right[0] * along + normal[0] * out, y, corner[2] + right[2] * along + normal[2] * out];
  }
}
