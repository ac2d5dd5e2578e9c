import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import type { MachinePointRow } from "../../core/tables/scenesInfo.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import { CrystalMachine } from "../../world/objects/CrystalMachine.ts";
import { DecoyMachine } from "../../world/objects/DecoyMachine.ts";

const MODELS = [LevelPrefabPath.crystal1, LevelPrefabPath.crystal2, LevelPrefabPath.crystal3, LevelPrefabPath.crystal4];
/** Squared distance from which a machine can be filled, in square metres. */
const WORKING_DISTANCE_SQUARED = 4;

/** Draws different rooms for the machines, on both floors. */
function drawRooms(): number[] {
  const settings = ConfigMgr.instance.getGlobalCfg();
  const below = chance.randomInArray(settings.createOrganRoomNumList_firstFloor.value)!;
  const draw = (rooms: readonly number[], count: number) => chance.shuffle([...rooms]).slice(0, count);
  return [
    ...draw(settings.roomIDList_firstFloor.value, below),
    ...draw(settings.roomIDList_secondFloor.value, settings.createOrganRoomNumList_total.value - below),
  ];
}

function join(match: Match, machine: MachineObject): void {
  match.machines.push(machine);
  match.machineMStates.push(assign(new TargetSlotState(machine), { _index: machine._index }));
}

function stand(match: Match, { position }: MachinePointRow, reach = WORKING_DISTANCE_SQUARED, fill = 0): void {
  const index = match.machines.length;
  const sp = match.mapMgr.curMap.scene3d.addChild(prefabs.instantiate(MODELS[index])!);
  sp.transform.position = new Vector3(...position);
  join(match, new CrystalMachine(match, sp, index, reach, fill));
}

/**
 * Makes the machines and the grail solid: characters can't walk through them, and paths lead around them. Called once
 * for each map.
 */
function standOnFloor(models: readonly Node3D[]): void {
  for (const model of models) GeometryUtils.setColliderMsg(model, CollisionGroups.AllWall, CollisionGroups.Obstacle);
  NavMgr.instance.setObstacles(models.map(({ transform }) => transform.position));
}

/** Creates the machines, and the fakes. The guided match has a single machine, which is half full. */
export function initMachinesEntity(match: Match): void {
  const tables = ConfigMgr.instance;
  const points = tables.getSceneInfoCfgByKey(tables.getSceneMachinePointKey(match.mapId)!);
  if (match.isPattern(PatternType.Guide)) {
    const [point] = points[1];
    stand(
      match,
      point,
      Math.max(1, point.Range.radius ** 2),
      tables.getOrganCfg().novice_organInitPaceValue.value * fullMachine,
    );
  } else for (const room of drawRooms()) stand(match, chance.randomInArray(points[room])!);
  standOnFloor([...match.machines.map(({ sp }) => sp), match.mapMgr.curMap.portal]);

  const decoys = tables.getSceneAdditionalExplorePointKey(match.mapId);
  if (!decoys) return;
  for (const { position } of tables.getSceneInfoCfgByKey(decoys))
    join(match, new DecoyMachine(position, match.machines.length));
}
