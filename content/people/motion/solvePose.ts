import { MathUtils, Matrix4, Quaternion, Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { turned } from "../../gltf/turned.ts";
import type { Bone, Limb, Rig } from "../rig/Rig.ts";
import { placeSkirt } from "./placeSkirt.ts";
import type { Pose } from "./Pose.ts";

export interface BonePlace {
  at: Vector3;
  /** Rotation in the character's space. */
  turn: Quaternion;
  /** For bones of a skirt: the angle by which it swings out, in degrees, and its direction. */
  swung?: { angle: number; yaw: Quaternion };
}

export type SolvedPose = Map<string, BonePlace>;

const vector = (point: Point): Vector3 => new Vector3(...point);

/** A rotation with `along` as x axis and the hinge of the joint as y axis. */
function frame(along: Vector3, hinge: Vector3): Quaternion {
  const x = along.clone().normalize();
  const y = hinge.clone().addScaledVector(x, -hinge.dot(x)).normalize();
  return new Quaternion().setFromRotationMatrix(new Matrix4().makeBasis(x, y, x.clone().cross(y)));
}

/** Rotation of a bone from its rest pose to `along`. `restPole`: direction of the joint in the rest pose. */
function swing(bone: Bone, restPole: Vector3, along: Vector3, hinge: Vector3): Quaternion {
  const placeOthers = bone.tip.clone().sub(bone.at);
  return frame(along, hinge).multiply(frame(placeOthers, placeOthers.clone().cross(restPole)).invert());
}

/** Computes the position of each bone, parents first. */
class Solver {
  readonly places: SolvedPose = new Map();

  constructor(
    private readonly rig: Rig,
    private readonly pose: Pose,
  ) {}

  trunk(): void {
    const { rig, pose } = this;
    const [root, pelvis] = [rig.bone("Bip001"), rig.bone("Bip001 Pelvis")];
    this.places.set(root.name, { at: root.at.clone(), turn: new Quaternion() });
    this.places.set(pelvis.name, { at: pelvis.at.clone().add(vector(pose.hips)), turn: turned(pose.hipsTurn) });
    this.attach("Bip001 Spine", turned(pose.spine));
    this.attach("Bip001 Spine1", turned(pose.chest));
    this.attach("Bip001 Neck", turned(pose.neck));
    this.attach("Bip001 Head", turned(pose.head));
    this.attach("Bip001 Jaw", turned([pose.jaw, 0, 0]));
  }

  /** Hands follow the chest, unless they are planted on something. */
  arm(side: "L" | "R"): void {
    const { rig, pose } = this;
    const sign = side === "L" ? 1 : -1;
    this.attach(`Bip001 ${side} Clavicle`, turned([0, 0, pose.shrug * sign]));
    const chest = rig.bone("Bip001 Spine1");
    const hand = vector(pose[`hand${side}`]);
    const target = this.followBone(chest, hand).lerp(hand, pose.handsPlanted);
    const pole = vector(pose[`elbow${side}`]).applyQuaternion(this.place(chest).turn);
    this.bendLimb(rig.arm(side), target, pole, new Vector3(0, 0, -1));
    this.attach(`Bip001 ${side} Hand`, turned(pose[`wrist${side}`]));
    if (side === "R") this.aim(this.place(rig.bone("Bip001 R Hand")), vector(pose.aimR));
    for (const joint of ["Finger0", "Finger1"]) this.attach(`Bip001 ${side} ${joint}`, turned([0, 0, -pose[`grip${side}`] * sign]));
  }

  leg(side: "L" | "R"): void {
    const { pose } = this;
    const footTurn = pose[`footTurn${side}`];
    const leg = this.rig.leg(side);
    const ball = leg.end.tip.clone().add(vector(pose[`foot${side}`]));
    const sole = turned(footTurn);
    const ankle = ball.clone().sub(leg.end.tip.clone().sub(leg.end.at).applyQuaternion(sole));
    this.bendLimb(leg, ankle, vector(pose[`knee${side}`]), new Vector3(0, 0, 1));
    this.places.set(leg.end.name, { at: this.followBone(leg.lower, leg.end.at), turn: sole });
    // The toes stay flat while the heel lifts.
    const bend = Math.max(0, Math.min(50, footTurn[0]));
    this.attach(`Bip001 ${side} Toe0`, turned([-bend, 0, 0]));
  }

  /** Bones that the pose doesn't control. */
  rest(): void {
    placeSkirt(this.rig, this.places);
    for (const { name } of this.rig.bones) if (!this.places.has(name)) this.attach(name);
  }

  private place(bone: Bone): BonePlace {
    const found = this.places.get(bone.name);
    if (!found) throw new Error(`${bone.name} comes before its parent`);
    return found;
  }

  /** Turns the hand so that the item in it, along its z axis, points in a direction. */
  private aim({ turn }: BonePlace, way: Vector3): void {
    const share = Math.min(1, way.length());
    if (share === 0) return;
    const held = new Vector3(0, 0, 1).applyQuaternion(turn);
    turn.slerp(new Quaternion().setFromUnitVectors(held, way.normalize()).multiply(turn), share);
  }

  /** Position of a point that follows a bone. `at`: its position in the rest pose. */
  private followBone(bone: Bone, at: Vector3): Vector3 {
    const { at: origin, turn } = this.place(bone);
    return at.clone().sub(bone.at).applyQuaternion(turn).add(origin);
  }

  private attach(name: string, turn = new Quaternion()): void {
    const bone = this.rig.bone(name);
    if (!bone.parent) throw new Error(`${name} has no parent bone`);
    const against = this.place(bone.parent).turn.clone();
    this.places.set(name, { at: this.followBone(bone.parent, bone.at), turn: against.multiply(turn) });
  }

  /**
   * Two-bone inverse kinematics: bends a limb towards its pole, so that its end comes as close to the target as
   * possible.
   */
  private bendLimb({ upper, lower, end }: Limb, target: Vector3, pole: Vector3, restPole: Vector3): void {
    if (!upper.parent) return;
    const from = this.followBone(upper.parent, upper.at);
    const [a, b] = [upper.at.distanceTo(lower.at), lower.at.distanceTo(end.at)];
    const line = target.clone().sub(from);
    const distance = MathUtils.clamp(line.length(), Math.abs(a - b) * 1.02 + 0.01, (a + b) * 0.999);
    line.normalize();
    const side = pole.clone().addScaledVector(line, -pole.dot(line)).normalize();
    const forward = (a * a + distance * distance - b * b) / (2 * distance);
    const height = Math.sqrt(Math.max(0, a * a - forward * forward));
    const middle = from.clone().addScaledVector(line, forward).addScaledVector(side, height);
    const tip = from.clone().addScaledVector(line, distance);
    const hinge = line.clone().cross(side);
    this.places.set(upper.name, { at: from, turn: swing(upper, restPole, middle.clone().sub(from), hinge) });
    this.places.set(lower.name, { at: middle, turn: swing(lower, restPole, tip.sub(middle), hinge) });
  }
}

/** Computes the positions and rotations of all bones for a pose. */
export function solvePose(rig: Rig, pose: Pose): SolvedPose {
  const solver = new Solver(rig, pose);
  solver.trunk();
  for (const side of ["L", "R"] as const) solver.arm(side);
  for (const side of ["L", "R"] as const) solver.leg(side);
  solver.rest();
  return solver.places;
}
