import { type BufferGeometry, InstancedMesh, type Material, Mesh, type Object3D } from "three";

/** The most that are drawn at once. */
const MOST = 64;

const sharesItsShape = (object: Object3D): object is Mesh => object instanceof Mesh && object.geometry.userData.isShared === true;

/** Draws bodies of one shape and one look in a single call, as the crystals of a machine. */
export class AlikeMeshes {
  private readonly crowds = new WeakMap<Material, Map<BufferGeometry, InstancedMesh>>();

  /** Puts crowds in the place of all that share their shape with others. */
  gather(objects: readonly Object3D[]): Object3D[] {
    const crowds = new Set<InstancedMesh>();
    const others = objects.filter((object) => !sharesItsShape(object) || !this.join(object, crowds));
    for (const { count, instanceMatrix } of crowds) instanceMatrix.addUpdateRange(0, count * instanceMatrix.itemSize);
    return [...others, ...crowds];
  }

  /** Whether there was room. */
  private join(mesh: Mesh, crowds: Set<InstancedMesh>): boolean {
    const crowd = this.crowdOf(mesh);
    if (!crowds.has(crowd)) {
      crowd.count = 0;
      crowd.instanceMatrix.clearUpdateRanges();
    }
    if (crowd.count === MOST) return false;
    crowds.add(crowd);
    crowd.renderOrder = mesh.renderOrder;
    crowd.setMatrixAt(crowd.count++, mesh.matrixWorld);
    crowd.instanceMatrix.needsUpdate = true;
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
