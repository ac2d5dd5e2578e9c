import { type BufferGeometry, InstancedMesh, type Material, type Matrix4, Mesh, type Object3D } from "three";
import type { RefilledList } from "./RefilledList.ts";

/** The most that are drawn at once. */
const MOST = 64;

const sharesItsShape = (object: Object3D): object is Mesh =>
  object instanceof Mesh && object.geometry.userData.isShared === true;

/** Answers whether that one stood elsewhere in the last picture: the graphics card needn't be told again of what rests, as a machine's crystals. */
function place({ instanceMatrix: { array } }: InstancedMesh, index: number, { elements }: Matrix4): boolean {
  const at = index * elements.length;
  let hasMoved = false;
  for (let i = 0; i < elements.length; i++) {
    const value = Math.fround(elements[i]);
    if (array[at + i] === value) continue;
    array[at + i] = value;
    hasMoved = true;
  }
  return hasMoved;
}

/** Draws bodies of one shape and one look in a single call, as the crystals of a machine. */
export class AlikeMeshes {
  private readonly crowds = new WeakMap<Material, Map<BufferGeometry, InstancedMesh>>();
  /** Those in this picture. */
  private readonly present = new Set<InstancedMesh>();

  /** Adds the objects to `out`, with crowds in the place of all that share their shape with others. */
  gather(objects: readonly Object3D[], out: RefilledList<Object3D>): void {
    const { present } = this;
    present.clear();
    for (const object of objects) if (!sharesItsShape(object) || !this.join(object)) out.add(object);
    for (const crowd of present) {
      crowd.instanceMatrix.addUpdateRange(0, crowd.count * crowd.instanceMatrix.itemSize);
      out.add(crowd);
    }
  }

  /** Whether there was room. */
  private join(mesh: Mesh): boolean {
    const crowd = this.crowdOf(mesh);
    if (!this.present.has(crowd)) {
      crowd.count = 0;
      crowd.instanceMatrix.clearUpdateRanges();
    }
    if (crowd.count === MOST) return false;
    this.present.add(crowd);
    crowd.renderOrder = mesh.renderOrder;
    if (place(crowd, crowd.count++, mesh.matrixWorld)) crowd.instanceMatrix.needsUpdate = true;
    return true;
  }

  private crowdOf({ geometry, material }: Mesh): InstancedMesh {
    const look = material as Material;
    let shapes = this.crowds.get(look);
    if (!shapes) this.crowds.set(look, (shapes = new Map()));
    let crowd = shapes.get(geometry);
    if (!crowd) shapes.set(geometry, (crowd = new InstancedMesh(geometry, look, MOST)));
    crowd.frustumCulled = false;
    return crowd;
  }
}
