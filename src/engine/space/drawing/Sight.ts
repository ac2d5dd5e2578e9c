import { Box3, Frustum, Matrix4, type Sphere, Vector3 } from "three";
import type { Camera3D } from "../Camera3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";

/** Where a camera may be, and which rooms it sees from there through which doors. */
interface Lookout {
  space: Box3;
  views: { room: MeshRenderer; doors: Box3 }[];
}

/** Rooms have thousands of outlooks, but these begin in the same hundred spaces. */
function lookoutsOf(rooms: readonly MeshRenderer[]): Lookout[] {
  const lookouts = new Map<string, Lookout>();
  for (const room of rooms) {
    for (const outlook of room.seenFrom) {
      const [space, doors] = [0, 6].map((first) => new Box3().setFromArray(outlook.slice(first, first + 6)));
      const name = outlook.slice(0, 6).join();
      const lookout = lookouts.get(name) ?? { space, views: [] };
      lookout.views.push({ room, doors });
      lookouts.set(name, lookout);
    }
  }
  return [...lookouts.values()];
}

const matrix = new Matrix4();
const boxes = new WeakMap<MeshRenderer, Box3>();

/** Where a room's body stands. It never moves. */
function boxOf(room: MeshRenderer): Box3 {
  let box = boxes.get(room);
  if (box) return box;
  box = new Box3();
  for (const { geometry } of room.parts) {
    geometry.computeBoundingBox();
    box.union(geometry.boundingBox!);
  }
  boxes.set(room, box.applyMatrix4(room.node.transform.worldMatrix));
  return box;
}

const touch = (rooms: readonly Box3[], thing: Sphere): boolean => rooms.some((room) => room.intersectsSphere(thing));

/** What a camera can see from where it is. */
export class Sight {
  /** Where it is. */
  readonly eye = new Vector3();
  private readonly view = new Frustum();
  private rooms: MeshRenderer[] = [];
  /** Bodies when the rooms among them were looked for. */
  private count = 0;
  private lookouts: Lookout[] = [];
  private readonly openRooms = new Set<MeshRenderer>();
  private open: Box3[] = [];
  private closed: Box3[] = [];

  /** Rooms are the bodies that tell from where they can be seen. A camera outside of all known rooms sees everything. */
  look(camera: Camera3D, bodies: ReadonlySet<MeshRenderer>): void {
    const { worldMatrix } = camera.transform;
    this.eye.setFromMatrixPosition(worldMatrix);
    this.view.setFromProjectionMatrix(matrix.copy(worldMatrix).invert().premultiply(camera.object.projectionMatrix));
    if (bodies.size !== this.count) this.findRooms(bodies);
    this.openRooms.clear();
    for (const { space, views } of this.lookouts) {
      if (!space.containsPoint(this.eye)) continue;
      // Many doors lead to each room.
      for (const { room, doors } of views)
        if (!this.openRooms.has(room) && this.view.intersectsBox(doors)) this.openRooms.add(room);
    }
    this.open = [...this.openRooms].map(boxOf);
    this.closed = this.open.length ? this.rooms.filter((room) => !this.openRooms.has(room)).map(boxOf) : [];
  }

  /** They come and go with their map, never one for another. */
  private findRooms(bodies: ReadonlySet<MeshRenderer>): void {
    const rooms = [...bodies].filter(({ seenFrom }) => seenFrom.length);
    if (rooms.length !== this.rooms.length) this.lookouts = lookoutsOf(rooms);
    this.rooms = rooms;
    this.count = bodies.size;
  }

  /** Whether it is before the camera, walls or not. */
  isInView(thing: Sphere): boolean {
    return this.view.intersectsSphere(thing);
  }

  /** Whether the camera looks at the room with this body, or through a door into it. */
  showsRoom(room: MeshRenderer): boolean {
    return (this.openRooms.size === 0 || this.openRooms.has(room)) && this.view.intersectsBox(boxOf(room));
  }

  /** Whether it stands in rooms only that the camera can't look into. */
  isBehindWalls(thing: Sphere): boolean {
    return !touch(this.open, thing) && touch(this.closed, thing);
  }
}
