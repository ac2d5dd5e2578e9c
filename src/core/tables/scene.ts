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
  /** Top-level nodes of the scene. The first one is also the name of the navigation mesh. */
  navMesh: v.string(),
  navMeshWall: v.string(),
  camerawall: v.string(),

  /** Further prefabs of the scene. Empty: none */
  hidePrefabKey: pointPrefab,
  propBoxPointKey: pointPrefab,
  sceneLight: pointPrefab,

  /** Keys in the table `scenesInfo`. */
  hidePointKey: v.picklist(["0_HidePoint", "5_HidePoint"]),
  machinePointKey: v.picklist(["0_StatuePoint", "5_StatuePoint"]),
  additionalExplorePointKey: v.optional(v.literal("5_AdditionalStatuePoint")),
  escapeDoor: v.picklist(["0_EscapeDoor", "5_EscapeDoor"]),
  aiRolePlace: v.picklist(["0_RoleBornRange", "5_RoleBornRange"]),
  patrolPointBossKey: v.pipe(v.array(patrolKey), v.minLength(1)),
  /** At least two, since the called helper never uses the first one. */
  patrolPointSmallKey: v.pipe(v.array(patrolKey), v.minLength(2)),

  /** Initial yaw and pitch of the camera behind a hider, in degrees. */
  roleInitCameraRtParam: pair,
  bossInitCameraPosition: position,
  bossInitCameraRotation: eulerAngles,
  /** Start of the first camera movement in the tutorial. */
  entranceInitCameraPosition: v.optional(position),
  entranceInitCameraRotation: v.optional(eulerAngles),
  /** Ambient sounds and their positions. */
  air: v.array(v.strictObject({ sound, position })),
  /** Reliability of the computer hiders' memory of machines, from 0 to 1. */
  machineMemoryTrust: v.pipe(v.number(), v.minValue(0), v.maxValue(1)),
});

/** 100: the tutorial. 105: all matches. */
export const scene = rowsById(row);

export type SceneRow = v.InferOutput<typeof row>;
