/*
 * Builds the player's hider from `participants.roleData`, joins it to the hiders and gives it a
 * tree for its skin and the kind of match. `assembleEntity` also makes it `match.roleEntity` when
 * its record is marked as the player's, so characters that refer to the main role have to be
 * created afterwards.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { PatternType } from "../../framework/match/PatternType.ts";
import type { Match } from "../../world/Match.ts";
import { playerHiderTree } from "../trees/playerHiderTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { joinHiders } from "./joinHiders.ts";
import { think } from "./think.ts";

/** The player as a hider: buttons and stick tell its tree what to do. */
export function createPlayerEntity(match: Match, kind: PatternType, place: Vector3): GameEntity {
  const { roleData } = match.participants;
  const player = assembleEntity(match, roleData);
  joinHiders(match, player);
  const tables = ConfigMgr.instance;
  // Only the rotation comes from the scene table, which must have an entry for this map; the
  // position is the caller's choice.
  const { rotation: roleBornRot } = tables.getSceneInfoCfgByKey(tables.getSceneAiRolePlaceKey(match.mapId)!);
  player.transform.position = place;
  player.transform.rotation = new Quaternion(...roleBornRot);
  // Comes after the camp and the transform are set, so that the tree starts from a character
  // already in its place.
  think(player, playerHiderTree(roleData.roleSkin, kind));
  player.playAni(AnimationTable.role.stand, false, 0, false, true);
  return player;
}
