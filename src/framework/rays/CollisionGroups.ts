const FLOOR = 1 << 1;
const SOLID = 1 << 4;
const SCREEN = 1 << 7;
const SOLID_RAY = 1 << 8;
const CAMERA = 1 << 9;
const LEAF = 1 << 10;
const STOP = 1 << 11;
const NIGHT = 1 << 12;

/**
 * What colliders are and which rays they stop. A ray of a group hits a collider whose mask has that group, if the
 * ray's own mask has the collider's group.
 *
 * | collider | group | mask |
 * |---|---|---|
 * | floor | `NavMesh` | `NavMesh` |
 * | wall, crystal | `Obstacle` | `AllWall` |
 * | wall and ceiling without furniture | `CameraWall1` | `AllWall` |
 * | curtain and roof of a place to hide | `CameraLeaf` | `AllWall` |
 * | wall but for what is beside doors, ceiling | `CameraStop` | `AllWall` |
 * | painted night in the open gate | `Backdrop` | `AllWall` |
 *
 * The camera comes closer before all but the floor and the night. Rays that look for walls have the group `AllWall` and one of the masks below.
 */
export const CollisionGroups = {
  Default: ~0,
  /** Group and mask of rays that look for the floor. */
  NavMesh: FLOOR,
  AllWall: SOLID_RAY,
  Obstacle: SOLID,
  CameraWall1: CAMERA,
  /** Bodies, looks and blows pass by it. */
  CameraLeaf: LEAF,
  /** What never thins out before the camera that follows somebody. */
  CameraStop: STOP,
  /** Only bodies are drawn clear of it. */
  Backdrop: NIGHT,
  /** Everything that stops a body: on the ground floor, and higher than 2.5 metres. */
  Wall1_3: SOLID | SCREEN | CAMERA,
  Wall2_3: SOLID | SCREEN | CAMERA,
} as const;
