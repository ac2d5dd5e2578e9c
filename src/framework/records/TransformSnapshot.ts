import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

/** The bones of a model by name. */
export class TransformSnapshot {
  sp!: Node3D;
  /** Names of the bones. Parents come before their children. */
  Bkeys: string[] = [];
  private readonly bones = new Map<string, Node3D>();

  init(model: Node3D): void {
    this.sp = model;
    this.Bkeys = [];
    this.bones.clear();
    const skeleton = model.children[0]?.children[0];
    if (skeleton) this.add(skeleton);
  }

  /** Reads the position of a bone, or of the model if it has no such bone. */
  readBonePosByName(name: string, out: Vector3): void {
    out.copy(this.getBone(name).transform.position);
  }

  /** The model itself if it has no such bone. */
  getBone(name: string): Node3D {
    return this.bones.get(name) ?? this.sp;
  }

  /** Copies place and pose to another copy of the model. */
  cloneTo(other: TransformSnapshot): void {
    const [from, to] = [this.sp.transform, other.sp.transform];
    to.position = from.position;
    to.rotationEuler = from.rotationEuler;
    to.localScale = from.localScale;
    for (const name of this.Bkeys) {
      const bone = other.bones.get(name)?.transform;
      if (!bone) continue;
      const own = this.getBone(name).transform;
      bone.localPosition = own.localPosition;
      bone.localRotation = own.localRotation;
      bone.localScale = own.localScale;
    }
  }

  private add(bone: Node3D): void {
    this.bones.set(bone.name, bone);
    this.Bkeys.push(bone.name);
    for (const child of bone.children) this.add(child);
  }
}
