/*
 * Adds the computer hiders of a match. Each participant that isn't the player gets a level from an
 * endless draw and the place at its own index, and is then assembled, given its memory, joined to
 * the hiders and given a tree. The states of hide points and machines must be in the match
 * beforehand, since each memory is initialised from them. Memory of the other roles follows in a
 * second pass.
 */
import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { DrinkMedicineSystem } from "../../systems/DrinkMedicineSystem.ts";
import { MemorySystem } from "../../systems/MemorySystem.ts";
import type { Match } from "../../world/Match.ts";
import { mayPlay } from "../../world/scenes/mayPlay.ts";
import { hiderTree } from "../trees/hiderTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { joinHiders } from "./joinHiders.ts";
import { think } from "./think.ts";

/** Levels of the computer hiders, in random order and without an end. */
function* drawLevels(kind: PatternType): Generator<number> {
  const { aiDecryptIDList_hideMode, aiDecryptIDList_huntMode } = ConfigMgr.instance.getGlobalCfg();
  const levels = kind === PatternType.CatcherIII ? aiDecryptIDList_huntMode.value : aiDecryptIDList_hideMode.value;
  // Each round deals the whole list in a new order, so an entry comes back only after the others
  // have been dealt: with levels 1, 2, 3 and five hiders, the first three get one each and the
  // last two start a new round. The copy keeps the configured list in its order. The list must not
  // be empty, or the loop would spin without yielding.
  for (;;) yield* chance.shuffle([...levels]);
}

function createOne(match: Match, kind: PatternType, info: PlayerIconInfo, level: number, place: Vector3): void {
  const hider = assembleEntity(match, info);
  hider.AiLevel = level;
  hider.drinkMedicineSystem = hider.sysMgr.addSystem(DrinkMedicineSystem);
  hider.memorySystem = hider.sysMgr.addSystem(MemorySystem);
  hider.memorySystem.setPlayerEntities(match.playerCampEntities);
  hider.memorySystem.initHidePointMState(match.hidePointMStates).initMachineMState(match.machineMStates);
  joinHiders(match, hider);
  match.roleAIEntities.push(hider);
  hider.transform.position = place;
  think(hider, hiderTree(info.roleSkin, kind));
  hider.mind.database.setData("ArriveAtTargetPortal", false);
  hider.drinkMedicineSystem.init();
  hider.playAni(AnimationTable.role.stand, false, 0, false, true);
  // The stand clip is started first; a hider that `mayPlay` refuses then begins paused.
  hider.setPause(!mayPlay(hider));
}

/** Creates all hiders except the player's one. `places` are in the order of the participants. */
export function createAIHiderEntities(match: Match, kind: PatternType, places: readonly Vector3[]): void {
  const levels = drawLevels(kind);
  for (const [i, info] of match.participants.playerDatas.entries()) {
    // The index counts the player's record too, which keeps places and participants aligned: with
    // the player at 0, the first computer hider takes `places[1]`. A level is drawn only for
    // computer hiders.
    if (!info.isPlayerRole) createOne(match, kind, info, levels.next().value as number, places[i]);
  }
  // Waits until each hider has been through `joinHiders`, so that no memory is set up from a
  // half-built group.
  for (const { memorySystem } of match.roleAIEntities) memorySystem.initRoleMState(match.roleMStates);
}
