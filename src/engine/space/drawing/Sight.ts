import { Box3, Frustum, Matrix4, type Sphere, Vector3, type Vector3Like } from "three";
import type { Camera3D } from "../Camera3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import type { Outlook } from "../NodeExtras.ts";

const startsAt = (outlook: Outlook, { x, y, z }: Vector3Like): boolean =>
  x >= outlook[0] && y >= outlook[1] && z >= outlook[2] && x <= outlook[3] && y <= outlook[4] && z <= outlook[5];

const matrix = new Matrix4();
const doors = new Box3();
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
  private readonly eye = new Vector3();
  private readonly view = new Frustum();
  private readonly openRooms = new Set<MeshRenderer>();
  private open: Box3[] = [];
  private closed: Box3[] = [];

  /** Rooms are the bodies that tell from where they can be seen. A camera outside of all known rooms sees everything. */
  look(camera: Camera3D, bodies: Iterable<MeshRenderer>): void {
    const { worldMatrix } = camera.transform;
    this.eye.setFromMatrixPosition(worldMatrix);
    this.view.setFromProjectionMatrix(matrix.copy(worldMatrix).invert().premultiply(camera.object.projectionMatrix));
    this.openRooms.clear();
    this.open = [];
    this.closed = [];
    for (const body of bodies) {
      if (!body.seenFrom.length) continue;
      const isOpen = body.seenFrom.some((outlook) => startsAt(outlook, this.eye) && this.looksThrough(outlook));
      if (isOpen) this.openRooms.add(body);
      (isOpen ? this.open : this.closed).push(boxOf(body));
    }
    if (!this.open.length) this.closed = [];
  }

  private looksThrough([, , , , , , x0, y0, z0, x1, y1, z1]: Outlook): boolean {
    doors.min.set(x0, y0, z0);
    doors.max.set(x1, y1, z1);
    return this.view.intersectsBox(doors);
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
