import { type BufferGeometry, InstancedMesh, type Material, type Matrix4, Mesh, type Object3D } from "three";
import type { ReusedList } from "./ReusedList.ts";

const MAX_INSTANCES = 64;

const hasSharedGeometry = (object: Object3D): object is Mesh =>
  object instanceof Mesh && object.geometry.userData.isShared === true;

/** Writes the matrix of an instance. Returns whether it has changed, so that resting ones aren't uploaded again. */
function setMatrix({ instanceMatrix: { array } }: InstancedMesh, index: number, { elements }: Matrix4): boolean {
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

/** Draws meshes of equal geometry and material, such as a machine's crystals, as instances. */
export class MeshInstancer {
  private readonly instances = new WeakMap<Material, Map<BufferGeometry, InstancedMesh>>();
  /** Used in the current picture. */
  private readonly visible = new Set<InstancedMesh>();

  /** Adds the objects to `out`, replacing those that share their geometry by instanced meshes. */
  gather(objects: readonly Object3D[], out: ReusedList<Object3D>): void {
    const { visible } = this;
    visible.clear();
    for (const object of objects) if (!hasSharedGeometry(object) || !this.addInstance(object)) out.add(object);
    for (const instanced of visible) {
      instanced.instanceMatrix.addUpdateRange(0, instanced.count * instanced.instanceMatrix.itemSize);
      out.add(instanced);
    }
  }

  /** Adds an instance. Returns false when there is no room. */
  private addInstance(mesh: Mesh): boolean {
    const instanced = this.instancedMeshOf(mesh);
    if (!this.visible.has(instanced)) {
      instanced.count = 0;
      instanced.instanceMatrix.clearUpdateRanges();
    }
    if (instanced.count === MAX_INSTANCES) return false;
    this.visible.add(instanced);
    instanced.renderOrder = mesh.renderOrder;
    if (setMatrix(instanced, instanced.count++, mesh.matrixWorld)) instanced.instanceMatrix.needsUpdate = true;
    return true;
  }

  private instancedMeshOf({ geometry, material }: Mesh): InstancedMesh {
    const key = material as Material;
    let shapes = this.instances.get(key);
    if (!shapes) this.instances.set(key, (shapes = new Map()));
    let instanced = shapes.get(geometry);
    if (!instanced) shapes.set(geometry, (instanced = new InstancedMesh(geometry, material, MAX_INSTANCES)));
    instanced.frustumCulled = false;
    return instanced;
  }
}
