import type { Point } from "../../gltf/MeshBuilder.ts";
import { Rig } from "./Rig.ts";

/** Proportions of a skeleton, in metres. Bodies that share clips must have the same legs. */
export interface Build {
  hip: number;
  hipWidth: number;
  thigh: number;
  calf: number;
  /** From the hips to the root of the neck. */
  torso: number;
  neck: number;
  /** From the chin to the crown. */
  head: number;
  /** From the spine to the shoulder joint. */
  shoulder: number;
  upperArm: number;
  forearm: number;
  hand: number;
  foot: number;
}

/** Angle of the arms below level in the rest pose, in radians. */
const ARM_DROP = (55 * Math.PI) / 180;

export function makeRig(build: Build): Rig {
  const { hip, hipWidth, thigh, calf, torso, neck, head, shoulder, upperArm, forearm, hand, foot } = build;
  const base = hip + torso;
  const chin = base + neck;
  const along = (from: Point, length: number): Point => [
    from[0] + Math.cos(ARM_DROP) * length,
    from[1] - Math.sin(ARM_DROP) * length,
    from[2],
  ];
  const armpit: Point = [shoulder, base - torso * 0.1, 0];
  const elbow = along(armpit, upperArm);
  const wrist = along(elbow, forearm);
  const ankle = hip - thigh - calf;
  const rig = new Rig()
    .add("Bip001", undefined, [0, 0, 0], [0, 0.1, 0])
    .add("Bip001 Pelvis", "Bip001", [0, hip, 0], [0, hip + torso * 0.15, 0])
    .add("Bip001 Spine", "Bip001 Pelvis", [0, hip + torso * 0.18, 0], [0, hip + torso * 0.5, 0])
    .add("Bip001 Spine1", "Bip001 Spine", [0, hip + torso * 0.5, 0], [0, base, 0])
    .add("Bip001 Neck", "Bip001 Spine1", [0, base, 0], [0, chin, 0])
    .add("Bip001 Head", "Bip001 Neck", [0, chin, 0], [0, chin + head, 0])
    // Far behind, so that the chin drops instead of turning into the throat.
    .add("Bip001 Jaw", "Bip001 Head", [0, chin + head * 0.16, -head * 0.16], [0, chin + head * 0.05, head * 0.4])
    .pair("Bip001 * Clavicle", "Bip001 Spine1", [shoulder * 0.2, base - torso * 0.06, 0], armpit)
    .pair("Bip001 * UpperArm", "Bip001 * Clavicle", armpit, elbow)
    .pair("Bip001 * Forearm", "Bip001 * UpperArm", elbow, wrist)
    .pair("Bip001 * Hand", "Bip001 * Forearm", wrist, along(wrist, hand))
    .pair("Bip001 * Thigh", "Bip001 Pelvis", [hipWidth, hip, 0], [hipWidth, hip - thigh, 0])
    .pair("Bip001 * Calf", "Bip001 * Thigh", [hipWidth, hip - thigh, 0], [hipWidth, ankle, 0])
    .pair("Bip001 * Foot", "Bip001 * Calf", [hipWidth, ankle, 0], [hipWidth, ankle * 0.3, foot * 0.6])
    .pair("Bip001 * Toe0", "Bip001 * Foot", [hipWidth, ankle * 0.3, foot * 0.6], [hipWidth, ankle * 0.3, foot]);
  // All fingers but the thumb bend together, at the knuckles and in their middle.
  const [knuckles, middles] = [along(wrist, hand * 0.41), along(wrist, hand * 0.62)];
  rig.pair("Bip001 * Finger0", "Bip001 * Hand", knuckles, middles).pair("Bip001 * Finger1", "Bip001 * Finger0", middles, along(wrist, hand));
  const hold = along(wrist, hand * 0.6);
  rig.add("Bone003", "Bip001 R Hand", [-hold[0], hold[1], hold[2]], [-hold[0], hold[1], hold[2] + 0.3]);
  // Front and back of a skirt, each with a bone down to the knees and one below them.
  for (const [half, sign] of [
    ["Front", 1],
    ["Back", -1],
  ] as const) {
    const [top, knee, hem] = [hipWidth * 0.8, hipWidth * 1.6, hipWidth * 2].map((ahead) => ahead * sign) as [number, number, number];
    rig
      .add(`Skirt${half}0`, "Bip001 Pelvis", [0, hip, top], [0, hip - thigh, knee])
      .add(`Skirt${half}1`, `Skirt${half}0`, [0, hip - thigh, knee], [0, ankle, hem]);
  }
  // Simulated bones: hair or a hood behind the head, a tail or coat-tails behind the hips.
  const nape = chin + head * 0.35;
  return rig
    .add("Hair0", "Bip001 Head", [0, nape, -head * 0.4], [0, nape - head * 0.8, -head * 0.45])
    .add("Hair1", "Hair0", [0, nape - head * 0.8, -head * 0.45], [0, nape - head * 1.7, -head * 0.45])
    .add("Tail0", "Bip001 Pelvis", [0, hip, -hipWidth], [0, hip - thigh * 0.7, -hipWidth * 1.6])
    .add("Tail1", "Tail0", [0, hip - thigh * 0.7, -hipWidth * 1.6], [0, hip - thigh * 1.5, -hipWidth * 1.8]);
}
