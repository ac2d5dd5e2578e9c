import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../Match.ts";

/** Metres that somebody can run until the hunter has come. */
const IN_TIME = 14;

/** The player's hunter is heard to come: who can't be at its machine in time hides. */
export function takeCover({ roleAIEntities }: Match, hunter: GameEntity): void {
  for (const { memorySystem, mind, transform } of roleAIEntities) {
    const machine = mind.database.getDataByName("TargetMahine");
    if (!machine?.ismachine || roughWay(transform.position, machine.checkPos) > IN_TIME) memorySystem.hideBefore(hunter);
  }
}
