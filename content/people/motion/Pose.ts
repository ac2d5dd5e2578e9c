import type { Point } from "../../gltf/MeshBuilder.ts";

/**
 * One moment of a clip. Lengths are metres. Turns are Euler degrees in the order YXZ, [forward, left, towards the right
 * shoulder], relative to the parent bone.
 */
export interface Pose {
  /** Offset of the hips from the rest pose. */
  hips: Point;
  hipsTurn: Point;
  spine: Point;
  chest: Point;
  neck: Point;
  head: Point;
  /**
   * Angle of the jaw in degrees. Hunters open their mouths; hiders look afraid with small angles, and smile below 0.
   */
  jaw: number;
  /** Angle of raised shoulders, in degrees. */
  shrug: number;
  /** Target of the left wrist, relative to the chest. */
  handL: Point;
  handR: Point;
  /** 1 keeps the hands on the ground while the chest moves. */
  handsPlanted: number;
  /** Direction of the left elbow. */
  elbowL: Point;
  elbowR: Point;
  wristL: Point;
  wristR: Point;
  /**
   * Direction of the item in the right hand, in the character's space. Its length is its weight: [0, 0, 0] leaves it to
   * the wrist.
   */
  aimR: Point;
  /** Angle of each finger joint, in degrees: 0 is a flat hand, 80 a fist. */
  gripL: number;
  gripR: number;
  /** Offsets of the balls of the feet from the rest pose. */
  footL: Point;
  footR: Point;
  /** Turn of the soles against the ground. A positive first angle lifts the heel. */
  footTurnL: Point;
  footTurnR: Point;
  /** Direction of the left knee. */
  kneeL: Point;
  kneeR: Point;
}

export type PoseChange = Partial<Pose>;
