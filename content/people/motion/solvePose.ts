import { MathUtils, Matrix4, Quaternion, Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { turned } from "../../gltf/turned.ts";
import type { Bone, Limb, Rig } from "../rig/Rig.ts";
import { hangSkirt } from "./hangSkirt.ts";
import type { Pose } from "./Pose.ts";

export interface BonePlace {
  at: Vector3;
  /** Turn in the character's space. */
  turn: Quaternion;
}

export type SolvedPose = Map<string, BonePlace>;

const vector = (point: Point): Vector3 => new Vector3(...point);

/** A frame along `along` whose second axis is the hinge of the joint. */
function frame(along: Vector3, hinge: Vector3): Quaternion {
  const x = along.clone().normalize();
  const y = hinge.clone().addScaledVector(x, -hinge.dot(x)).normalize();
  return new Quaternion().setFromRotationMatrix(new Matrix4().makeBasis(x, y, x.clone().cross(y)));
}

/** Turns a bone from where it rests to `along`. `restPole` is where the joint points while resting. */
function swing(bone: Bone, restPole: Vector3, along: Vector3, hinge: Vector3): Quaternion {
  const rest = bone.tip.clone().sub(bone.at);
  return frame(along, hinge).multiply(frame(rest, rest.clone().cross(restPole)).invert());
}

/** Finds where every bone is. Arms and legs reach for their points, as far as they are long. */
export function solvePose(rig: Rig, pose: Pose): SolvedPose {
  const places: SolvedPose = new Map();
  const place = (bone: Bone): BonePlace => {
    const found = places.get(bone.name);
    if (!found) throw new Error(`${bone.name} comes before its parent`);
    return found;
  };
  /** Where a point that rests at `at` is when it goes along with `bone`. */
  const carried = (bone: Bone, at: Vector3): Vector3 => {
    const { at: origin, turn } = place(bone);
    return at.clone().sub(bone.at).applyQuaternion(turn).add(origin);
  };
  const hang = (name: string, turn = new Quaternion()): void => {
    const bone = rig.bone(name);
    if (!bone.parent) throw new Error(`${name} hangs on nothing`);
    const against = place(bone.parent).turn.clone();
    places.set(name, { at: carried(bone.parent, bone.at), turn: against.multiply(turn) });
  };
  const reach = (limb: Limb, target: Vector3, pole: Vector3, restPole: Vector3): void => {
    if (!limb.upper.parent) return;
    const from = carried(limb.upper.parent, limb.upper.at);
    const [a, b] = [limb.upper.at.distanceTo(limb.lower.at), limb.lower.at.distanceTo(limb.end.at)];
    const line = target.clone().sub(from);
    const distance = MathUtils.clamp(line.length(), Math.abs(a - b) * 1.02 + 0.01, (a + b) * 0.999);
    line.normalize();
    const side = pole.clone().addScaledVector(line, -pole.dot(line)).normalize();
    const forward = (a * a + distance * distance - b * b) / (2 * distance);
    const middle = from
      .clone()
      .addScaledVector(line, forward)
      .addScaledVector(side, Math.sqrt(Math.max(0, a * a - forward * forward)));
    const end = from.clone().addScaledVector(line, distance);
    const hinge = line.clone().cross(side);
    places.set(limb.upper.name, { at: from, turn: swing(limb.upper, restPole, middle.clone().sub(from), hinge) });
    places.set(limb.lower.name, { at: middle, turn: swing(limb.lower, restPole, end.clone().sub(middle), hinge) });
  };

  const root = rig.bone("Bip001");
  places.set(root.name, { at: root.at.clone(), turn: new Quaternion() });
  const pelvis = rig.bone("Bip001 Pelvis");
  places.set(pelvis.name, { at: pelvis.at.clone().add(vector(pose.hips)), turn: turned(pose.hipsTurn) });
  hang("Bip001 Spine", turned(pose.spine));
  hang("Bip001 Spine1", turned(pose.chest));
  hang("Bip001 Neck", turned(pose.neck));
  hang("Bip001 Head", turned(pose.head));
  hang("Bip001 Jaw", turned([pose.jaw, 0, 0]));

  const sides = [
    ["L", 1, pose.handL, pose.elbowL, pose.wristL, pose.gripL],
    ["R", -1, pose.handR, pose.elbowR, pose.wristR, pose.gripR],
  ] as const;
  for (const [side, sign, hand, elbow, wrist, grip] of sides) {
    hang(`Bip001 ${side} Clavicle`, turned([0, 0, pose.shrug * sign]));
    const chest = rig.bone("Bip001 Spine1");
    const target = carried(chest, vector(hand)).lerp(vector(hand), pose.handsPlanted);
    const pole = vector(elbow).applyQuaternion(place(chest).turn);
    reach(rig.arm(side), target, pole, new Vector3(0, 0, -1));
    hang(`Bip001 ${side} Hand`, turned(wrist));
    for (const joint of ["Finger0", "Finger1"]) hang(`Bip001 ${side} ${joint}`, turned([0, 0, -grip * sign]));
  }
  const legs = [
    ["L", pose.footL, pose.footTurnL, pose.kneeL],
    ["R", pose.footR, pose.footTurnR, pose.kneeR],
  ] as const;
  for (const [side, move, footTurn, knee] of legs) {
    const leg = rig.leg(side);
    const ball = leg.end.tip.clone().add(vector(move));
    const sole = turned(footTurn);
    const ankle = ball.clone().sub(leg.end.tip.clone().sub(leg.end.at).applyQuaternion(sole));
    reach(leg, ankle, vector(knee), new Vector3(0, 0, 1));
    const shin = place(leg.lower);
    const heel = leg.end.at.clone().sub(leg.lower.at).applyQuaternion(shin.turn).add(shin.at);
    places.set(leg.end.name, { at: heel, turn: sole });
    // The toes stay flat while the heel lifts.
    const bend = Math.max(0, Math.min(50, footTurn[0]));
    hang(`Bip001 ${side} Toe0`, turned([-bend, 0, 0]));
  }
  hangSkirt(rig, places);
  for (const { name } of rig.bones) if (!places.has(name)) hang(name);
  return places;
}
