const FLOOR = 1 << 1;
const SOLID = 1 << 4;
const SCREEN = 1 << 7;
const SOLID_RAY = 1 << 8;
const CAMERA = 1 << 9;
const LEAF = 1 << 10;
const STOP = 1 << 11;
const NIGHT = 1 << 12;

/**
 * Collision filter of colliders and rays. A ray hits a collider when its mask contains the collider's group, and the
 * collider's mask contains the ray's group.
 *
 * | collider | group | mask |
 * |---|---|---|
 * | floor | `NavMesh` | `NavMesh` |
 * | wall, crystal | `Obstacle` | `AllWall` |
 * | wall and ceiling without furniture | `CameraWall1` | `AllWall` |
 * | curtain and roof of a hide point | `CameraLeaf` | `AllWall` |
 * | wall except beside doors, ceiling | `CameraStop` | `AllWall` |
 * | painted night in the open gate | `Backdrop` | `AllWall` |
 *
 * Rays that look for walls have the group `AllWall` and one of the masks below.
 */
export const CollisionGroups = {
  Default: ~0,
  /** Group and mask of rays that look for the floor. */
  NavMesh: FLOOR,
  AllWall: SOLID_RAY,
  Obstacle: SOLID,
  CameraWall1: CAMERA,
  /** Stops only the camera. */
  CameraLeaf: LEAF,
  /** Never becomes see-through in front of the camera. */
  CameraStop: STOP,
  /** Stops only bodies that are drawn near it. */
  Backdrop: NIGHT,
  /** All that stops a character on the ground floor. */
  Wall1_3: SOLID | SCREEN | CAMERA,
  /** All that stops a character higher than 2.5 metres. */
  Wall2_3: SOLID | SCREEN | CAMERA,
} as const;
