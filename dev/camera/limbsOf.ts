import type { SkinnedMesh } from "three";
import { MeshRenderer } from "../../src/engine/space/MeshRenderer.ts";
import type { Node3D } from "../../src/engine/space/Node3D.ts";
import { SkinnedMeshRenderer } from "../../src/engine/space/SkinnedMeshRenderer.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";

/** Bone of a held thing. */
const HELD = "Bone003";
/** Clips in which hands may reach into a wall. */
const BLOWS = /attack|hit|catch|skill|summon|appear|scare/;

const tips = new WeakMap<object, Vector3>();

/** The farthest point of a held thing, in its bone's space. */
function tipOf(node: Node3D, { skeleton, geometry, bindMatrix }: SkinnedMesh): Vector3 {
  let tip = tips.get(geometry);
  if (tip) return tip;
  tip = new Vector3();
  const held = skeleton.bones.findIndex(({ name }) => name === node.object.name);
  const { position, skinIndex, skinWeight } = geometry.attributes;
  for (let i = 0; i < position.count; i++) {
    if (skinIndex.getX(i) !== held || skinWeight.getX(i) < 0.9) continue;
    const point = new Vector3()
      .fromBufferAttribute(position, i)
      .applyMatrix4(bindMatrix)
      .applyMatrix4(skeleton.boneInverses[held]);
    if (point.length() > tip.length()) tip.copy(point);
  }
  tips.set(geometry, tip);
  return tip;
}

export interface Limbs {
  head: Vector3;
  /** Head and shoulders. */
  bust: Vector3[];
  /** Head, hips, and the place between the feet. */
  spine: Vector3[];
  /** Hands, and the end of a held thing. */
  hands: Vector3[];
  isStriking: boolean;
}

/** Present places of a character's limbs. */
export function limbsOf({ model, animator, curAniName = "" }: GameEntity): Limbs {
  animator?.show();
  const at = (...names: string[]): Vector3[] =>
    names.flatMap((name) => model.findByName(name)?.transform.position ?? []);
  const [head = model.transform.position] = at("sp_head");
  const hands = at("Bip001 L Hand", "Bip001 R Hand");
  const held = model.findByName(HELD);
  const body = model.findByName("body")?.getComponent(MeshRenderer);
  if (held && body instanceof SkinnedMeshRenderer)
    hands.push(
      tipOf(held, body.parts[0] as SkinnedMesh)
        .clone()
        .applyMatrix4(held.transform.worldMatrix),
    );
  const [hips = model.transform.position] = at("Bip001 Pelvis");
  const spine = [head, hips, hips.clone().setY(model.transform.position.y)];
  return {
    head,
    spine,
    bust: [head, ...at("Bip001 L UpperArm", "Bip001 R UpperArm")],
    hands,
    isStriking: BLOWS.test(curAniName),
  };
}
