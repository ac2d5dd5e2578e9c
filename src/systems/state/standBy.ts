import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** ms */
const STANDING = 4000;
/** What a called robot does to its catcher, and what shows its caller that it is there. */
const HOLD = 902001;
const HELPER = 700101001;

function letGo({ bttree, match }: GameEntity): void {
  const { database } = bttree!;
  database.getDataByName("RobotFollowBoss")?.attrSystem.removeBuffById(HOLD);
  database.setData("RobotFollowBoss", null);
  database.setData("SelSkill", null);
  for (const hider of match.gameMgr.playerCampEntities) hider.attrSystem.removeBuffById(HELPER);
}

/** Takes a character out of the match, ready to be called. */
export function standBy(entity: GameEntity): void {
  const { roleData, hatredSystem, stateSystem, attrSystem, skillSystem, sp, bttree } = entity;
  if (roleData.type === EntityType.robot) letGo(entity);
  hatredSystem?.clearAllHatred();
  if (hatredSystem) hatredSystem.target = undefined;
  stateSystem.isDead = true;
  entity.inScene = entity.checkOb = false;
  if (sp) sp.active = false;
  bttree?.reset();
  entity.playAniByName(roleData.cfg.act_standby, true, STANDING);
  attrSystem.removeAllBuff();
  skillSystem.clearHits();
  entity.setPause(true);
}
