import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { HatredSystem } from "../../systems/HatredSystem.ts";
import type { Match } from "../../world/Match.ts";
import { robotTree } from "../trees/robotTree.ts";
import { assembleEntity } from "./assembleEntity.ts";
import { initroleSkill } from "./initroleSkill.ts";
import { think } from "./think.ts";
import { waitToBeCalled } from "./waitToBeCalled.ts";

/** Whom a hider can call for help. They wait out of play. */
export function createCalledRobots(match: Match): void {
  for (const info of match.participants.callRoBotDatas) {
    const helper = assembleEntity(match, info);
    match.CallRobotCampEntities.push(helper);
    // They follow the hiders in the numbering, and don't stand in their list.
    helper._index = match.hiderEntities.length;
    helper.survivalTime = info.role.survivalTime;
    helper.skillSystem.isAutoSelSkill = true;
    helper.hatredSystem = helper.sysMgr.addSystem(HatredSystem);
    helper.hatredSystem.setTagets(match.bossMonsterEntities);
    initroleSkill(helper);
    think(helper, robotTree(info.roleSkin));
    helper.playAni(AnimationTable.monster.stand, false);
    waitToBeCalled(helper);
    helper.stateSystem.isDead = true;
  }
}
