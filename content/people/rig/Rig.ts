import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";

export interface Bone {
  name: string;
  parent?: Bone;
  /** Start of the bone in the rest pose, in metres from the point between the feet. */
  at: Vector3;
  /** End of the bone. Vertices are weighted by their distance from the line between both. */
  tip: Vector3;
}

/** Bones of an arm or a leg, for inverse kinematics. */
export interface Limb {
  upper: Bone;
  lower: Bone;
  end: Bone;
}

/**
 * A skeleton whose bones have no rotation in the rest pose, so that one set of clips fits all bodies. Arms hang 55°
 * below level in it.
 */
export class Rig {
  readonly bones: Bone[] = [];
  private readonly byName = new Map<string, Bone>();

  add(name: string, parent: string | undefined, at: Point, tip: Point): this {
    const bone: Bone = { name, at: new Vector3(...at), tip: new Vector3(...tip) };
    if (parent) bone.parent = this.bone(parent);
    this.bones.push(bone);
    this.byName.set(name, bone);
    return this;
  }

  /** Adds a bone on each side. "L" is the character's left, at positive x. */
  pair(name: string, parent: string, at: Point, tip: Point): this {
    for (const [side, sign] of [
      ["L", 1],
      ["R", -1],
    ] as const) {
      const own = (text: string): string => text.replace("*", side);
      this.add(own(name), own(parent), [at[0] * sign, at[1], at[2]], [tip[0] * sign, tip[1], tip[2]]);
    }
    return this;
  }

  bone(name: string): Bone {
    const bone = this.byName.get(name);
    if (!bone) throw new Error(`The skeleton has no bone "${name}"`);
    return bone;
  }

  index(name: string): number {
    return this.bones.indexOf(this.bone(name));
  }

  arm(side: "L" | "R"): Limb {
    return this.limb(side, "UpperArm", "Forearm", "Hand");
  }

  leg(side: "L" | "R"): Limb {
    return this.limb(side, "Thigh", "Calf", "Foot");
  }

  private limb(side: string, upper: string, lower: string, end: string): Limb {
    return {
      upper: this.bone(`Bip001 ${side} ${upper}`),
      lower: this.bone(`Bip001 ${side} ${lower}`),
      end: this.bone(`Bip001 ${side} ${end}`),
    };
  }
}
