import { Box3, Frustum, Matrix4, type Sphere, Vector3 } from "three";
import type { Camera3D } from "../Camera3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";

/** A space for the camera, and the rooms visible from there with the bounds of the doors between. */
interface ViewCell {
  space: Box3;
  views: { room: MeshRenderer; doors: Box3 }[];
}

/** Groups the views of all rooms by the space that they start in. */
function viewCellsOf(rooms: readonly MeshRenderer[]): ViewCell[] {
  const cells = new Map<string, ViewCell>();
  for (const room of rooms) {
    for (const outlook of room.seenFrom) {
      const [space, doors] = [0, 6].map((first) => new Box3().setFromArray(outlook.slice(first, first + 6)));
      const name = outlook.slice(0, 6).join();
      const cell = cells.get(name) ?? { space, views: [] };
      cell.views.push({ room, doors });
      cells.set(name, cell);
    }
  }
  return [...cells.values()];
}

const matrix = new Matrix4();
const boxes = new WeakMap<MeshRenderer, Box3>();

/** World bounds of a room, which never moves. */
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

const touchesAny = (rooms: readonly Box3[], thing: Sphere): boolean =>
  rooms.some((room) => room.intersectsSphere(thing));

/** What a camera can see: view frustum, rooms and doors. */
export class Sight {
  /** Position of the camera. */
  readonly position = new Vector3();
  private readonly view = new Frustum();
  private rooms: MeshRenderer[] = [];
  /** Number of bodies when the rooms were collected. */
  private rendererCount = 0;
  private cells: ViewCell[] = [];
  private readonly openRooms = new Set<MeshRenderer>();
  private openBounds: Box3[] = [];
  private closedBounds: Box3[] = [];

  /** Updates the visible rooms: renderers with `seenFrom`. Outside of all rooms everything is visible. */
  update(camera: Camera3D, bodies: ReadonlySet<MeshRenderer>): void {
    const { worldMatrix } = camera.transform;
    this.position.setFromMatrixPosition(worldMatrix);
    this.view.setFromProjectionMatrix(matrix.copy(worldMatrix).invert().premultiply(camera.object.projectionMatrix));
    if (bodies.size !== this.rendererCount) this.findRooms(bodies);
    this.openRooms.clear();
    for (const { space, views } of this.cells) {
      if (!space.containsPoint(this.position)) continue;
      for (const { room, doors } of views)
        if (!this.openRooms.has(room) && this.view.intersectsBox(doors)) this.openRooms.add(room);
    }
    this.openBounds = [...this.openRooms].map(boxOf);
    this.closedBounds = this.openBounds.length ? this.rooms.filter((room) => !this.openRooms.has(room)).map(boxOf) : [];
  }

  /** Collects the rooms. They only come and go with the whole map. */
  private findRooms(bodies: ReadonlySet<MeshRenderer>): void {
    const rooms = [...bodies].filter(({ seenFrom }) => seenFrom.length);
    if (rooms.length !== this.rooms.length) this.cells = viewCellsOf(rooms);
    this.rooms = rooms;
    this.rendererCount = bodies.size;
  }

  /** Whether it is in the view frustum. Ignores walls. */
  isInView(thing: Sphere): boolean {
    return this.view.intersectsSphere(thing);
  }

  /** Whether a room is visible, directly or through doors. */
  showsRoom(room: MeshRenderer): boolean {
    return (this.openRooms.size === 0 || this.openRooms.has(room)) && this.view.intersectsBox(boxOf(room));
  }

  /** Whether it is only in rooms that aren't visible. */
  isBehindWalls(thing: Sphere): boolean {
    return !touchesAny(this.openBounds, thing) && touchesAny(this.closedBounds, thing);
  }
}
