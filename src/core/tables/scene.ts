import * as v from "valibot";
import { eulerAngles, id, pair, position, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const pointPrefab = v.string();
const patrolKey = v.picklist([
  "0_PatrolPointBoss",
  "0_PatrolPointSmall_1",
  "5_PatrolPointBoss_1",
  "5_PatrolPointBoss_2",
  "5_PatrolPointSmall_1",
]);

const row = v.strictObject({
  id,
  name: v.string(),
  resourceName: v.string(),
  /** Top-level nodes of the scene. The first one also names the file of the navigation mesh. */
  navMesh: v.string(),
  navMeshWall: v.string(),
  camerawall: v.string(),

  /** Further prefabs that are loaded with the scene. Empty: none. */
  hidePrefabKey: pointPrefab,
  propBoxPointKey: pointPrefab,
  sceneLight: pointPrefab,

  /** Rows of the table of map points. */
  hidePointKey: v.picklist(["0_HidePoint", "5_HidePoint"]),
  machinePointKey: v.picklist(["0_StatuePoint", "5_StatuePoint"]),
  additionalExplorePointKey: v.optional(v.literal("5_AdditionalStatuePoint")),
  escapeDoor: v.picklist(["0_EscapeDoor", "5_EscapeDoor"]),
  aiRolePlace: v.picklist(["0_RoleBornRange", "5_RoleBornRange"]),
  patrolPointBossKey: v.pipe(v.array(patrolKey), v.minLength(1)),
  /** The called helper never draws the first one, so there must be two. */
  patrolPointSmallKey: v.pipe(v.array(patrolKey), v.minLength(2)),

  /** Yaw and pitch of the camera behind a hider at the start, in degrees. */
  roleInitCameraRtParam: pair,
  bossInitCameraPosition: position,
  bossInitCameraRotation: eulerAngles,
  /** Where the tutorial's first camera move begins. */
  entranceInitCameraPosition: v.optional(position),
  entranceInitCameraRotation: v.optional(eulerAngles),
  /** Where the castle is heard, now and then, though nobody is there. */
  air: v.array(v.strictObject({ sound, position })),
  /** How far a hider trusts what it remembers of the machines, 0 to 1. */
  machineMemoryTrust: v.pipe(v.number(), v.minValue(0), v.maxValue(1)),
});

/** 100: the tutorial. 105: all matches. */
export const scene = rowsById(row);

export type SceneRow = v.InferOutput<typeof row>;
