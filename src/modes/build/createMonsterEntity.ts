/*
 * Builds a creature from each record, joins it to the catchers and parks it until it is called,
 * then writes to the first catcher's database what it can call. The catchers must already exist
 * and have their trees' minds ready.
 */
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { Match } from "../../world/Match.ts";
import { creatureTree } from "../trees/creatureTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { joinCatchers } from "./joinCatchers.ts";
import { takePatrol } from "./takePatrol.ts";
import { think } from "./think.ts";
import { waitToBeCalled } from "./waitToBeCalled.ts";

/** What catchers can call. It waits out of play; computer catchers know whom they call. */
export function createMonsterEntity(match: Match): void {
  for (const info of match.participants.monsterDatas) {
    const creature = assembleEntity(match, info);
    joinCatchers(match, creature);
    match.monsterEntities.push(creature);
    takePatrol(match, creature, "creature");
    creature.survivalTime = info.monster.survivalTime;
    think(creature, creatureTree(info.monsterSkin, "creature"));
    creature.playAni(AnimationTable.monster.stand, false);
    waitToBeCalled(creature);
  }
  const [catcher] = match.bossMonsterEntities;
  const { database } = catcher.mind;
  database.setData("canCall", true);
  // Only the first creature is offered, or null if there are no records. A catcher controlled by
  // the player gets no `CallEntity` here.
  if (!catcher.isMainRole) database.setData("CallEntity", match.monsterEntities[0] ?? null);
}
