/*
 * Puts the match's machines into randomly drawn rooms, one machine per room. `drawPlaces` turns
 * the configured room lists into positions, and each position's index then selects the model and
 * numbers both the machine and its memory state. Machine and state therefore share an index in
 * their two lists, provided both start empty.
 */
import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import { CrystalMachine } from "../../world/objects/CrystalMachine.ts";

/**
 * Indexed by machine number, so the configured total must not exceed the number of entries here.
 */
const MODELS = [LevelPrefabPath.crystal1, LevelPrefabPath.crystal2, LevelPrefabPath.crystal3, LevelPrefabPath.crystal4];

/** Draws the rooms in which machines stand, and a place in each. */
function drawPlaces(match: Match): Vector3[] {
  const tables = ConfigMgr.instance;
  const settings = tables.getGlobalCfg();
  const below = chance.randomInArray(settings.createOrganRoomNumList_firstFloor.value)!;
  // Shuffling a copy and cutting it gives distinct rooms and leaves the configured list alone. The
  // count must not be negative, because `slice` would then drop rooms from the end instead of
  // returning none.
  const draw = (rooms: readonly number[], count: number) => chance.shuffle([...rooms]).slice(0, count);
  // The second floor gets what the first leaves of the total: with a total of 4 and 3 drawn for
  // the first floor, 4 - 3 = 1 room is taken above. Rooms of the first floor come first, so their
  // machines have the lower numbers.
  const rooms = [
    ...draw(settings.roomIDList_firstFloor.value, below),
    ...draw(settings.roomIDList_secondFloor.value, settings.createOrganRoomNumList_total.value - below),
  ];
  const points = tables.getSceneInfoCfgByKey(tables.getSceneMachinePointKey(match.mapId)!);
  return rooms.map((room) => new Vector3(...chance.randomInArray(points[room])!.position));
}

/** Machines stand on both floors, never in the same rooms. */
export function createMachines(match: Match): void {
  drawPlaces(match).forEach((place, i) => {
    const sp = match.mapMgr.curMap.scene3d.addChild(prefabs.instantiate(MODELS[i])!);
    sp.transform.position = place;
    const machine = new CrystalMachine(sp, i);
    match.machines.push(machine);
    match.machineMStates.push(Object.assign(new TargetSlotState(machine), { _index: i }));
  });
}
